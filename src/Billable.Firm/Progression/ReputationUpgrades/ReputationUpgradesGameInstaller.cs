using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>Binds the upgrades that reputation points switch on.</summary>
public sealed class ReputationUpgradesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ReputationUpgradesService>();
        builder.Single<ReputationUpgradeEventListener>();
    }
}
