using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Progression.Video;

/// <summary>Keeps the top bar's income in step with the boost.</summary>
public sealed class VideoProfitsEventsListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnBonusTimeAdded() => _ui.Header.Refresh();

    public void OnBonusTimeDepleted() => _ui.Header.Refresh();
}
