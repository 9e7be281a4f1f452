namespace Billable.Framework.Core.Diagnostics;

/// <summary>What happens when an expectation fails.</summary>
public sealed class AssertionSystemSettings
{
    public bool SendAnalyticOnError { get; init; } = true;
}
