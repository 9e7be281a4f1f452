/*
 * Passes events on to the bound providers through SendEvent, and the user id, currency code and
 * resume signal through Broadcast. SendEvent calls Initialize itself, so an event may arrive
 * before the start-up task has run, and a flag keeps the work from being repeated. The settings
 * are asked only for events: when they turn analytics off, an event is dropped and still counts as
 * handled.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Framework.Services.Tracking;

namespace Billable.Framework.Services.Analytics;

/// <summary>
/// The facade that every report passes through. Providers are bound under the ids below; only the first must be.
/// </summary>
public sealed class AnalyticsController(AnalyticsSettings settings, Application application, Injector injector)
    : IAnalyticsProvider
{
    public const string DesignAnalytics = nameof(DesignAnalytics);
    public const string SocialAnalytics = nameof(SocialAnalytics);
    public const string AttributionAnalytics = nameof(AttributionAnalytics);
    public const string EventAnalytics = nameof(EventAnalytics);

    private readonly IAnalyticsProvider _design = injector.Resolve<IAnalyticsProvider>(DesignAnalytics);
    private readonly IAnalyticsProvider? _social = injector.ResolveOptional<IAnalyticsProvider>(SocialAnalytics);
    private readonly IAnalyticsProvider? _attribution = injector.ResolveOptional<IAnalyticsProvider>(AttributionAnalytics);
    private readonly IAnalyticsProvider? _events = injector.ResolveOptional<IAnalyticsProvider>(EventAnalytics);
    private readonly IAnalyticsProvider _editor = injector.Resolve<EditorAnalyticsProvider>();
    private bool _initialized;

    /// <summary>Leaves out the attribution provider, which has start-up tasks of its own.</summary>
    public void Initialize()
    {
        if (_initialized)
            return;
        _design.Initialize();
        _social?.Initialize();
        _events?.Initialize();
        _editor.Initialize();
        // Set last, so if a provider throws, the next call begins again with the first one.
        _initialized = true;
    }

    /// <summary>
    /// Does nothing when no attribution provider is bound or the bound one is of another type.
    /// </summary>
    public void StartAttributionAnalytics() => (_attribution as AttributionAnalyticsProvider)?.StartAnalytics();

    public void SetUserId(string userId) => Broadcast(provider => provider.SetUserId(userId));

    public void SetCurrencyCode(string currencyCode) => Broadcast(provider => provider.SetCurrencyCode(currencyCode));

    public void Resume() => Broadcast(provider => provider.Resume());

    public bool SendEvent(IEvent? analyticsEvent)
    {
        Initialize();
        if (!settings.AreAnalyticsEnabled(application.Info))
            return true;
        _design.SendEvent(analyticsEvent);
        var handled = SendTo(_events);
        // Design events stop at the design and event providers. For other kinds the single &
        // matters: it evaluates both sides, so a false from one provider does not keep the event
        // from the next, as && would.
        return analyticsEvent is DesignEvent ? handled : handled & SendTo(_social) & SendTo(_attribution);

        // An unbound provider answers true, so its absence cannot make an event count as
        // unhandled.
        bool SendTo(IAnalyticsProvider? provider) => provider?.SendEvent(analyticsEvent) ?? true;
    }

    private void Broadcast(Action<IAnalyticsProvider> call)
    {
        // OfType drops the nulls left by unbound optional providers.
        foreach (var provider in new[] { _design, _social, _attribution, _events, _editor }.OfType<IAnalyticsProvider>())
            call(provider);
    }
}
