/*
 * Feeds the base progress bar with an investigation's progress and remaining time through two
 * overrides. The time text is kept for as long as the whole second stays the same, and
 * RefreshState drops it and ticks once, so that a change of investigation shows at once.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>How far an investigation has come, with the time it still needs.</summary>
public sealed class InvestigationProgressBarWidget : ProgressBarWidgetBase
{
    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    private (int Seconds, string Text)? _written;

    public InvestigationController? Investigation { get; private set; }

    public bool IsVisible
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    public static InvestigationProgressBarWidget Build()
    {
        var bar = new InvestigationProgressBarWidget();
        return (bar.Slider = ProgressBar(Theme.Gold, bar.TimeLabel = Tag())).As(bar);
    }

    public void SetData(InvestigationController? investigation)
    {
        Investigation = investigation;
        RefreshState();
    }

    public void RefreshState()
    {
        // Another investigation may have the same number of seconds left, so the kept text cannot
        // be trusted after a change.
        _written = null;
        Tick(0);
    }

    protected override float GetProgress() => Investigation is null ? 0 : _research.GetInvestigationProgress(Investigation);

    protected override string GetTimeLeftString()
    {
        if (Investigation is null)
            return "";

        // The cast cuts the fraction off: 12.9 and 12.1 both give 12 and share one text.
        var seconds = (int)Investigation.Model.UnlockTimeLeft;
        // With nothing kept yet the left side is null, which differs from any number, so there is
        // a value to return below.
        if (_written?.Seconds != seconds)
            _written = (seconds, _research.GetInvestigationTimeLeftString(Investigation));
        return _written.Value.Text;
    }
}
