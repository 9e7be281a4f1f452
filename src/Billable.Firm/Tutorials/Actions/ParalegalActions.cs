using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>Sends "YES" or "NO". The game does not use it.</summary>
public sealed class HasParalegalRoomBuilt(IZonesSystem zones) : TutorialAction
{
    protected override void OnEnter()
    {
        var room = zones.FindFirst<ZodZoneController>(static zone => zone.ZoneType == ZodZonesConstants.PARALEGAL_STORAGE_TYPE);
        Send(room is { IsBuilt: true } ? "YES" : "NO");
    }
}

/// <summary>Always sends "NO": paralegals need no improvement. The game does not use it.</summary>
public sealed class HasParalegalImprovementUnlocked : TutorialAction
{
    protected override void OnEnter() => Send("NO");
}
