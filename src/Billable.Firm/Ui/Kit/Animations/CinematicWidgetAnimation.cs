using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Kit.Animations;

/// <summary>Shows and hides a widget through its animator. Unlike a menu, the widget stays active once it has hidden.</summary>
public sealed class CinematicWidgetAnimation : CinematicMenuAnimation
{
    public override Sequence Hide() => PlayActive(HIDE_STATE_NAME);
}
