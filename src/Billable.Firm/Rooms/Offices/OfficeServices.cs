/*
 * Connects offices to the firm's wider services through three small adapters. One turns the start
 * and finish of a procedure into statistics, gameplay events and skill use, one creates or
 * restores procedures, and one finds offices for a client. They keep no state of their own and
 * pass each call on.
 */
using Billable.Engine.Injection;
using Billable.Firm.Core.Events;
using Billable.Firm.Core.Statistics;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Procedures;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Counts procedures and passes them on as gameplay events.</summary>
public sealed class ZodOfficeRoomEventsListener : IOfficeRoomEventsListener
{
    [Inject] private readonly IGameplayEventsListener _gameplay = null!;
    [Inject] private readonly ZodStatisticsService _statistics = null!;
    [Inject] private readonly SkillService _skills = null!;

    public void OnOfficeProcedureStarted(OfficeRoomController office) => _gameplay.OnOfficeProcedureStarted(office.ProcedureType);

    public void OnOfficeProcedureFinished(OfficeRoomController office)
    {
        _statistics.OnProcedureFinished(office.ProcedureType);
        _gameplay.OnOfficeProcedureFinished(office.ProcedureType);
        // The skill is tried with the template's id, not the id of this one office.
        _skills.TryUse(eSkillType.PREMIUM_MEDICINE, office.Model.Template.Id);
    }
}

/// <summary>Draws the procedure of an office's level.</summary>
public sealed class ZodOfficeRoomProcedureGeneratorService : IOfficeRoomProcedureGeneratorService
{
    [Inject] private readonly IProcedureGeneratorService _generator = null!;

    /// <summary>
    /// The level is read at the time of the call, so an upgrade changes the next procedure and not
    /// the one under way.
    /// </summary>
    public ProcedureModel CreateProcedure(OfficeRoomController office) =>
        _generator.Generate(office.ZodModel.GetProcedureId(office.Model.Level), office.Model.Id, office.ProcedureType);

    /// <summary>
    /// Works from the record alone, without looking at the office's present level.
    /// </summary>
    public ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record) => _generator.GenerateFromPersistent(record);
}

/// <summary>Leaves the choice to the season's rules.</summary>
public sealed class OfficesAvailableForClientService : IOfficesAvailableForClientService
{
    [Inject] private readonly SeasonProceduresFeature _seasonProcedures = null!;

    public List<OfficeRoomController> FindAvailableOffices(ClientController client) =>
        _seasonProcedures.FindAvailableOffices(client);
}
