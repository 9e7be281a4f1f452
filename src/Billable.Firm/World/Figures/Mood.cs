namespace Billable.Firm.World.Figures;

/// <summary>The faces a figure has. Clips switch between the nodes of these names.</summary>
public enum Mood
{
    Calm,
    Glad,
    Cross,
    Asleep,
}
