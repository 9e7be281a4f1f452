/*
 * Drives one counter: an icon, a number and optionally a capacity gauge and a plus button.
 * RefreshText writes a value at once, while DOValue counts towards one from the number last shown;
 * both finish a running count first, so only one writer touches the label. Flying resources report
 * their arrivals through the effect target methods, which light the counter, bump its icon and
 * play the ticker.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>One counter of the top bar.</summary>
public sealed class HeaderTabWidget : BaseWidget, IResourceEffectTarget
{
    private const string ObtainingResources = "ObtainingResources";

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    private Label _label = null!;
    private Slider? _capacitySlider;
    private ShopButton? _extraButton;
    private Animator _animator = null!;
    /// <summary>
    /// The number behind the label, kept apart from its formatted text so that the next count knows
    /// where to start.
    /// </summary>
    private double _value;
    private Tween? _tween;

    public Image Icon { get; private set; } = null!;

    public string Text => _label.Text;

    /// <summary>
    /// Tells whether the node is active, not whether the counter has slid in: the animator flag of
    /// the same name changes only transparency, clicks and position.
    /// </summary>
    public bool IsVisible => Node.Active;

    public Vector2 EffectTargetPosition => Icon.Rect.ScreenBox.Center;

    public static HeaderTabWidget Build(
        string name,
        Sprite? icon,
        float width,
        eFocusTarget? shop = null,
        Slider? capacity = null
    )
    {
        var tab = new HeaderTabWidget
        {
            Icon = Icon(icon),
            _label = Number(),
            _capacitySlider = capacity,
        };
        tab._extraButton = shop is { } target ? HeaderPieces.PlusButton($"Header_{name}", target) : null;
        var counter = HeaderPieces.Counter(name, tab.Icon, tab._label, capacity, tab._extraButton).Width(width);
        var highlight = Rgba.Lerp(Theme.Smoke, Theme.Confirm, 0.6f);
        tab._animator = counter.As(
            new Animator(
                HeaderPieces
                    .Sliding(counter)
                    .Follow(ObtainingResources, 0.15f, amount => counter.Color = Rgba.Lerp(Theme.Smoke, highlight, amount))
            )
        );
        return counter.As(tab);
    }

    public void RefreshVisibility(bool visible) => Node.Active = visible;

    /// <summary>The plus that leads to the shop, on a counter that has one.</summary>
    public void ShowPlus(bool visible) => _extraButton?.Node.Active = visible;

    public void RefreshText(string text)
    {
        // A count still running would overwrite the new text on its next step, so it is ended
        // before the text is written.
        _tween?.Complete();
        _label.Text = text;
        // Text that is no plain number, such as "3/5" or an amount with a unit, counts as 0, and a
        // later DOValue then starts from 0.
        _value = double.TryParse(text, NumberStyles.Number, CultureInfo.CurrentCulture, out var value) ? value : 0;
    }

    /// <summary>Counts from the number shown.</summary>
    public Tween DOValue(double target, float duration)
    {
        // The running count is ended before _value is read, so that the new one starts from where
        // the old one was heading.
        _tween?.Complete();
        var from = _value;
        _tween = Node.Tween(0f, 1f, duration, Count);
        return _tween;

        void Count(float progress)
        {
            // From 100 to 300, a progress of 0.25 gives 150. Storing it on each step keeps _value
            // equal to what is shown.
            _value = double.Lerp(from, target, progress);
            _label.Text = _value.ToDotSeparated();
        }
    }

    /// <summary>
    /// Only for a counter built with a capacity slider. 750 of 1000 fills it to 0.75; from 1 on, a
    /// full store, the colour turns to the alert.
    /// </summary>
    public void RefreshCapacityGraphic()
    {
        var money = _currencies.MoneyController;
        _capacitySlider!.Value = (float)(money.GetAmount() / money.CapacityService.CurrencyCapacity);
        _capacitySlider.Fill!.Color = _capacitySlider.Value >= 1 ? Theme.Alert : Theme.Confirm;
    }

    public void OnResourceElementReaches(double amount, int index, int totalCount) => Receive(moreToCome: true);

    public void OnAllResourceElementsReaches(int totalCount) => Receive(moreToCome: false);

    public void PlayTickerSound() => _sounds.PlaySound("count_tokens");

    protected override void InitializeInternal() => _extraButton?.Initialize();

    protected override void DisposeInternal()
    {
        Node.KillTweens();
        // Disposing in the middle of an effect would otherwise leave the flag set and the counter
        // lit.
        _animator.SetBool(ObtainingResources, false);
    }

    private void Receive(bool moreToCome)
    {
        const float QuietAfter = 0.3f;
        _animator.SetBool(ObtainingResources, moreToCome);
        PlayTickerSound();
        Icon.Bump();

        // The icon of the last index may be overtaken, and would then leave the counter lit.
        Icon.Node.Sequence().AppendInterval(QuietAfter).OnComplete(() => _animator.SetBool(ObtainingResources, false));
    }
}
