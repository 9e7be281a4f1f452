using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Services.Analytics;

namespace Billable.Playthrough.Tests;

/// <summary>Stands in for a game's analytics, and keeps the ids of its design events and the flows of currency.</summary>
internal sealed class AnalyticsLog : IInstaller, IAnalyticsProvider
{
    public List<string> Sent { get; } = [];

    public List<ResourceEvent> Flows { get; } = [];

    public List<string> Progress => Sent.FindAll(id => id.StartsWith("Progress:", StringComparison.Ordinal));

    public void Install(ContainerBuilder builder)
    {
        builder.Instance(this);
        builder.RegisterDecorator<IAnalyticsProvider>((_, _, _) => this);
    }

    public bool SendEvent(IEvent? analyticsEvent)
    {
        if (analyticsEvent is DesignEvent design)
            Sent.Add(design.Id);
        else if (analyticsEvent is ResourceEvent flow)
            Flows.Add(flow);
        return true;
    }
}
