using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Video;

/// <summary>Binds rewarded videos. The game binds the <see cref="IAdMediation"/> that supplies them.</summary>
public sealed class DIVideoAdInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new RewardedVideoMediationSettings());
        builder.Single<IVideoAdProvider, RewardedVideoMediationProvider>();
        builder.Single<VideoAdSystem>();
    }
}
