/*
 * Shows a mood icon and animates the change from one mood to the next. SetData switches at once
 * and remembers the state in _shown; AnimateHappinessIcons compares the new state with it, shrinks
 * the old icon, swaps through SetData and grows the new one.
 */
using System.Numerics;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.People.Lawyers.eLawyerHappinessState;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>The happy or angry face on the corner of a portrait. A neutral lawyer has none.</summary>
public sealed class HappinessWidget : Component
{
    private const float SwapSeconds = 0.5f;

    private Image _icon = null!;
    private eLawyerHappinessState _shown;

    public static HappinessWidget Build()
    {
        var widget = new HappinessWidget { _icon = Icon(size: IconSize.Normal) };
        return Layer(widget._icon.Pinned(Anchor.TopRight, Space.Normal, Space.Tight)).Named("Happiness").As(widget);
    }

    public void SetData(eLawyerHappinessState state)
    {
        _shown = state;
        // A swap may still be running, and its tween would go on changing the scale that is reset
        // below.
        _icon.Node.KillTweens();
        _icon.Node.Active = state is HAPPY or ANGRY;
        _icon.Sprite = state == HAPPY ? "icon_happy" : "icon_angry";
        _icon.Transform.LocalScale = Vector3.One;
    }

    public IEnumerable<Wait> AnimateHappinessIcons(eLawyerHappinessState current)
    {
        var previous = _shown;
        if (previous != current)
            _icon.Node.TweenScale(0f, SwapSeconds / 2).SetEase(Ease.InBack);
        // From HAPPY to ANGRY the icon shrinks for 0.25 s, is swapped at 0.5 s and has grown by
        // about 1 s. From NEUTRAL there is no icon to shrink, hence no wait.
        if (previous != NEUTRAL)
            yield return Wait.Seconds(SwapSeconds);
        if (previous == current)
            yield break;
        SetData(current);
        _icon.Transform.LocalScale = Vector3.Zero;
        _icon.Node.TweenScale(1f, SwapSeconds).SetEase(Ease.OutBack);
    }
}
