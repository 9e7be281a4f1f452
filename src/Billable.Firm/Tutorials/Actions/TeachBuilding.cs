using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Firm.Dialogs.Scripts;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>
/// Has a script lead the player to start building a room, then makes the time fly, since the player can only watch.
/// A room that is built or under way has no build button to point at, so its script is skipped.
/// </summary>
public sealed class TeachBuilding(IZonesSystem zones, DialogFromFileSystem dialogs, Clock clock) : InputAction
{
    private const float WorkSeconds = 2.5f;

    public required string ZoneId { get; set; }

    public required string DialogName { get; set; }

    protected override void OnEnter()
    {
        if (zones.Find(ZoneId) is { IsBuilt: false } room)
            Play(Teach(room));
    }

    private IEnumerable<Wait> Teach(ZoneController room)
    {
        if (!room.Build.IsBuilding)
        {
            var hasEnded = false;
            dialogs.Launch(
                DialogFileLoaderSubController.PathPrefix + DialogName,
                () =>
                {
                    hasEnded = true;
                    SelectService.Lock(DialogFromFileSystem.NoTaps);
                }
            );
            yield return Wait.Until(() => hasEnded);
        }

        SelectService.Lock(DialogFromFileSystem.NoTaps);
        // The time left can be seen running out, so that nobody wonders about the time that was announced.
        var pace = room.Build.RemainingTime / WorkSeconds;
        while (room.Build.IsBuilding)
        {
            yield return Wait.NextFrame;
            room.Build.ForceTick(clock.DeltaTime * pace);
        }
    }
}
