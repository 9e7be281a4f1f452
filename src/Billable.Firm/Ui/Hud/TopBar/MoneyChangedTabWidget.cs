/*
 * Announces a payment with a coloured pill that slides in, waits and slides out again. Show fills
 * in the texts and builds one sequence on the node, whose steps all go through Draw, the place
 * where transparency and position are tied together. Show and Hide both kill the node's tweens
 * first, so a new notice replaces the old one instead of queueing behind it.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>Slides in for a moment to say what has just been paid, and for what.</summary>
public sealed class MoneyChangedTabWidget : BaseWidget
{
    private const float HiddenPosX = -120f;
    private const float SlideDuration = 0.6f;
    private const float TimeVisible = 2.5f;
    private const float HideDuration = 0.3f;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Panel _background = null!;
    private Label _amountLabel = null!;
    private Label _conceptLabel = null!;

    public static MoneyChangedTabWidget Build()
    {
        var tab = new MoneyChangedTabWidget();
        tab._background = Pill(Theme.Ink, Icon("icon_money", IconSize.Tiny), tab._conceptLabel = Tag(), tab._amountLabel = Tag());
        return tab._background.Named("MoneyChanged").As(tab);
    }

    public void SetData(double amount, string concept)
    {
        // The sign is added here, since a negative amount is never shortened to a unit.
        _amountLabel.Text = (amount < 0 ? "-" : "+") + Math.Abs(amount).ToShortUnitWithUnits(_texts);
        _amountLabel.Color = amount < 0 ? Theme.Alert : Theme.White;
        // Income gets the confirming background with white figures; a cost gets the dark
        // background with figures in the alert colour.
        _background.Color = amount < 0 ? Theme.Ink : Theme.Confirm;
        _conceptLabel.Text = concept;
    }

    public void Show(double amount, string concept)
    {
        // Nothing was paid, so a notice already on screen is left to run on.
        if (amount == 0)
            return;
        SetData(amount, concept);
        Node.KillTweens();
        // Sound, 0.6 s in, 2.5 s at rest and 0.6 s out: about 3.7 s in all.
        Node.Sequence()
            .AppendCallback(() => _sounds.PlaySound(ZodSounds.CASH_FLOW))
            .Append(Node.Tween(0f, 1f, SlideDuration, Draw))
            .AppendInterval(TimeVisible)
            .Append(Node.Tween(1f, 0f, SlideDuration, Draw));
    }

    /// <summary>
    /// Fades where it stands, without sliding. The next Show sets the position again through Draw.
    /// </summary>
    public void Hide()
    {
        Node.KillTweens();
        Node.Group().TweenAlpha(0f, HideDuration);
    }

    protected override void InitializeInternal() => Draw(0);

    protected override void DisposeInternal() => Node.KillTweens();

    /// <summary>
    /// Presence runs from 0, transparent and 120 units to the left, to 1, opaque and in place; at
    /// 0.5 the pill is half transparent at -60.
    /// </summary>
    private void Draw(float presence)
    {
        Node.Group().Alpha = presence;
        _background.Rect.AnchoredPosition = _background.Rect.AnchoredPosition with { X = (1 - presence) * HiddenPosX };
    }
}
