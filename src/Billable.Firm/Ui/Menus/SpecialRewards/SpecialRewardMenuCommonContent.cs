/*
 * Presents the reward as three pieces: the medal, the title lines and the description card.
 * SetPrizeDataInternal fills them from the prize, and then they either bounce in through
 * ShowInternal or stand at full size through ShowInstantly. Both ways work by scaling the same
 * _pieces array.
 */
using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>The skill's picture, name and description, which bounce in one after another.</summary>
public sealed class SpecialRewardMenuCommonContent : SpecialRewardMenuContent
{
    private const float PopSeconds = 0.35f;

    private readonly Image _icon = Icon();
    private readonly Label _title = Title().Centered().Tinted(Theme.Gold);
    private readonly Label _subtitle = Subtitle().Centered();
    private readonly Label _description = Body().Centered();
    private readonly Explosion _burst = Explosion.Build("icon_star", Theme.Gold);
    /// <summary>
    /// Its order is both the layout from top to bottom and the order of appearance.
    /// </summary>
    private CanvasGroup[] _pieces = [];

    public static SpecialRewardMenuCommonContent Build()
    {
        var content = new SpecialRewardMenuCommonContent();
        var medal = Plate(
                Theme.Paper,
                Shapes.Round with
                {
                    Border = Space.Tight,
                    BorderColor = Theme.Gold,
                    Shadow = Space.Normal,
                }
            )
            .Sized(IconSize.Hero)
            .With(content._icon.Filling(IconSize.Small), content._burst);
        // Grouped gives each piece the canvas group that the bounce works on.
        content._pieces =
        [
            Showcase(medal).Padded(IconSize.Normal).Grouped(),
            Lines(content._title, content._subtitle).Grouped(),
            Card(content._description).Grouped(),
        ];
        return Column([.. content._pieces]).As(content);
    }

    public override void ShowInstantly()
    {
        base.ShowInstantly();
        // Restores full size, since ShowInternal may have left pieces at zero.
        ScalePieces(Vector3.One);
    }

    protected override void SetPrizeDataInternal()
    {
        _title.Text = Rewards.GetRewardTitle(Prize);
        _subtitle.Text = Rewards.GetRewardSubtitle(Prize);
        _icon.Sprite = Rewards.GetRewardIcon(Prize);
        _description.Text = Rewards.GetRewardDescription(Prize);
    }

    protected override Sequence ShowInternal()
    {
        // Pieces wait at zero scale, or the later ones would be visible before their turn.
        ScalePieces(Vector3.Zero);
        // A callback takes no time in the sequence, so the burst starts together with the medal's
        // bounce.
        var sequence = Node.Sequence().AppendCallback(() => _burst.Play(Vector2.Zero));
        foreach (var piece in _pieces)
            sequence.Append(piece.BouncyScaleIn(Bounciness, PopSeconds));
        return sequence;
    }

    private void ScalePieces(Vector3 scale)
    {
        foreach (var piece in _pieces)
            piece.Transform.LocalScale = scale;
    }
}
