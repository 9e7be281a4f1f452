/*
 * Shows a step from one number to the next, with an arrow between. SetData writes both numbers and
 * pops the pill in, while Show and Hide replay or reverse the pop through one shared scale tween.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>A level or a number of charges, before and after a reward.</summary>
public sealed class RewardNumberWidget : Component
{
    private const float PopSeconds = 0.3f;

    private readonly Label _previous = Title().Tinted(Theme.Mist);
    private readonly Label _next = Display().Tinted(Theme.Gold);

    public static RewardNumberWidget Build()
    {
        var widget = new RewardNumberWidget();
        return Pill(Theme.Ink, widget._previous, Icon("glyph_next", IconSize.Tiny), widget._next)
            .Gap(Space.Normal)
            .Padded(new Insets(Space.Loose, 0))
            .As(widget);
    }

    /// <summary>A first level has no number before it, and shows nothing.</summary>
    public void SetData(int currentValue)
    {
        // A value of 5 shows 4 and 5; a value of 1 or less switches the node off and leaves the
        // texts alone.
        Node.Active = currentValue > 1;
        if (!Node.Active)
            return;

        _previous.Text = (currentValue - 1).ToDotSeparated();
        _next.Text = currentValue.ToDotSeparated();
        Show();
    }

    public void Show()
    {
        Node.Active = true;
        ScaleTo(1);
    }

    public void Hide() => ScaleTo(0).OnComplete(() => Node.Active = false);

    public void HideInstantly()
    {
        // A running pop would scale the pill up again. The node's active state is left as it is,
        // and Show can grow it from zero.
        Node.KillTweens();
        Transform.LocalScale = Vector3.Zero;
    }

    private ValueTween ScaleTo(float scale)
    {
        // Stops the tween before, so a Hide cut short by Show cannot finish and switch the node
        // off.
        Node.KillTweens();
        return Node.TweenScale(scale, PopSeconds).SetEase(Ease.InCirc);
    }
}
