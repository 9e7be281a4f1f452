using System.Numerics;

namespace Billable.Engine.Paths;

/// <summary>The corners of a path from its exact start to its exact target, or why there is none.</summary>
/// <param name="Leeway">How far a walker may stray from the line, to round a corner, without touching anything.</param>
public sealed record PathResult(IReadOnlyList<Vector3> Points, float Leeway, string? Error = null)
{
    public bool IsError => Error is not null;

    internal static PathResult Failure(string error) => new([], 0, error);
}
