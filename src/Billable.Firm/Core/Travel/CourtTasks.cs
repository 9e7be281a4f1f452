/*
 * Steps for entering and leaving a court: its zones are created from the views found in its node
 * tree, its camera is set up, its music is played, and its zones are removed again. Loading and
 * unloading both search the same node and share the view's id as the key to a zone.
 */
using Billable.Engine.Audio;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Courts;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Services.Audio;
using Billable.Modules.Zones;

namespace Billable.Firm.Core.Travel;

/// <summary>Creates a zone for every zone view of the court.</summary>
public sealed class TaskLoadCourtZones(Node court) : Task
{
    [Inject] private readonly Injector _injector = null!;
    [Inject] private readonly IZonesSystem _zones = null!;

    protected override void DoStart()
    {
        Log.Info("#Court# starting with court zone loading");
        // Put in a list so that the tree is searched once, before any view is initialised, and the
        // count is there for the last log line.
        var views = court.FindAll<IZoneView>().ToList();
        foreach (var view in views)
        {
            // Dependencies go in before Initialize, which may need them.
            _injector.Inject(view).Initialize();
            if (_zones.Create(view.Id, view.TemplateId) is not { } zone)
            {
                // A view without a zone is logged and skipped; the others still load, and the task
                // still completes.
                Log.Error($"Failed to create controller for zone view {view.Id}");
                continue;
            }

            // The view's level is a minimum: a model at 0 with an initial level of 1 becomes 1,
            // while one at 3 stays at 3. It is set before the view is bound and the logic
            // refreshed, so both see the final level.
            zone.Model.Level = Math.Max(zone.Model.Level, view.InitialLevel);
            zone.BindView(view);
            zone.RefreshZoneLogic();
        }

        Log.Info($"#Court# finished with court zone loading. zones loaded: {views.Count}");
        Complete();
    }
}

/// <summary>Removes the court's zones.</summary>
public sealed class TaskUnloadCourtZones(Node court) : InstantTask
{
    [Inject] private readonly IZonesSystem _zones = null!;

    protected override void Run()
    {
        foreach (var view in court.FindAll<IZoneView>())
            _zones.Remove(view.Id);
    }
}

/// <summary>Moves the camera into the court.</summary>
public sealed class TaskSetCourtCameraBounds(CourtView court) : AsyncTask
{
    [Inject] private readonly Injector _injector = null!;

    protected override Future Run() => _injector.Inject(court).SetUpCamera();
}

/// <summary>Plays the court's song in a loop.</summary>
public sealed class TaskPlayCourtMusic(AudioClip song) : InstantTask
{
    [Inject] private readonly IMusicService _music = null!;

    protected override void Run() => _music.PlayMusicLoop(song);
}
