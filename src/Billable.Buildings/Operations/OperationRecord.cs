namespace Billable.Buildings.Operations;

/// <summary>The outcome of one operation of a model.</summary>
public class OperationRecord
{
    public int Time { get; init; }

    public bool Success { get; init; }

    /// <summary>Set on errors only.</summary>
    public string? Message { get; init; }

    public int ErrorCode { get; init; }
}
