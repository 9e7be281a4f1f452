/*
 * Supplies the background layers of a prize card: a rim whose colour depends on the season's
 * manager, and a gold glow above it that starts transparent. The owning card calls
 * RefreshProgressImagesTint on each update and ClaimSequence when a claim is to be celebrated.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>Lies behind what a prize's card says: its rim, gold with the season's manager, and the flash of a claim.</summary>
public sealed class SeasonPassStepProgressWidget : Component
{
    private const float FlashRiseSeconds = 0.02f;

    private static readonly PanelShape RimShape = Shapes.Card with { Border = 6 };

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Panel _rim = Plate(Theme.White, RimShape);
    private readonly Panel _glow = Plate(Theme.Gold.WithAlpha(0), Shapes.Card);

    public static SeasonPassStepProgressWidget Build()
    {
        var widget = new SeasonPassStepProgressWidget();
        return Layer(widget._rim.Filling(), widget._glow.Filling()).Filling().As(widget);
    }

    public void ClaimSequence(float duration)
    {
        // What is left after the rise is split between holding and fading: 0.6 seconds gives 0.02
        // up, 0.29 held and 0.29 down. A duration under 0.02 would make this negative.
        var half = (duration - FlashRiseSeconds) / 2;
        // Stops a flash that is still running, or two sequences would drive the same alpha.
        Node.KillTweens();
        Node.Sequence().Append(_glow.TweenAlpha(1, FlashRiseSeconds)).AppendInterval(half).Append(_glow.TweenAlpha(0, half));
    }

    public void RefreshProgressImagesTint() =>
        _rim.Shape = RimShape with { BorderColor = _season.HasSeasonManager() ? Theme.Gold : Theme.Named("season_reached") };
}
