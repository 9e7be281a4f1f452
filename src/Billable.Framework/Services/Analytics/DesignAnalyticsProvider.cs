/*
 * Translates events into calls on the design-analytics service. SendEvent picks the translation by
 * the event's type, with the longer ones for errors and videos in the Send overloads. It returns
 * true in every case, even when analytics are off or the type has no translation, so the result
 * does not show that something was sent.
 */
using Billable.Engine;
using Billable.Engine.Diagnostics;

namespace Billable.Framework.Services.Analytics;

/// <summary>Puts events into the terms of the design-analytics service. No other provider sends design events.</summary>
public sealed class DesignAnalyticsProvider(IDesignAnalyticsService service, AnalyticsSettings settings, Application application)
    : IAnalyticsProvider
{
    private const int MaxMessageLength = 8192;

    public static bool IsValidResourceId(string id) => id.Any(char.IsAsciiLetter);

    /// <summary>
    /// Keeps the ASCII letters in their order, so "gold_2" becomes "gold"; an id without any
    /// becomes an empty string.
    /// </summary>
    public static string GenerateValidResourceId(string id) => string.Concat(id.Where(char.IsAsciiLetter));

    public void Initialize()
    {
        var currencies = service.ResourceCurrencies;
        for (var i = 0; i < currencies.Count; i++)
        {
            if (IsValidResourceId(currencies[i]))
                continue;
            Log.Warning($"'{currencies[i]}' is not a valid resource currency for analytics.");
            currencies[i] = GenerateValidResourceId(currencies[i]);
        }
    }

    public bool SendEvent(IEvent? analyticsEvent)
    {
        // With analytics off the switch gets null, which matches no case, so nothing reaches the
        // service.
        switch (settings.AreAnalyticsEnabled(application.Info) ? analyticsEvent : null)
        {
            case DesignEvent design:
                service.NewDesignEvent(design.Id, design.Value);
                break;
            case BusinessEvent sale:
                // Rounded because a float price can lie just under its decimal value: 4.99 is held
                // as about 4.9899998, and a plain cast of 498.99998 would give 498 instead of 499.
                var amount = (int)Math.Round(sale.Price * 100.0);
                service.NewBusinessEvent(
                    sale.Currency,
                    amount,
                    sale.ItemType,
                    sale.PlainItemId,
                    sale.Screen,
                    sale.Receipt,
                    sale.Signature
                );
                break;
            case ResourceEvent flow:
                // The direction travels in this flag alone; the amount is passed on as it is, and
                // a type other than Addition counts as spending.
                var isSource = flow.OperationType == ResourceEvent.EType.Addition;
                service.NewResourceEvent(
                    isSource,
                    GenerateValidResourceId(flow.ResourceType),
                    flow.ResourceAmount,
                    flow.ItemType,
                    flow.ItemId
                );
                break;
            case ErrorEvent error:
                Send(error);
                break;
            case VideoAdEvent video:
                Send(video);
                break;
        }

        return true;
    }

    private void Send(ErrorEvent error)
    {
        // A message over 8192 characters is cut to its first 8191. The cut is written back to the
        // event, so providers that receive the same event later get the short text too. A null
        // message does not match and passes through.
        if (error.Message is { Length: > MaxMessageLength })
            error.Message = error.Message[..(MaxMessageLength - 1)];
        // A severity outside the named values is sent as Error.
        service.NewErrorEvent(Enum.IsDefined(error.Severity) ? error.Severity : ErrorEvent.ESeverity.Error, error.Message);
    }

    private void Send(VideoAdEvent video)
    {
        var seen = video.Action == VIDEO_AD_EVENT_ACTION.Saw;
        var action = seen ? $"{video.Action}:{video.AdProvider}" : $"{video.Action}";
        // Seen in zone "Shop" from provider "X", a video gives "Saw:X:Shop:VIDEO"; a cancelled one
        // gives "Cancelled:Shop:VIDEO", and a supply action gives "Available:Statistics:VIDEO".
        service.NewDesignEvent($"{action}:{(video.IsAboutSupply ? "Statistics" : video.Zone)}:{video.Name}", null);
        if (seen)
            service.NewRewardedVideoEvent(video.AdProvider, video.Zone);
    }
}
