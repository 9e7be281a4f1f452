namespace Billable.Firm.World.Scenery.Plans;

/// <summary>The named points of a zone. A kit may move any of them; the rest hover over its middle.</summary>
public enum ZoneAnchor
{
    Zoom,
    Build,
    Upgrade,
    Employee,
    Documents,
    Bubble,
    Investigation,
    Money,
    Certificate,

    /// <summary>Where a supplies box comes out of its hatch. It travels along +x to <see cref="BeltEnd"/>, over the trapdoor.</summary>
    Belt,
    BeltEnd,
    Shelves,
    Drop,
    Ambulance,
    AmbulanceEntry,
    ParamedicsSpawn,
    TimedJob,
}
