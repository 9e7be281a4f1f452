/*
 * Keeps a progress bar tucked behind the research button and slides it out while an investigation
 * runs. Refresh asks the system for the running investigation and starts a slide when that state
 * has changed, while Tick only redraws the bar and its time from the investigation that Refresh
 * stored. A start or an end therefore shows only after the next Refresh.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.Formatting;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Progression.Investigations;
using Billable.Framework.Ui;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.MainScreen;

/// <summary>The research button, out of which a bar slides while an investigation runs.</summary>
public sealed class InvestigationsButtonWidget : ZodButtonBase
{
    private const float TuckedY = 15f;
    private const float OutY = 60f;
    private const float SlideDuration = 0.3f;

    [Inject] private readonly IInvestigationSystem _investigationSystem = null!;

    private Slider _progressBar = null!;
    private TimeLabel _timeLabel = null!;
    private InvestigationController? _investigation;
    private Sequence? _barSequence;

    public bool IsBarVisible => _progressBar.Node.Active;

    public static InvestigationsButtonWidget Build()
    {
        var time = Tag();
        var button = new InvestigationsButtonWidget { _timeLabel = time.As(new TimeLabel(2)), _progressBar = ProgressBar(Theme.Gold, time) };
        return HudPieces.Tile(button, "Hud_Research", Icon("icon_investigator"), Tag("UI_HUD_RESEARCH"))
            .With(button._progressBar.Width(HudPieces.TileWidth).Pinned(Anchor.Top, 0, TuckedY));
    }

    public void Refresh()
    {
        // Read before the call below, which overwrites _investigation through its out argument.
        var wasRunning = _investigation is not null;
        var isRunning = _investigationSystem.IsAnyInvestigationInProgress(out _investigation);
        if (isRunning != wasRunning)
            Slide(isRunning);
        ShowProgress();
    }

    public void Tick(float deltaTime)
    {
        // The bar is not redrawn here during a slide. Refresh still draws it once as a slide
        // starts.
        if (_barSequence is not { IsActive: true })
            ShowProgress();
    }

    protected override void InitializeInternal()
    {
        // A slide still under way would go on changing the alpha and position that are reset here.
        _barSequence?.Kill();
        (_investigation, _progressBar.Node.Active, _progressBar.Node.Group().Alpha) = (null, false, 0);
        _progressBar.Rect.AnchoredPosition = new Vector2(0, TuckedY);
    }

    private void Slide(bool isOut)
    {
        _barSequence?.Kill();
        var group = _progressBar.Node.Group();
        // The move is inserted at 0, so it runs alongside the fade instead of after it.
        _barSequence = (isOut ? group.FadeIn(SlideDuration) : group.FadeOut(SlideDuration))
            .Insert(0, _progressBar.Rect.TweenAnchoredPosition(new Vector2(0, isOut ? OutY : TuckedY), SlideDuration));
    }

    private void ShowProgress()
    {
        if (_investigation?.Model is not { } model)
            return;
        // The bar fills as the time runs down: with 30 left of 120 it stands at 0.75.
        _progressBar.Value = 1 - (model.UnlockTimeLeft / model.StaticModel.UnlockTime);
        _timeLabel.Show(model.UnlockTimeLeft);
    }
}
