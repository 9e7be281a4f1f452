using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Courts;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Services.Audio;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Travel;

/// <summary>Removes the court's zones. The game does not use it.</summary>
public sealed class TaskUnloadCourtZones(Node court) : InstantTask
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    protected override void Run()
    {
        foreach (var view in court.FindAll<IZoneView>())
            _zones.Remove(view.Id);
    }
}

/// <summary>Moves the camera into the court. The game does not use it.</summary>
public sealed class TaskSetCourtCameraBounds(CourtView court) : AsyncTask
{
    [Inject]
    private readonly Injector _injector = null!;

    protected override Future Run() => _injector.Inject(court).SetUpCamera();
}

/// <summary>Plays the court's song in a loop. The game does not use it.</summary>
public sealed class TaskPlayCourtMusic(AudioClip song) : InstantTask
{
    [Inject]
    private readonly IMusicService _music = null!;

    protected override void Run() => _music.PlayMusicLoop(song);
}
