/*
 * Fades a title out, swaps its text while it is invisible and fades it back in, 0.52 seconds in
 * all.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Stack;

/// <summary>A menu's title that changes with a fade.</summary>
public sealed class ZodMenuHeader : BaseWidget
{
    public const float AnimationDuration = 0.26f;

    private Sequence? _sequence;

    public Label Title { get; set; } = null!;

    public void AnimateHeaderTitle(string title)
    {
        // Ends a change that is still running, so that two sequences do not drive the label's
        // alpha at once.
        _sequence?.Complete();
        _sequence = Node.Sequence()
            .Append(Title.TweenAlpha(0f, AnimationDuration))
            .AppendCallback(() => Title.Text = title)
            .Append(Title.TweenAlpha(1f, AnimationDuration));
    }
}
