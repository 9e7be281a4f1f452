/*
 * Prices a purchase named in the script and grants only what is lacking. Read stores the kind, the
 * name and an optional extra. Act asks the system that owns the target for its price when the
 * command runs, then compares it with the money held.
 */
using System.Globalization;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>ADD_MONEY: tops the money up to the price of a hire or a room, and an extra. It never takes any away.</summary>
public sealed class DialogCommandAddMoney(
    EmployeesSystem employees,
    LawyerDraftSystem draft,
    ILawyerHiringSystem hiring,
    IZonesSystem zones,
    ICurrencyService currencies
) : DialogCommandBase
{
    private const string Source = ZodCurrencyConstants.TUTORIAL_ITEM_TYPE;

    private string _targetType = "";
    private string _targetName = "";
    private double _extra;

    protected override void Read(CommandLine line)
    {
        _targetType = line.Word(1);
        _targetName = line.Text(2);
        _extra = line.Optional(3) is null ? 0 : line.Number(3);
    }

    protected override void Act()
    {
        // Any other type costs 0, so only the extra counts as the sum to reach.
        var cost = _targetType switch
        {
            "EMPLOYEE" => employees.CalculateHiringCost(_targetName),
            "LAWYER" => GetLawyerHireCost(),
            "ZONE" => GetZoneBuildCost(),
            _ => 0,
        };
        var money = currencies.MoneyController;
        // With a cost of 500, an extra of 100 and 450 held, 150 is added; with 600 or more held,
        // nothing is.
        if (cost + _extra - money.GetAmount() is > 0 and var missing)
            money.AddAmount(missing, Source, Source);
    }

    private double GetLawyerHireCost()
    {
        var candidates = draft.DraftCandidates;
        var index = int.Parse(_targetName, CultureInfo.InvariantCulture);
        // The name is a zero-based place in the draft, clamped to it: of three candidates, 7 picks
        // the last and -1 the first.
        return candidates.Count == 0
            ? 0
            : hiring.GetIdealSalaryForCandidate(candidates[Math.Clamp(index, 0, candidates.Count - 1)].Candidate);
    }

    private double GetZoneBuildCost() =>
        zones.Find(_targetName) is ZodZoneController room
            ? room.GetBuildMoneyCost(room.ZodModel.NextLevel)
            : throw new InvalidOperationException($"There is no room {_targetName}.");
}
