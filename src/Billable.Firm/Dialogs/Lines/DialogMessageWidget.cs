/*
 * Turns a line's data into timed text. Build puts together the box with its text, arrow, title and
 * typing sound; ShowLine then clears the last line, resolves the new text and starts one sequence
 * that plays the sound, types the letters and fades in the arrow. IsPlayingLine is the state the
 * steps share: ShowLine sets it, StopTyping clears it, and Continue reads it to choose between
 * completing the line and dismissing it. The colour fade runs beside that sequence as a tween of
 * its own, so ClearLine has to kill both.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Sound;
using Billable.Framework.Ui.Colours;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Dialogs.Lines;

/// <summary>The message box. It types a line letter by letter, then nudges the player on with an arrow.</summary>
public sealed partial class DialogMessageWidget : UiComponent
{
    public const float Height = 300;

    private const string ColorPrefix = "dialog_message_";
    private const float FadeSeconds = 0.2f;
    private const float NudgeSeconds = 0.4f;

    private readonly AudioSource _lettersSound = new() { Clip = ZodSounds.TYPING, Loop = true };
    private readonly Label _messageLabel = Body().Named("DialogMessage").Do(label => label.FontSize = 44);
    private readonly Image _arrow = Icon("glyph_next", IconSize.Tiny).Tinted(Theme.Confirm).Named("DialogArrow");

    [Inject]
    private readonly IColorLibrary _colorLibrary = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Sequence? _lineSequence;
    private Tween? _colorTween;

    public DialogTitleWidget Title { get; } = DialogTitleWidget.Build();

    /// <summary>The text and its arrow, which fade out and in between lines.</summary>
    public CanvasGroup LineArea { get; private set; } = null!;

    public bool IsPlayingLine { get; private set; }

    public static DialogMessageWidget Build()
    {
        var widget = new DialogMessageWidget();
        widget.LineArea = Layer(
                widget._messageLabel.Filling(new Insets(Space.Loose + Space.Tight, Space.Wide)),
                widget._arrow.Pinned(Anchor.BottomRight, -Space.Normal, Space.Normal)
            )
            .Named("DialogLine")
            .Grouped();
        var box = Plate(Theme.Paper, Shapes.Window with { Border = 6, BorderColor = Theme.Navy }).Named("DialogBox");
        box.Rect.Pin(Anchor.Bottom, new Vector2(Widths.Column - Space.Loose, Height));
        box.With(widget.LineArea, widget.Title).As(widget._lettersSound);
        return box.As(widget);
    }

    /// <summary>The letters that take time to type.</summary>
    public static string CleanText(string text) => Tags.Replace(text, "");

    public void ClearLine()
    {
        _lineSequence?.Kill();
        _colorTween?.Kill();
        // A sequence killed in mid-line never reaches its own StopTyping step, and the looping
        // sound would play on.
        StopTyping();
        _messageLabel.Text = "";
        _arrow.Alpha = 0;
    }

    public Sequence ShowLine(DialogMessageData message, DialogTitleData? title)
    {
        if (title is { TitleKey.Length: > 0 })
            Title.Show(title);
        else
            Title.Hide();

        // Runs a line still being typed to its end before ClearLine kills it; null means that
        // nothing is dismissed.
        Continue(null);
        ClearLine();
        var text = message.Message(_texts);
        _messageLabel.Text = text;
        _messageLabel.MaxVisibleCharacters = 0;
        IsPlayingLine = true;
        _colorTween = _messageLabel
            .TweenColor(_colorLibrary.GetAssociatedColor(ColorPrefix + message.ColorCode), FadeSeconds)
            .SetRealTime();
        // The count runs over the tags as well, but the time is reckoned from the clean letters: a
        // bold "Hello" counts to 12 with its tags, in 5 / 45 or about 0.11 seconds at normal
        // speed.
        var typing = Node.Tween(
            0,
            text.Length,
            CleanText(text).Length / message.TextSpeed,
            count => _messageLabel.MaxVisibleCharacters = (int)count
        );
        _lineSequence = Node.Sequence()
            .SetRealTime()
            .AppendCallback(_lettersSound.Play)
            .Append(typing.SetEase(Ease.Linear))
            .AppendCallback(StopTyping)
            .Append(_arrow.TweenAlpha(1, FadeSeconds));
        return _lineSequence;
    }

    /// <summary>Completes a line that is still being typed, or else dismisses it.</summary>
    public void Continue(Action? onLineDismissed)
    {
        // StopTyping comes before the arrow's fade in the sequence, so a tap during that fade
        // already dismisses the line.
        if (IsPlayingLine && _lineSequence is { IsActive: true })
            _lineSequence.Complete();
        else
            onLineDismissed?.Invoke();
    }

    protected override void OnCreated() =>
        _arrow.Node.TweenLocalPosition(new Vector3(-Space.Tight, 0, 0), NudgeSeconds).SetLoops().SetYoyo().SetRealTime();

    /// <summary>
    /// Just bold, italic and hex colour tags, with their names in lower case, are stripped; other
    /// markup counts as letters and lengthens the typing.
    /// </summary>
    [GeneratedRegex(@"</?[bi]>|<color=#[0-9a-fA-F]*>|</color>")]
    private static partial Regex Tags { get; }

    private void StopTyping()
    {
        IsPlayingLine = false;
        _lettersSound.Stop();
    }
}
