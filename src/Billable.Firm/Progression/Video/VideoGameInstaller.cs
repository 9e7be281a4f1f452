/*
 * Registers what it takes to show a rewarded video and to run the profit boost. LocalAdMediation
 * serves as the IAdMediation, and VideoService passes its ticks on to the boost, so it needs
 * IVideoProfitsService bound too.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Services.Video;

namespace Billable.Firm.Progression.Video;

/// <summary>Binds rewarded videos and the boost that they buy.</summary>
public sealed class VideoGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(new DIVideoAdInstaller());
        builder.Single<IAdMediation, LocalAdMediation>();
        builder.Single<IVideoService, VideoService>();
        builder.Single<IVideoProfitsService, VideoProfitsService>();
        builder.Single<VideoEventsProxy>();
        builder.Single<VideoNoAdsService>();
        builder.Single<VideoProfitsEventsListener>();
    }
}
