using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Tracking;

/// <summary>Binds the A/B values, over the local stand-in for the service that changes them.</summary>
public sealed class TestABUtilsInstaller(TestABUtilsSettings? settings = null) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(settings ?? new TestABUtilsSettings());
        builder.Single<LocalRemoteConfig>();
        builder.Single<TestABUtils>();
    }
}
