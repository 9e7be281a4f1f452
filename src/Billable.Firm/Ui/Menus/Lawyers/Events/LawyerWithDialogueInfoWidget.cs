/*
 * Adds a speech bubble above a lawyer's card and plays spoken lines in it. A SelectRandom method
 * picks a line, and Talk or Reply turns it into a routine: dots show during a pause, then the text
 * replaces them and is uncovered at a steady pace with a typing sound. Both go through Say and
 * differ only in the length of the pause and in whether the face changes. The caller has to run
 * the returned routine, since nothing happens until it is enumerated.
 */
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Globals;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Sound;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events;

/// <summary>A lawyer's card under a speech bubble, in which their lines appear letter by letter.</summary>
public class LawyerWithDialogueInfoWidget : LawyerDetailInfoWidget
{
    private const float TalkPause = 0.2f;
    private const float ReplyPause = 1.5f;
    private const float BubbleHeight = 204;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private CanvasGroup _bubble = null!;
    private Label _dialogue = null!;
    private ThinkingDots _thinking = null!;
    private AudioSource _textSound = null!;
    private Sequence? _sequence;

    /// <summary>
    /// Takes the card as an argument so that subclasses can share this layout. It also fills the
    /// bubble fields, so a card that skips Build has none of them for Show, Think or Talk.
    /// </summary>
    public static T Build<T>(T card)
        where T : LawyerWithDialogueInfoWidget
    {
        var bubble = Bubble(card._dialogue = Body(), card._thinking = ThinkingDots.Build());
        bubble.Justified(Align.Center).Padded(new Insets(Space.Wide, Space.Normal));
        bubble.Node.Element().MinHeight = BubbleHeight;
        bubble.Node.Element().MaxWidth = Widths.Column;
        // Picks the bubble's last child by position, so a change in the order of its children
        // would pin a different piece.
        bubble.Node.Children[^1].Rect().Pinned(Anchor.BottomLeft, IconSize.Large - Space.Normal, 1 - Space.Normal);
        card._bubble = bubble.Grouped();
        card._textSound = bubble.As(new AudioSource { Clip = ZodSounds.TYPING, Loop = true });
        return Column(bubble, card.Stacked(LawyerAttributesWidget.WidgetSize.Small)).Gap(Space.Wide).As(card);
    }

    /// <summary>Pops the bubble in. It keeps its room while it is hidden.</summary>
    public void Show() => _bubble.Reveal();

    public void Hide() => _bubble.Conceal();

    public string SelectRandomAskMoreSalaryDialog() => SelectRandomLine(SpeechLines.AskMoreSalary);

    public string SelectRandomCounterOfferDialog() => SelectRandomLine(SpeechLines.CounterOffer);

    public string SelectRandomAcceptOfferDialog() => SelectRandomLine(SpeechLines.AcceptOffer);

    public string SelectRandomDeclineOfferDialog() => SelectRandomLine(SpeechLines.DeclineOffer);

    public string SelectRandomAngryDialog() => SelectRandomLine(SpeechLines.Angry);

    public string SelectRandomAttributeObtainedDialog() => SelectRandomLine(SpeechLines.AttributeObtained);

    public string SelectRandomAttributeLostDialog() => SelectRandomLine(SpeechLines.AttributeLost);

    public void Think()
    {
        // Ends a reveal that is still running. Otherwise its tween would go on writing
        // MaxVisibleCharacters and uncover letters of the next line too early.
        _sequence?.Complete();
        SetThinkingVisuals(true);
    }

    public IEnumerable<Wait> Talk(string text) => Say(text, TalkPause, face: null);

    public IEnumerable<Wait> Reply(string text, Mood face) => Say(text, ReplyPause, face);

    private IEnumerable<Wait> Say(string text, float pause, Mood? face)
    {
        Think();
        // Set after Think, so that the finished older reveal cannot overwrite the count of zero
        // visible letters.
        SetDialogText(text);
        yield return Wait.Seconds(pause);

        if (face is not null)
            SetFace(face.Value);
        SetThinkingVisuals(false);
        yield return ShowText();
    }

    private string SelectRandomLine(SpeechLines lines)
    {
        // The upper bound is exclusive, hence the + 1: a count of 3 draws 1, 2 or 3, and KeyOf
        // puts 01, 02 or 03 into the key.
        var number = _dice.Range(1, _globals.GetInt(lines.CountGlobal) + 1);
        return _texts.Get(lines.KeyOf(number), SpeechLines.EVENTS_SHEET);
    }

    private void SetThinkingVisuals(bool isThinking)
    {
        _thinking.Node.Active = isThinking;
        _dialogue.Node.Active = !isThinking;
    }

    private void SetDialogText(string text)
    {
        _dialogue.Text = text;
        _dialogue.MaxVisibleCharacters = 0;
    }

    private Wait ShowText()
    {
        var letters = _dialogue.CharacterCount;
        // The speed is in letters per second and must be above zero: 60 letters at a speed of 30
        // take 2 seconds. The returned wait lasts as long as the tween, so the caller resumes when
        // the line is complete.
        var seconds = letters / _globals.GetFloat(VendrelGlobalsConstants.DOCTOR_DIALOGUE_REVEAL_SPEED);
        _sequence = Node.Sequence()
            .AppendCallback(_textSound.Play)
            .Append(Node.Tween(0, letters, seconds, shown => _dialogue.MaxVisibleCharacters = (int)shown).SetEase(Ease.Linear))
            .AppendCallback(_textSound.Stop);
        return Wait.Seconds(seconds);
    }
}
