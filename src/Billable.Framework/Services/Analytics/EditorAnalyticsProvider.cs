using System.Globalization;
using Billable.Framework.Core.Diagnostics;

namespace Billable.Framework.Services.Analytics;

/// <summary>
/// Turns reports into lines for a tracing build's log. The facade sends it none; a developer may. The game does not use it.
/// </summary>
public sealed class EditorAnalyticsProvider : IAnalyticsProvider
{
    /// <summary>Null for a kind of event that has no line.</summary>
    public static string? Describe(IEvent? analyticsEvent) =>
        analyticsEvent switch
        {
            DesignEvent design => string.Join('\n', LinesOf(design)),
            ResourceEvent flow =>
                $"#Analytics# [Resource -> {SignOf(flow)}{flow.ResourceAmount} {flow.ResourceType} in {flow.ItemId} ({flow.ItemType})",
            ErrorEvent error => $"#Analytics# [Error -> {error.Name}: {error.Message}",
            BusinessEvent sale => $"#Analytics# [Business -> Purchased {sale.ItemId} ({sale.ItemType}) for {sale.PriceString} ",
            _ => null,
        };

    public bool SendEvent(IEvent? analyticsEvent)
    {
        if (Describe(analyticsEvent) is not { } line)
            return false;

        Debug.Log(line);
        return true;
    }

    private static char SignOf(ResourceEvent flow) => flow.OperationType == ResourceEvent.EType.Addition ? '+' : '-';

    private static IEnumerable<string> LinesOf(DesignEvent design)
    {
        yield return $"#Analytics# [Design -> {string.Join('/', (design.Categories ?? []).Append(design.Name))}]";
        foreach (var (key, text) in design.Parameters ?? new Dictionary<string, string>())
            yield return $"{key}:{text}";
        if (design.Value is { } value)
            yield return value.ToString(CultureInfo.InvariantCulture);
    }
}
