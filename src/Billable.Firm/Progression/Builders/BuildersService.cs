/*
 * Makes up to four builder teams from the user's amount of the builder resource and hands them to
 * rooms under construction. StartService creates the teams, sends them to builds already under way
 * and subscribes to later changes of the amount. A running build that gets no team is paused and
 * queued as pending work with the bonus workers. ReleaseFromZone and a change in the amount offer
 * idle teams to waiting builds. Dispose drops both teams and subscription, after which
 * StartService can run again.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Framework.GameData.Users;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Builders;

/// <summary>
/// The firm's builder teams. They are not saved: each start makes them anew and sends them to the rooms being built.
/// </summary>
public interface IBuildersService
{
    int MaxBuilders { get; }

    IReadOnlyList<BuilderController> Builders { get; }

    List<BuilderController> IdleBuilders { get; }

    BuilderController? AnyIdle { get; }

    bool ThereIsAnyIdle { get; }

    List<BuilderController> BusyBuilders { get; }

    bool HasMaxBuilders { get; }

    void Initialize();

    void StartService();

    BuilderController? CreateBuilder(eZodBuilderType colour);

    bool PutToWork(BuilderController? builder, ZoneController zone);

    /// <returns>Whether a team was freed and stays idle.</returns>
    bool ReleaseFromZone(ZoneController zone);

    bool AreEnoughBuildersIdle(int count);

    void Dispose();
}

/// <inheritdoc/>
public sealed class BuildersService : IBuildersService
{
    public const int MAX_BUILDERS = 4;
    public const string ResourceName = "builder";

    private const string WorkerType = BonusWorkerModuleConstants.BONUS_TYPE_BUILDER;

    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IBonusWorkerSystem _bonusWorkers = null!;

    [Inject]
    private readonly ZodBuildersEventsListener _listener = null!;

    [Inject]
    private readonly SceneLoader _scenes = null!;

    private readonly List<BuilderController> _builders = [];
    private IDisposable? _subscription;

    public int MaxBuilders => MAX_BUILDERS;

    public IReadOnlyList<BuilderController> Builders => _builders;

    public List<BuilderController> IdleBuilders => _builders.FindAll(team => !team.IsBusy);

    public BuilderController? AnyIdle => _builders.Find(team => !team.IsBusy);

    public bool ThereIsAnyIdle => AnyIdle is not null;

    public List<BuilderController> BusyBuilders => _builders.FindAll(team => team.IsBusy);

    public bool HasMaxBuilders => _builders.Count >= MAX_BUILDERS;

    public void Initialize() => Dispose();

    public void StartService()
    {
        // The subscription doubles as the mark of having started, so a second call before Dispose
        // makes no further teams.
        if (_subscription is not null)
            return;

        CreateBuilders(_user.GetResourceAmount(ResourceName));
        // False sorts before true, so running builds get teams before paused ones: with two teams,
        // two running rooms and one paused, the paused room goes without. Rooms that already have
        // a bonus worker take no team.
        foreach (var room in _zones.Find(zone => zone.Build.IsBuilding).OrderBy(zone => zone.Build.IsPaused))
        {
            if (_bonusWorkers.GetBonusWorkerAssignedToItemId(WorkerType, room.Model.Id) is null && !PutToWork(AnyIdle, room))
                LetWait(room);
        }

        _subscription = _user.SubscribeLocal(ResourceName, OnBuildersAmountChange);
    }

    public BuilderController? CreateBuilder(eZodBuilderType colour)
    {
        if (HasMaxBuilders)
            return null;
        // The main scene must be loaded by now, as each team's node hangs under it.
        var team = new BuilderController(_scenes.Main!.Node.AddChild($"BuildersTeam{colour}").Add(new BuilderView(colour)));
        _builders.Add(team);
        _listener.OnBuilderCreated();
        return team;
    }

    public bool PutToWork(BuilderController? builder, ZoneController zone)
    {
        // AnyIdle passes null here when every team is busy. On false nothing has changed: the
        // build is not resumed and no pending work is marked finished.
        if (builder is null || !builder.GoWork(zone))
            return false;
        zone.Build.TryResumeBuildJob();
        _bonusWorkers.TryMarkPendingWorkAsFinished(WorkerType, zone.Model.Id);
        _listener.OnBuilderGoToWork();
        return true;
    }

    public bool ReleaseFromZone(ZoneController zone)
    {
        // Rooms are matched by model id, so the caller need not hold the same controller object.
        if (_builders.Find(team => team.WorkingZone?.Model.Id == zone.Model.Id) is not { } freed)
            return false;
        freed.Rest();
        _listener.OnBuilderGoToRest();
        // The freed team goes straight on to a waiting build if it can. False therefore means
        // either that no team worked here or that the team is already busy again.
        return !TryTakeOverWaitingBuild(freed);
    }

    public bool AreEnoughBuildersIdle(int count) => IdleBuilders.Count >= count;

    public void Dispose()
    {
        _user.UnSubscribeLocal(_subscription);
        _subscription = null;
        _builders.ForEach(team => team.View.Node.Destroy());
        _builders.Clear();
    }

    private void OnBuildersAmountChange(int amount)
    {
        // Teams are only ever added here: if the amount drops from 3 to 2, the third team stays
        // until Dispose.
        CreateBuilders(amount);
        // IdleBuilders is a fresh list, so teams turning busy during the loop do not disturb it.
        IdleBuilders.ForEach(team => TryTakeOverWaitingBuild(team));
    }

    private void CreateBuilders(int amount)
    {
        // The count before adding picks the colour, so the third team, at count 2, is GREEN. The
        // cap also ends the loop, since CreateBuilder adds nothing once the maximum is reached.
        while (_builders.Count < Math.Min(amount, MAX_BUILDERS))
            CreateBuilder((eZodBuilderType)_builders.Count);
    }

    /// <summary>
    /// Takes the first paused build found, and only while work is pending. PutToWork then resumes
    /// the build and settles its pending entry.
    /// </summary>
    private bool TryTakeOverWaitingBuild(BuilderController team) =>
        _bonusWorkers.IsAnyWorkPending(WorkerType)
        && _zones.FindFirst(static room => room.Build is { IsBuilding: true, IsPaused: true }) is { } waiting
        && PutToWork(team, waiting);

    /// <summary>For a build that nobody is left for, such as one whose team the account has lost.</summary>
    private void LetWait(ZoneController room)
    {
        // Work is queued only when this call did the pausing, so a build that was already paused
        // is not pushed again.
        if (!room.Build.IsPaused && room.Build.TryPauseBuildJob())
            _bonusWorkers.PushPendingWorkItemId(WorkerType, room.Model.Id);
    }
}
