using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Stack;

/// <summary>
/// The base of every menu of the firm: its sounds and animation, what it wants of the top bar, and how the HUD
/// makes way.
/// </summary>
public abstract class ZodMenu : Menu
{
    public const string APPEAR_SOUND = "popup_appear";
    public const string DISAPPEAR_SOUND = "popup_disappear";

    private Node? _animationId;
    private Sequence? _sequence;

    /// <summary>Does what the back key does.</summary>
    public ButtonBase? CloseButtonAlt { get; set; }

    public override string? CloseButtonName => CloseButtonAlt?.Node.Name ?? base.CloseButtonName;

    /// <summary>Whether a click beside the menu does what its close button does. Clear it where closing loses something.</summary>
    public bool ClosesOnOutsideClick { get; set; } = true;

    /// <summary>Whether the menu stands at the right of a wide window, with the world's picture moved over for it.</summary>
    public bool DocksWhenWide { get; set; }

    /// <summary>Without one the menu fades.</summary>
    public MenuAnimation? MenuAnimation { get; set; }

    public bool ShowHeader { get; set; }

    /// <summary>What the top bar shows over this menu, if <see cref="ShowHeader"/> is set.</summary>
    public HeaderCounters Counters { get; set; } = HeaderCounters.All;

    /// <summary>For a menu that covers the world completely.</summary>
    public bool HideCamera { get; set; }

    /// <summary>The owner for tweens that must not outlast the menu: they are completed once it has hidden.</summary>
    public Node AnimationId => _animationId ??= Node.AddChild("Animations");

    public float ShowAnimationLength => MenuAnimation?.ShowAnimationLength ?? 0f;

    [Inject]
    protected ZodUISystem UISystem { get; } = null!;

    [Inject]
    protected ISoundService SoundService { get; } = null!;

    [Inject]
    protected Localizer Texts { get; } = null!;

    protected virtual bool ShouldShowMainMenuOnHide => true;

    protected virtual bool ShouldHideMainMenuOnShow => true;

    protected virtual bool PlaySound => true;

    /// <summary>
    /// Shows the firm as it is now. This may come at any time while the menu is open, so it leaves alone whatever the player
    /// is doing there: how far they have scrolled, what they have chosen, what they hold down.
    /// </summary>
    public virtual void Refresh() { }

    /// <summary>Called on the menu in front whenever a currency has been gained or spent.</summary>
    public virtual void OnCurrencyRefresh() { }

    protected override void InitializeInternal()
    {
        MenuAnimation?.Initialize();
        if (CloseButtonAlt is not null)
            Wire(CloseButtonAlt, OnAndroidBackButtonClicked);
    }

    protected override void DisposeInternal() => MenuAnimation?.Dispose();

    protected override void PreShow() => LiftTopBar();

    // Much may have changed while the menu was on its way in, or behind another one.
    protected override void GainFocusInternal()
    {
        LiftTopBar();
        Refresh();
    }

    protected override void PostHide() => _animationId?.KillTweens(complete: true);

    protected override Sequence ShowInternal()
    {
        var sequence = BeginTransition(APPEAR_SOUND);
        CanvasGroup.Alpha = 1f;
        if (ShouldHideMainMenuOnShow && UISystem is { MenusStack.Count: 1, Hud: { IsVisible: true } hud } && hud != this)
            sequence.Append(hud.Hide());
        return sequence.Append(MenuAnimation?.Show() ?? CanvasGroup.FadeIn(UIAnimations.StandardDuration));
    }

    protected override Sequence HideInternal()
    {
        var sequence = BeginTransition(DISAPPEAR_SOUND)
            .Append(MenuAnimation?.Hide() ?? CanvasGroup.FadeOut(UIAnimations.StandardDuration));
        if (ShouldShowMainMenuOnHide && UISystem is { MenusStack.Count: 0, Hud: { IsVisible: false } hud })
            sequence.Append(hud.Show().OnComplete(hud.GainFocus));
        return sequence;
    }

    private Sequence BeginTransition(string sound)
    {
        if (PlaySound)
            SoundService.PlaySound(sound);
        _sequence?.Complete();
        _sequence = Node.Sequence();
        return _sequence;
    }

    private void LiftTopBar()
    {
        if (ShowHeader)
            UISystem.TopBar?.ChangeSortingOrder(SortingOrder + 1);
    }
}
