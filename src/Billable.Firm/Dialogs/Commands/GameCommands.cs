using System.Globalization;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Core.Currencies;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People;
using Billable.Firm.People.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>ADD_MONEY: tops the money up to the price of a hire or a room, and an extra. It never takes any away.</summary>
public sealed class DialogCommandAddMoney : DialogCommandBase
{
    private const string Source = "Tutorial";

    [Inject] private readonly EmployeesSystem _employeesSystem = null!;
    [Inject] private readonly LawyerDraftSystem _lawyerDraftSystem = null!;
    [Inject] private readonly ILawyerHiringSystem _lawyerHiringSystem = null!;
    [Inject] private readonly IZonesSystem _zonesSystem = null!;
    [Inject] private readonly ICurrencyService _currencyService = null!;
    private string _targetType = "";
    private string _targetName = "";
    private double _extra;

    protected override void Read(CommandLine line) {
_targetType = line.Word(1);
_targetName = line.Text(2);
_extra = line.Optional(3) is null ? 0 : line.Number(3);
}

    protected override void Act()
    {
        var cost = _targetType switch
        {
            "EMPLOYEE" => _employeesSystem.CalculateHiringCost(_targetName),
            "LAWYER" => GetLawyerHireCost(),
            "ZONE" => GetZoneBuildCost(),
            _ => 0,
        };
        var money = _currencyService.MoneyController;
        if (cost + _extra - money.GetAmount() is > 0 and var missing)
            money.AddAmount(missing, Source, Source);
    }

    private double GetLawyerHireCost()
    {
        var candidates = _lawyerDraftSystem.DraftCandidates;
var index = int.Parse(_targetName, CultureInfo.InvariantCulture);
        return candidates.Count == 0
            ? 0
            : _lawyerHiringSystem.GetIdealSalaryForCandidate(candidates[Math.Clamp(index, 0, candidates.Count - 1)].Candidate);
    }

    private double GetZoneBuildCost() => _zonesSystem.Find(_targetName) is ZodZoneController room
        ? room.GetBuildMoneyCost(room.ZodModel.NextLevel)
        : throw new InvalidOperationException($"There is no room {_targetName}.");
}

/// <summary>LAWYER_REFRESH: draws new candidates.</summary>
public sealed class DialogCommandLawyerRefresh(LawyerDraftSystem draft) : DialogCommandBase
{
    protected override void Act() => draft.GenerateCandidates();
}

/// <summary>PEOPLE SPAWN: brings in a client for a kind of case, or anyone else by id.</summary>
public sealed class DialogCommandPeople(IZodPeopleSystem people, MarketingSystem marketing) : DialogCommandBase
{
    private string _order = "";
    private string _peopleType = "";
    private string _extra = "";

    protected override void Read(CommandLine line) {
_order = line.Word(1);
_peopleType = line.Word(2);
_extra = line.Optional(3) ?? "";
}

    protected override void Act()
    {
        if (_order != "SPAWN")
            return;

        if (_peopleType == "CLIENT")
            marketing.CreateClient(_extra, amount: 1, canBeSeasonal: false);
        else
            people.CreateController(_extra);
    }
}

/// <summary>EMERGENCY: "start" and an id, or "finish". Any other word does nothing.</summary>
public sealed class DialogCommandEmergencyStart(IEmergenciesSystem emergencies) : DialogCommandBase
{
    public enum EOperation
    {
        None,
        Start,
        Stop,
    }

    public EOperation Operation { get; set; }

    public string ID { get; set; } = "";

    public override IEnumerable<Wait> Process()
    {
        if (Operation == EOperation.Start && ID.Length > 0)
            emergencies.StartEmergency(ID);
        else if (Operation == EOperation.Stop)
            emergencies.StopEmergency();
        else
            yield break;
        yield return Wait.NextFrame;
    }

    protected override void Read(CommandLine line) => (Operation, ID) = line.Text(1) switch
    {
        "start" => (EOperation.Start, line.Optional(2) ?? ""),
        "finish" => (EOperation.Stop, ""),
        _ => (EOperation.None, ""),
    };
}
