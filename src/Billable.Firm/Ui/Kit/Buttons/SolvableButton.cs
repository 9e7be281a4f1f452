using Billable.Engine.Injection;
using Billable.Firm.Reporting;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>A button that offers to solve a problem for the player, and reports each time it is shown or clicked.</summary>
public sealed class SolvableButton : ButtonBase
{
    [Inject]
    private readonly IZodAnalyticsService _analytics = null!;

    protected override void OnEnabled() => Report("SHOWN");

    protected override void InitializeInternal()
    {
        OnClick -= ReportClick;
        OnClick += ReportClick;
    }

    protected override void DisposeInternal() => OnClick -= ReportClick;

    private void ReportClick() => Report("CLICKED");

    private void Report(string name) => _analytics.SendZodEvent(name, [AnalyticsConstants.CAT_SOLVE_BUTTON]);
}
