/*
 * Passes on the start and finish of an office's procedure, named by the office's procedure type. A
 * start goes straight to the gameplay listener, while a finish is first counted in the statistics,
 * then announced, and last gives a skill its turn.
 */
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
public sealed class ZodOfficeRoomEventsListener(
    IGameplayEventsListener gameplay,
    ZodStatisticsService statistics,
    SkillService skills
) : IOfficeRoomEventsListener
{
    public void OnOfficeProcedureStarted(OfficeRoomController office) => gameplay.OnOfficeProcedureStarted(office.ProcedureType);

    public void OnOfficeProcedureFinished(OfficeRoomController office)
    {
        statistics.OnProcedureFinished(office.ProcedureType);
        gameplay.OnOfficeProcedureFinished(office.ProcedureType);
        // The result is dropped, so a finish counts the same whether or not the skill could be
        // used.
        skills.TryUse(eSkillType.PREMIUM_MEDICINE, office.Model.Template.Id);
    }
}
