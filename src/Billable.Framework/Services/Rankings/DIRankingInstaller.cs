using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Rankings;

/// <summary>Binds the rankings, which the login reply fills.</summary>
public sealed class DIRankingInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new RankingSettings());
        builder.Single<RankingController<RankingModel>>();
    }
}
