/*
 * Animates a tab between two looks. Selecting and unselecting both go through ChangeTo, which
 * builds one sequence for the label's colour, the tab's height and the text's offset, and adds the
 * background and lower part where they exist. Label has to be set before either runs, as
 * Pieces.Tab does for the tabs it builds.
 */
using Billable.Engine;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit.Tabs;

/// <summary>A tab like a folder's: selected, it grows, changes colour and joins the page below it.</summary>
public class FolderTabButton : ZodTabButton
{
    private const float Duration = UIAnimations.StandardDuration;

    public Label Label { get; set; } = null!;

    /// <summary>Shown only while selected.</summary>
    public Graphic? LowerPart { get; set; }

    public Look SelectedLook { get; set; }

    public Look UnselectedLook { get; set; }

    public string LabelText => Label.Text;

    public void SetLabel(string key, string sheet)
    {
        // A label made without a key carries no TextLocalize, so the first call adds one and later
        // calls reuse it.
        var localize = Label.Node.Get<TextLocalize>() ?? Label.Node.Add(new TextLocalize());
        localize.Key = key;
        localize.Sheet = sheet;
        localize.Localize();
    }

    public virtual void Refresh() { }

    protected override Sequence SelectInternal() => ChangeTo(SelectedLook, lowerPartAlpha: 1f);

    protected override Sequence UnselectInternal() => ChangeTo(UnselectedLook, lowerPartAlpha: 0f);

    private Sequence ChangeTo(Look look, float lowerPartAlpha)
    {
        var rect = Node.Rect();
        var text = Label.Node.Rect();
        // The height setter reads SizeDelta again at each step and replaces only Y, so a width
        // changed midway is kept; the text's X is instead taken once, when the sequence is built.
        var sequence = Node.Sequence()
            .Append(Label.TweenColor(look.LabelColor, Duration))
            .Join(
                Node.Tween(
                    () => rect.SizeDelta.Y,
                    look.Height,
                    Duration,
                    height => rect.SizeDelta = rect.SizeDelta with { Y = height }
                )
            )
            .Join(text.TweenAnchoredPosition(text.AnchoredPosition with { Y = look.TextOffset }, Duration));
        if (Background is not null)
            sequence.Join(Background.TweenColor(look.BackColor, Duration));
        return LowerPart is null ? sequence : sequence.Join(LowerPart.TweenAlpha(lowerPartAlpha, Duration));
    }

    /// <summary>How the tab looks in one of its two states.</summary>
    public readonly record struct Look(Rgba LabelColor, Rgba BackColor, float Height, float TextOffset);
}
