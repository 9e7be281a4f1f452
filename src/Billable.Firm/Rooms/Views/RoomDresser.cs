/*
 * Turns the nodes of a generated zone into a working room by adding view components to them.
 * DressZone picks the zone view from the anchors and name of the zone's kit, then hangs the
 * markers on it that only a zone without a parent carries. Slots and the building's city view are
 * made separately.
 */
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.IntensiveCare;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Sound;
using Billable.Modules.Queues;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Views;

/// <summary>Puts the firm's views on the nodes of a generated building.</summary>
public sealed class RoomDresser : ISceneryDresser
{
    /// <summary>
    /// The process animation wins over the plain one, and a slot with neither gets an empty name.
    /// </summary>
    public BaseSlotView CreateSlotView(SlotPlan slot) =>
        new VendrelSlotView(slot.Type) { ProcessAnimationName = (slot.ProcessAnimation ?? slot.Animation)?.Name ?? "" };

    public void DressZone(ZoneRig zone)
    {
        zone.Queue?.Add<QueueView>();
        zone.BuildSign.Add(new ZoneBuildIndicator(isStation: zone.Plan.Parent is not null));
        zone.Vehicle?.Node.Add<AudioAnimatorEventsListener>();
        var view = zone.Node.Add(ViewFor(zone));
        // A zone inside another stops here, so its view keeps a null skill indicator and
        // certificate.
        if (zone.Plan.Parent is not null)
            return;

        zone.SkillMarker.AddChild(SkillTargetMarker.Build());
        view.ZoneSkillIndicator = zone.Anchors[ZoneAnchor.Zoom]
            .AddChild(ZoneSkillIndicator.Build())
            .Require<ZoneSkillIndicator>();
        // The anchor is optional in a kit, so it is checked before it is looked up.
        if (zone.Plan.Kit.Anchors.ContainsKey(ZoneAnchor.Certificate))
            view.Certificate = zone.Anchors[ZoneAnchor.Certificate].AddChild(CertificateView.Build()).Require<CertificateView>();
    }

    public void DressBuilding(BuildingRig building) =>
        building.CityView.Add(new CityView { ZoomPoint = building.ZoomPoint.Transform, Limits = building.CameraLimits });

    /// <summary>
    /// The first match wins: a kit with both Belt and Shelves gets the sector view, and the kit
    /// name counts only when none of the three anchors is present.
    /// </summary>
    private static ZodZoneView ViewFor(ZoneRig zone) =>
        zone.Plan.Kit.Anchors switch
        {
            var anchors when anchors.ContainsKey(ZoneAnchor.Belt) => new WarehouseSectorZoneView { Rig = zone },
            var anchors when anchors.ContainsKey(ZoneAnchor.Shelves) => new WarehouseStationZoneView { Rig = zone },
            var anchors when anchors.ContainsKey(ZoneAnchor.Ambulance) => new EmergenciesParkingSpotZoneView { Rig = zone },
            _ when zone.Plan.KitName == "icu" => new ICUZoneView { Rig = zone },
            _ => new ZodZoneView { Rig = zone },
        };
}
