/*
 * Runs one desk of a reception: it draws a client from the parent reception's queue, holds them
 * while the receptionist works, then lets them go. Tick asks the queue for someone whenever
 * CanRequestClient holds. AssociateClient fills the desk and alerts the receptionist,
 * GetJobDuration sets the length of the work, and MakeClientLeave empties the desk again. People
 * is the state they share: while it holds a client, the desk requests no other.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Globals;
using Billable.Firm.People;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Rooms.Receptions;

/// <summary>What a reception booth saves.</summary>
public sealed class ReceptionBoothPersistentModel : ImprovementZonePersistentModel;

/// <summary>One receptionist's desk, which takes clients from the reception's queue and sends them on.</summary>
public sealed class ReceptionBoothController : VendrelEmployeeZoneController, IZodJobDurationZone
{
    public const string CLIENT_READY_EVENT = "CLIENT_READY";
    public const string JOB_FINISHED_EVENT = "JOB_FINISHED";
    public const string INTRO_TUTORIAL_RECEPTION_PROCESSING_TIME_KEY = "INTRO_TUTORIAL_RECEPTION_PROCESSING_TIME";

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly SkillService _skills = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    private readonly UsualTime _wait = new();

    /// <summary>Whoever stands at the desk.</summary>
    public ZodPeopleController? People { get; private set; }

    /// <summary>
    /// Null also when the person at the desk is not a client, in which case HasClient is false too.
    /// </summary>
    public ClientController? Client => People as ClientController;

    public bool HasClient => Client is not null;

    public bool IsReceptionistAvailable => Employee.AssociatedEmployee is not null;

    /// <summary>
    /// The slot is checked as well as HasClient, so a desk whose slot is taken asks for nobody even
    /// while People is still null.
    /// </summary>
    public bool CanRequestClient =>
        IsBuilt
        && IsReceptionistAvailable
        && !HasClient
        && !_tutorials.IsLockedByTutorial(eTutorialLock.WAIT_RECEPTION_QUEUE)
        && HasFreeSlot(eSlotType.Client);

    /// <summary>
    /// Seconds for one client when no skill or tutorial steps in. Unlike <see cref="GetJobDuration"/>, it uses nothing up.
    /// </summary>
    public float UsualJobDuration => Model.GetJobDuration(Model.Level) * _bonuses.GetReceptionWorkSpeedMultiplier(Model.Id);

    /// <summary>Seconds from a client's call to the start of the receptionist's work, which is mostly their walk.</summary>
    public float UsualWait => _wait.Seconds;

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        // Time counts as waiting while the client slot is taken but the receptionist has no
        // current job.
        if (Employee.AssociatedEmployee is { ZoneTimedJob.CurrentJob: null } && !HasFreeSlot(eSlotType.Client))
            _wait.Add(deltaTime);
        if (CanRequestClient && Hierarchy.ParentZone is ReceptionController reception)
            reception.Queue.TryToDequeue();
    }

    public void AssociateClient(ZodPeopleController person)
    {
        // People is set before the event goes out, so a receptionist reacting to it already finds
        // the client here.
        People = person;
        Employee.AssociatedEmployee?.SendEvent(CLIENT_READY_EVENT);
    }

    public void MakeClientLeave()
    {
        _wait.OnClientLeft();
        // The event must go out before People is cleared, or there would be nobody left to receive
        // it.
        People?.SendEvent(JOB_FINISHED_EVENT);
        People = null;
    }

    public float GetJobDuration()
    {
        if (
            Client is { ClientModel.FirstClientOfSession: true }
            && _tutorials.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE)
        )
            return _globals.GetInt(INTRO_TUTORIAL_RECEPTION_PROCESSING_TIME_KEY);

        // The tutorial case has returned by now, so it never spends a skill. A successful TryUse
        // makes this job take 0 seconds; call this once per job, not to preview a duration.
        return Hierarchy.ParentZone is { } reception && _skills.TryUse(eSkillType.QUICK_ANALYSIS, reception.Model.Id) is not null
            ? 0
            : UsualJobDuration;
    }

    protected override ZodZonePersistentModel GeneratePersistentModel() => new ReceptionBoothPersistentModel();
}
