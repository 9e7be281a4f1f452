using Billable.Engine.Injection;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Hears of the procedures of every office.</summary>
public interface IOfficeRoomEventsListener
{
    void OnOfficeProcedureStarted(OfficeRoomController office);

    void OnOfficeProcedureFinished(OfficeRoomController office);
}

/// <summary>Counts procedures and passes them on as gameplay events.</summary>
public sealed class ZodOfficeRoomEventsListener : IOfficeRoomEventsListener
{
    [Inject]
    private readonly IGameplayEventsListener _gameplay = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly SkillService _skills = null!;

    public void OnOfficeProcedureStarted(OfficeRoomController office) => _gameplay.OnOfficeProcedureStarted(office.ProcedureType);

    public void OnOfficeProcedureFinished(OfficeRoomController office)
    {
        _statistics.OnProcedureFinished(office.ProcedureType);
        _gameplay.OnOfficeProcedureFinished(office.ProcedureType);
        _skills.TryUse(eSkillType.PREMIUM_MEDICINE, office.Model.Template.Id);
    }
}
