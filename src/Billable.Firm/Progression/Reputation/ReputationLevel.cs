namespace Billable.Firm.Progression.Reputation;

/// <summary>A reputation level and how far into it the firm is.</summary>
/// <param name="Level">From 0.</param>
/// <param name="NormalizedProgress">From 0 to 1; 1 at the top level.</param>
/// <param name="LocalProgressAmount">Stars gained since the level started.</param>
/// <param name="LocalTargetProgressAmount">Stars from this level to the next; 0 at the top level.</param>
public readonly record struct ReputationLevel(
    int Level,
    float NormalizedProgress,
    int LocalProgressAmount,
    int LocalTargetProgressAmount
);
