/*
 * Puts a building on an empty stage and returns its problems as lines of text. Inspect sets up the
 * showroom, scans the paths, and then gathers the findings of Layout for the building and of Slots
 * and Reach for each zone. Afterwards it shows each look once, and finally takes the building down
 * again. Layout needs only the plan, while Slots and Reach read the live nodes, so they must run
 * before the rig is destroyed.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Paths;
using Billable.Firm.Rooms;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.Zones;
using Footprint = Billable.Engine.Models.Footprint;

namespace Billable.Firm.World.Scenery;

/// <summary>Finds what would stop a building from working: missing slots, slots out of reach, rooms on top of each other.</summary>
public static class BuildingSurvey
{
    /// <summary>
    /// Greatest path length from the street to the last place in a reception's queue.
    /// </summary>
    private const float LongestWalkIn = 14f;

    /// <summary>
    /// Anchors that must be reachable on foot, checked only in zones whose kit defines them.
    /// </summary>
    private static readonly ZoneAnchor[] WalkedAnchors = [ZoneAnchor.ParamedicsSpawn, ZoneAnchor.AmbulanceEntry];

    /// <summary>What the people who use each kind of zone look for in it. A kit counts as each of the kits it is based on.</summary>
    private static readonly Dictionary<string, eSlotType[]> Needs = new()
    {
        ["reception"] =
        [
            eSlotType.Entry,
            eSlotType.Chair,
            eSlotType.TrafficEntry,
            eSlotType.DivorceEntry,
            eSlotType.HackingEntry,
        ],
        ["receptionBooth"] = [eSlotType.Worker, eSlotType.Client],
        ["office"] = [eSlotType.Lawyer, eSlotType.Client, eSlotType.OfficeWaiting, eSlotType.Delivery, eSlotType.TalkPoint],
        ["storageRoom"] = [eSlotType.Delivery],
        ["station"] = [eSlotType.Worker],
        ["deliveryBooth"] = [eSlotType.Worker],
        ["ghostBooth"] = [eSlotType.Worker],
        ["vault"] = [eSlotType.Manager],
        ["meetingRoom"] = [eSlotType.Lawyer, eSlotType.SpecialClient],
        ["icu"] = [eSlotType.Client, eSlotType.OfficeWaiting],
        ["icuBooth"] = [eSlotType.Worker],
    };

    /// <param name="stage">An empty stage to put the building on.</param>
    public static IEnumerable<string> Inspect(Stage stage, string building)
    {
        var rig = new Showroom(stage, building).Rig;
        var paths = stage.Get<Pathfinder>();
        // Has to come after the showroom has placed the navigation boxes and before Reach asks for
        // a path.
        paths.Scan();
        var person = AnimationLibrary.Of(stage.Get<ContentFolder>()).Get("person");
        var solids = rig.Building.Solids.ToList();
        var entry = rig.Zones.SelectMany(Showroom.SlotsOf).FirstOrDefault(slot => slot.Plan.Type == eSlotType.Entry);
        // Paths start at the first Entry slot found; without one they start at the world's origin.
        var street = entry.View?.Position ?? default;
        // The checks are lazy iterators, so the closing ToList is what runs them, while the nodes
        // still exist.
        var problems = Layout(rig.Building)
            .Concat(
                rig.Zones.SelectMany(
                    zone => Slots(zone, person).Concat(Reach(zone, solids, paths, street)),
                    (zone, problem) => $"{zone.Plan.Id} {problem}"
                )
            )
            .Select(problem => $"{building}: {problem}")
            .ToList();

        // Drawing a look is what finds its unknown models and colours.
        foreach (var zone in rig.Zones)
        {
            // Runs from the empty shell, look 0, up to and including the kit's last look.
            for (var look = 0; look <= zone.Plan.Kit.Looks; look++)
                Showroom.Show(zone, look, underConstruction: true);
        }

        rig.Node.Active = false;
        rig.Node.Destroy();
        return problems;
    }

    private static IEnumerable<string> Layout(Building building)
    {
        foreach (var twice in building.Zones.CountBy(zone => zone.Id).Where(count => count.Value > 1))
            yield return $"{twice.Key} is placed twice";
        // Each room is compared only with those after it, so a pair is reported once.
        foreach (var (index, room) in building.Rooms.Index())
        {
            foreach (var other in building.Rooms.Skip(index + 1))
            {
                // The overlap runs from the larger minimum to the smaller maximum and must have
                // positive size on both axes. Rooms spanning 0 to 4 and 4 to 8 only touch: 4 is
                // not less than 4, so they pass.
                if (Vector2.LessThanAll(Vector2.Max(room.Area.Min, other.Area.Min), Vector2.Min(room.Area.Max, other.Area.Max)))
                    yield return $"{room.Id} overlaps {other.Id}";
            }

            // The order is ordinal, character by character, so an id ending in 10 must stand
            // before the same id ending in 2. Spare stations may stand anywhere.
            var ids = room.Stations.Where(station => !station.IsSpare).Select(station => station.Id).ToList();
            if (!ids.Order(StringComparer.Ordinal).SequenceEqual(ids))
                yield return $"the stations of {room.Id} are not in the order of their ids";
        }
    }

    private static IEnumerable<string> Slots(ZoneRig zone, AnimatorController person)
    {
        var plan = zone.Plan;
        // Needs add up over the kit's bases and the kit itself; a kit missing from the table adds
        // none.
        var needed = plan.Kit.Bases.Append(plan.KitName).SelectMany(kit => Needs.GetValueOrDefault(kit, []));
        var present = Showroom.SlotsOf(zone).Select(slot => slot.Plan.Type);
        // Except works on sets, so a type that several kits need is reported once. A builder's
        // slot is asked of zones that are not spare.
        foreach (var type in (plan.IsSpare ? needed : needed.Append(eSlotType.Builder)).Except(present))
            yield return $"has no {type} slot";
        foreach (var clip in Showroom.SlotsOf(zone).SelectMany(slot => new[] { slot.Plan.Animation, slot.Plan.ProcessAnimation }))
        {
            if (clip is { } named && person.FindState(named.Name) is null)
                yield return $"plays the unknown clip '{named}' ({named.Origin})";
        }

        if (plan.Kit.Looks < 3 && !plan.IsSpare)
            yield return "has fewer than three looks";
    }

    private static IEnumerable<string> Reach(ZoneRig zone, List<Footprint> solids, Pathfinder paths, Vector3 street)
    {
        // Gathers slots, queue places and walked anchors as nodes, so that one loop can test them
        // all.
        var places = Showroom
            .SlotsOf(zone)
            .Select(slot => slot.View.Node)
            .Concat(zone.Queue?.Children ?? [])
            .Concat(WalkedAnchors.Where(zone.Plan.Kit.Anchors.ContainsKey).Select(anchor => zone.Anchors[anchor]));
        foreach (var place in places)
        {
            var at = place.Transform.Position;
            // An unreachable place gets only this report. Otherwise it must stand clear of the
            // solids, except for a slot with the "sit" animation, whose place may lie within
            // furniture.
            if (paths.FindPath(street, at).IsError)
                yield return $"cannot be walked to at {place.Name} {place.Transform.LocalPosition}";
            else if (
                place.Get<BaseSlotView>() is not { AnimationName: "sit" }
                && solids.Exists(solid => solid.Contains(at.OnGround()))
            )
                yield return $"has {place.Name} {place.Transform.LocalPosition} inside furniture";
        }

        // Measures the path to the queue's last place by summing the distances between
        // neighbouring points: points at 0, 3 and 7 on a line give 3 + 4 = 7. Only the kit named
        // "reception" itself is measured, not kits based on it.
        if (
            zone.Plan.KitName == "reception"
            && zone.Queue?.Children[^1].Transform.Position is { } queue
            && paths.FindPath(street, queue).Points is var way
            && way.Zip(way.Skip(1), Vector3.Distance).Sum() > LongestWalkIn
        )
            yield return "is too far from the street";
    }
}
