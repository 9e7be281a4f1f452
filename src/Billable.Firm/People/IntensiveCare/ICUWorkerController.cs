/*
 * Carries one treatment from claim to payment. The worker's states drive it: one calls
 * AssignClient, another calls StartProcess at the bedside and ReleaseClient when it is left.
 * StartProcess runs a timed job that reports back to this class as its listener, or skips the job
 * on a lucky roll. Both ways end in OnProcessEnd, which heals the patient, tells both people and
 * pays the fee. AssignedClient is the claim that the search for patients checks, and nothing is
 * paid once it is cleared.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tweens;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>Treats the season's clients in their beds, one at a time. Each pays a fee, and earns the season points.</summary>
public sealed class ICUWorkerController(ZodPeopleModel model) : EmployeeController(model), ITimedJobEventsListener
{
    [Inject]
    private readonly ITimedJobsSystem _jobs = null!;

    [Inject]
    private readonly IClientEventsListener _clientEvents = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly Tweener _tweener = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private TimedJobController? _job;

    /// <summary>The patient whom no other worker may take.</summary>
    public ClientController? AssignedClient { get; private set; }

    private ZodZoneController? Booth => AssociatedZone.AssociatedZone as ZodZoneController;

    public void AssignClient(ClientController client)
    {
        // The previous patient should have been released by now; one still held is logged and then
        // replaced.
        if (AssignedClient is not null)
            Log.Error("Should not have already an assigned client");
        AssignedClient = client;
    }

    /// <summary>Breaks off any treatment, and leaves the patient to whoever looks for one next.</summary>
    public void ReleaseClient()
    {
        // The claim goes first: if the job reports its end with its full time elapsed,
        // OnProcessEnd finds no patient and pays nothing.
        AssignedClient = null;
        _job?.Finish();
    }

    public void StartProcess()
    {
        if (Booth is not { } booth)
            return;

        // A lucky roll finishes the treatment at once, without a job or a dial.
        if (_dice.Chance(_bonuses.GetICUInstantProcessChance(booth.Model.Id)))
        {
            OnProcessEnd();
            return;
        }

        var speed = _injector.Inject(new ICUTimedJobSpeedFactorService(booth));
        _job = _jobs.CreateWithSpeedFactor(booth.Model.GetJobDuration(booth.Model.Level), [], speed, this);
        _job.Start();
    }

    public override void Fired() => ReleaseClient();

    public void OnJobStarted(TimedJobController job)
    {
        job.SpawnInWorld();
        // Places the dial over the worker now instead of at the first progress report.
        OnJobProgress(job);
    }

    public void OnJobProgress(TimedJobController job)
    {
        if (View is { } body)
            job.View?.Position = body.Position;
    }

    public void OnJobFinished(TimedJobController job)
    {
        // Cleared before OnProcessEnd, whose event can make the worker leave the treating state
        // and call ReleaseClient, which must not finish this job a second time.
        _job = null;
        job.RetireView(_tweener);
        // A job that was broken off ends here too, so the elapsed time decides: 4 of 10 pays
        // nothing, 10 of 10 heals and pays.
        if (job.Model.TimeElapsed >= job.Model.Duration)
            OnProcessEnd();
    }

    protected override void DisposeInternal()
    {
        ReleaseClient();
        base.DisposeInternal();
    }

    private void OnProcessEnd()
    {
        if (AssignedClient is not { } patient || Booth is not { } booth)
            return;

        // Healing gives the patient a new figure, so it comes before the heart over their head and before their cheer.
        AssignedClient = null;
        patient.SetHealed(true);
        patient.ShowHeartFx(attachToPerson: false);
        patient.SendEvent(ZodPeopleZoneTimedJobSubController.JobFinishedEvent);
        SendEvent(ZodPeopleZoneTimedJobSubController.JobFinishedEvent);

        var fee = booth.ZodModel.GetProcedureRewardAmount(booth.Model.Level);
        _currencies.MoneyController.AddAmount(fee, ZodCurrencyConstants.ICU_ITEM_TYPE, ZodCurrencyConstants.ICU_ITEM_TYPE);
        ShowMoneyFx(attachToPerson: true);
        _clientEvents.OnClientLeftICU(patient);
    }
}
