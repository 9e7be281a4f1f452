/*
 * Draws the research button and slides a progress bar out from behind it while an investigation is
 * running. Refresh compares the system's state with the investigation the bar holds, and starts a
 * slide only when the two disagree. Tick then keeps the bar moving between refreshes.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>The research button, out of which a bar slides while an investigation runs.</summary>
public sealed class InvestigationsButtonWidget : ZodButtonBase
{
    private const float TuckedY = 15f;
    private const float OutY = 69f;
    private const float SlideDuration = 0.3f;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    private InvestigationProgressBarWidget _progressBar = null!;
    private Sequence? _barSequence;

    public bool IsBarVisible => _progressBar.Node.Active;

    public static InvestigationsButtonWidget Build()
    {
        var button = new InvestigationsButtonWidget { _progressBar = InvestigationProgressBarWidget.Build() };
        return HudPieces
            .Tile(button, "Hud_Research", Icon("icon_investigator"), Tag("UI_HUD_RESEARCH"))
            .With(button._progressBar.Width(HudPieces.TileWidth).Pinned(Anchor.Top, 0, TuckedY));
    }

    public void Refresh()
    {
        var isRunning = _investigations.IsAnyInvestigationInProgress(out var investigation);
        // Must come before SetData, because the bar's present investigation serves as the memory
        // of the last state. Going from one investigation straight to another changes the data
        // without a slide.
        if (isRunning != (_progressBar.Investigation is not null))
            Slide(isRunning);
        _progressBar.SetData(investigation);
    }

    public void Tick(float deltaTime)
    {
        // The bar rests while it slides, and ticks only once the sequence has ended.
        if (IsBarVisible && _barSequence is not { IsActive: true })
            _progressBar.Tick(deltaTime);
    }

    protected override void InitializeInternal()
    {
        // Puts the bar in its tucked, transparent state without animation, and stops any slide
        // that would overwrite it.
        _barSequence?.Kill();
        _progressBar.SetData(null);
        _progressBar.IsVisible = false;
        _progressBar.Node.Group().Alpha = 0;
        _progressBar.Node.Rect().AnchoredPosition = new Vector2(0, TuckedY);
    }

    private void Slide(bool isOut)
    {
        _barSequence?.Kill();
        var group = _progressBar.Node.Group();
        // Inserting at 0 starts the move along with the fade. Killing the old sequence first lets
        // a quick reversal begin from wherever the bar is, between 15 and 69.
        _barSequence = (isOut ? group.FadeIn(SlideDuration) : group.FadeOut(SlideDuration)).Insert(
            0,
            _progressBar.Node.Rect().TweenAnchoredPosition(new Vector2(0, isOut ? OutY : TuckedY), SlideDuration)
        );
    }
}
