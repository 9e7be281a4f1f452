/*
 * Initializes the injected analytics provider when the task runs, and from OnCreated to
 * OnDestroyed passes each return to the foreground on as Resume.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Services.Analytics;

/// <summary>Starts analytics once, and from then on tells it of every return from the background.</summary>
public sealed class TaskInitAnalytics : InstantTask
{
    [Inject]
    private readonly IAnalyticsProvider _analyticsController = null!;

    [Inject]
    private readonly Application _application = null!;

    protected override void Run()
    {
        DontRunAgain = true;
        _analyticsController.Initialize();
    }

    protected override void OnCreated() => _application.BackgroundChanged += OnBackgroundChanged;

    /// <summary>
    /// Without this the application's event would keep the task alive and go on calling Resume
    /// through it.
    /// </summary>
    protected override void OnDestroyed() => _application.BackgroundChanged -= OnBackgroundChanged;

    private void OnBackgroundChanged(bool inBackground)
    {
        if (!inBackground)
            _analyticsController.Resume();
    }
}
