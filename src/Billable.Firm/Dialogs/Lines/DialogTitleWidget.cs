/*
 * Keeps the name label in step with the line by fading, tinting and sliding it in one sequence.
 * Show sets the text at once and then animates alpha, colour and side together, while Hide fades
 * out and leaves text and side as they are. Both go through ResetSequence, which kills the
 * sequence before it, so that two of them do not fight over the alpha.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Colours;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Dialogs.Lines;

/// <summary>The speaker's name on the top edge of the message box. It slides over to the speaker's side.</summary>
public sealed class DialogTitleWidget(Label label) : UiComponent
{
    private const string ColorPrefix = "dialog_title_";
    private const float MoveSeconds = 0.25f;
    private const float FadeSeconds = 0.2f;
    private const float Inset = 20;

    [Inject]
    private readonly IColorLibrary _colorLibrary = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Sequence? _showSequence;

    public static DialogTitleWidget Build()
    {
        var label = Heading().OnDark().MaxLines(1);
        return Pill(Theme.Navy, label).Named("DialogTitle").Pinned(Anchor.TopLeft, Inset).As(new DialogTitleWidget(label));
    }

    public void HideInstantly()
    {
        // A fade still running would raise the alpha again after it is set to zero.
        _showSequence?.Kill();
        Node.Group().Alpha = 0;
    }

    public void Show(DialogTitleData title)
    {
        label.Text = title.Title(_texts);
        var side = title.Alignment switch
        {
            DialogTitleData.eAlignment.Left => 0,
            DialogTitleData.eAlignment.Right => 1,
            _ => 0.5f,
        };
        // The slide starts from the present pivot, so a name shown in mid-slide carries on from
        // where it is.
        ResetSequence()
            .Append(Node.Group().TweenAlpha(1, MoveSeconds))
            .Join(label.TweenColor(_colorLibrary.GetAssociatedColor(ColorPrefix + title.ColorCode), FadeSeconds))
            .Join(Node.Tween(() => Rect.Pivot.X, side, MoveSeconds, HangAt));
    }

    public void Hide() => ResetSequence().Append(Node.Group().TweenAlpha(0, FadeSeconds));

    /// <summary>
    /// Anchors and pivot share the side, which keeps the inset on the inner side of either edge:
    /// side 0 gives an x of 20, 0.5 gives 0 and 1 gives -20.
    /// </summary>
    private void HangAt(float side)
    {
        Rect.AnchorMax = new Vector2(side, 1);
        Rect.AnchorMin = Rect.AnchorMax;
        Rect.Pivot = new Vector2(side, 0.5f);
        Rect.AnchoredPosition = new Vector2(float.Lerp(Inset, -Inset, side), 0);
    }

    private Sequence ResetSequence()
    {
        _showSequence?.Kill();
        _showSequence = Node.Sequence().SetRealTime();
        return _showSequence;
    }
}
