namespace Billable.Framework.Core.Diagnostics;

/// <summary>What happens when an expectation fails.</summary>
public sealed class AssertionSystemSettings
{
    /// <summary>For a game that shows failed expectations itself; the framework never does.</summary>
    public bool ShowPopupOnError { get; init; } = true;

    public bool SendAnalyticOnError { get; init; } = true;
}
