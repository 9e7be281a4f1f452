using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>Lies over a prize's card: its lower edge, gold with the season's manager, and the flash of a claim.</summary>
public sealed class SeasonPassStepProgressWidget : Component
{
    private const float FlashRiseSeconds = 0.02f;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Panel _edge = Plate(Theme.Sand, Shapes.Round);
    private readonly Panel _glow = Plate(Theme.Gold.WithAlpha(0), Shapes.Card);

    public static SeasonPassStepProgressWidget Build()
    {
        var widget = new SeasonPassStepProgressWidget();
        var edge = widget._edge.Pinned(Anchor.Bottom).Rect;
        edge.Pin(Anchor.Bottom, new Vector2(-2 * Space.Loose, Space.Tight / 2));
        edge.AnchorMin = Anchor.BottomLeft;
        edge.AnchorMax = Anchor.BottomRight;
        return Layer(widget._edge, widget._glow.Filling()).Filling().As(widget);
    }

    public void ClaimSequence(float duration)
    {
        var half = (duration - FlashRiseSeconds) / 2;
        Node.KillTweens();
        Node.Sequence().Append(_glow.TweenAlpha(1, FlashRiseSeconds)).AppendInterval(half).Append(_glow.TweenAlpha(0, half));
    }

    public void RefreshProgressImagesTint() =>
        _edge.Color = _season.HasSeasonManager() ? Theme.Gold : Theme.Named("season_reached");
}
