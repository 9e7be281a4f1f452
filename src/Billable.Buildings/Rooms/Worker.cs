namespace Billable.Buildings.Rooms;

/// <summary>A character at work in a room, adding a share of its production: 0.1 for ten percent.</summary>
public sealed record Worker(string CharacterId, double ProductionBoostFactor);
