using Billable.Firm.Rooms;

namespace Billable.Simulation.Soaking;

/// <summary>What the money of an offer goes into.</summary>
public enum OfferKind
{
    Build,
    Improvement,
    Research,
    Staff,
}

/// <summary>Something that a menu would sell now, to a player with the money.</summary>
/// <param name="Name">The design id, and for a build the level.</param>
/// <param name="Room">What is built or improved.</param>
public sealed record Offer(OfferKind Kind, string Name, double Price, ZodZoneController? Room, Action Buy);
