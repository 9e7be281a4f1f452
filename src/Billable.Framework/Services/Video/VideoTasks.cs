using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Services.Video;

public sealed class TaskInitVideoAds : InstantTask
{
    [Inject]
    private readonly VideoAdSystem _videos = null!;

    protected override void Run() => _videos.Initialize();
}

/// <summary>
/// Completes at the next word on availability, which may never come: let no other task depend on it.
/// The game does not use it.
/// </summary>
public sealed class TaskPreloadVideoAd : Task
{
    [Inject]
    private readonly VideoAdSystem _videos = null!;

    protected override void DoStart() => _videos.PreloadVideo(_ => Complete());
}

public sealed class TaskStopVideoAds : InstantTask
{
    [Inject]
    private readonly VideoAdSystem _videos = null!;

    protected override void Run() => _videos.Dispose();
}
