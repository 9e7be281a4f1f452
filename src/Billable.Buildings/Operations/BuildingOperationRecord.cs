namespace Billable.Buildings.Operations;

/// <summary>The outcome of an operation on a building, with what it cost, refunded or earned.</summary>
public sealed class BuildingOperationRecord : OperationRecord
{
    public string? BuildingDataId { get; init; }

    public string? BuildingTemplateId { get; init; }

    public IReadOnlyList<string> Resources { get; init; } = [];

    /// <summary>Parallel to <see cref="Resources"/>.</summary>
    public IReadOnlyList<int> Amounts { get; init; } = [];

    public int Xp { get; init; }
}
