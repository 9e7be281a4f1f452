/*
 * Registers default settings, in which analytics reporting is on, beside the assertion system
 * whose constructor takes them.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Core.Diagnostics;

/// <summary>Binds the assertion system, which needs analytics.</summary>
public sealed class DiAssertionSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new AssertionSystemSettings());
        builder.Single<AssertionSystem>();
    }
}
