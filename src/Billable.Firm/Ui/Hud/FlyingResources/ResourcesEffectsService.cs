/*
 * Flies reward icons from a starting point to the counters of the top bar, with bursts and sounds,
 * on a canvas layer of its own. The UI-element and world-position entry points turn their source
 * into a canvas point and hand over to AddCurrencyAnimatedFromUiPoint, which plays the explosion
 * and starts the flight of the matching ResourceObtainedEffect. Its local Land runs as icons
 * arrive: it credits money share by share, while gems and tokens, already in their total, only get
 * a counter that runs up to it. Experience and reputation use the simpler Trail, one icon that
 * credits nothing. Build makes the layer, and Initialize and Dispose pass on to the effects.
 */
using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Hud.TopBar;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.FlyingResources;

/// <summary>Shows rewards flying to the top bar. Canvas points count from the middle of the screen.</summary>
public interface IResourcesEffectsService
{
    void Initialize();

    void Dispose();

    /// <summary>Money is credited here, share by share as it lands. Gems and tokens must have been credited already.</summary>
    void AddCurrencyAnimatedFromUiPoint(eResourceType type, double amount, Vector2 startPoint, string itemType);

    /// <inheritdoc cref="AddCurrencyAnimatedFromUiPoint"/>
    void AddCurrencyAnimatedFromUiElement(eResourceType currencyType, double amount, UiRect uiElement, string itemType);

    /// <inheritdoc cref="AddCurrencyAnimatedFromUiPoint"/>
    void AddCurrencyAnimatedFromWorldPosition(eResourceType type, double amount, Vector3 worldPoint, string itemType);

    void ShowCurrencyExplosion(eResourceType currencyType);

    /// <summary>
    /// False, with a warning in the log, for a type that has an explosion but no flight, such as
    /// SEASON_POINTS.
    /// </summary>
    bool IsResourceEffectActive(eResourceType resourceType);

    /// <summary>
    /// Visual only: the caller grants the experience itself. The icon sets off from a canvas point,
    /// so convert a UI element with CanvasPointOf first.
    /// </summary>
    Sequence AddMembershipExpAnimated(Vector2 startPosition);

    Sequence AddPrestigeExpAnimated(Vector2 startPosition);

    Sequence AddReputationFromUIPoint(Vector2 startPosition);

    Vector2 CanvasPointOf(UiRect element);

    /// <summary>The shares that have yet to land.</summary>
    double MoneyInFlight { get; }
}

/// <inheritdoc cref="IResourcesEffectsService"/>
public sealed class ResourcesEffectsService : UiComponent, IResourcesEffectsService
{
    /// <summary>
    /// Higher than the 90 of the HUD canvas and the 900 of HoverName, so that the icons pass over
    /// both.
    /// </summary>
    private const int SortingOrder = 1000;
    /// <summary>
    /// Seconds that a gem or token counter runs for each icon in the flight: 10 icons give 1.2
    /// seconds.
    /// </summary>
    private const float CountUpPerIcon = 0.12f;
    private const float TrailDuration = 1f;
    private const string EndSound = "ui_count_resource";

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    // Money is measured in vaults, the others in pieces.
    private readonly OrderedDictionary<eResourceType, ResourceObtainedEffect> _effects = new()
    {
        [eResourceType.GEMS] = Make(
            "Gems",
            new ResourceObtainedEffect("icon_gems", new(0, 3), new(5, 6), new(25, 10), new(200, 16))
        ),
        [eResourceType.MONEY] = Make(
            "Money",
            new ResourceObtainedEffect("icon_money", new(0, 5), new(0.05, 8), new(0.25, 12), new(0.6, 18))
        ),
        [eResourceType.TOKENS] = Make("Tokens", new ResourceObtainedEffect("icon_tokens", new(0, 3), new(5, 6), new(25, 10))),
    };

    private readonly OrderedDictionary<eResourceType, Explosion> _explosions = new()
    {
        [eResourceType.GEMS] = Explosion.Build("icon_gems", Theme.Info),
        [eResourceType.MONEY] = Explosion.Build("icon_money", Theme.Gold),
        [eResourceType.TOKENS] = Explosion.Build("icon_tokens", Theme.Premium),
        [eResourceType.SEASON_POINTS] = Explosion.Build("icon_star", Theme.Gold),
    };

    /// <summary>
    /// Summed afresh from the spawned money elements at each read, so it is 0 when none are in the
    /// air. Add it to the balance to get what the player will hold after landing.
    /// </summary>
    public double MoneyInFlight => _effects[eResourceType.MONEY].SpawnedElements.Sum(static element => element.Amount);

    private ZodHeader Header => _ui.Header;

    /// <summary>A layer over every menu, to be placed under the interface's root.</summary>
    public static ResourcesEffectsService Build()
    {
        var service = Layer().Named("FlyingResources").As(new ResourcesEffectsService());
        service.Node.Add(new Canvas { SortingOrder = SortingOrder });
        foreach (var effect in service._effects.Values)
            effect.Node.Rect();
        return service.With([.. service._explosions.Values, .. service._effects.Values]);
    }

    public void Initialize()
    {
        foreach (var effect in _effects.Values)
            effect.Initialize();
    }

    public void Dispose()
    {
        foreach (var effect in _effects.Values)
            effect.Dispose();
    }

    /// <summary>
    /// A type without an entry in _effects returns at once: no explosion, no flight and no credit.
    /// That leaves the last arm of the switch to MONEY alone, whose held value of 0 is not used.
    /// </summary>
    public void AddCurrencyAnimatedFromUiPoint(eResourceType type, double amount, Vector2 startPoint, string itemType)
    {
        if (!_effects.TryGetValue(type, out var effect))
            return;
        var (tab, held) = type switch
        {
            eResourceType.GEMS => (Header.GemsWidget, _currencies.GemsController.GetPremiumAmount()),
            eResourceType.TOKENS => (Header.TokensWidget, _currencies.LawyerTokenController.GetPremiumAmount()),
            _ => (Header.MoneyWidget, 0),
        };
        var isMoney = type == eResourceType.MONEY;
        // Money is counted as a fraction of the vault's capacity, so 30 with a capacity of 100
        // asks for the icons of 0.3. The same sum therefore gives fewer or more icons as the
        // capacity changes, to match the thresholds in _effects.
        var count = effect.CalculateElementsCount(
            isMoney ? amount / _currencies.MoneyController.CapacityService.CurrencyCapacity : amount
        );

        // The server's reply may have put the new total on the counter already.
        if (!isMoney && !effect.Active)
            tab.RefreshText(Math.Max(held - amount, 0).ToDotSeparated());
        ShowCurrencyExplosionOnPoint(type, startPoint);
        effect
            .ShowSequence(amount, count, itemType, startPoint, ToCanvas(tab.EffectTargetPosition), Land)
            .OnComplete(Header.RefreshAllCurrencies);

        // Called for each element that lands. It captures count and held from the start of the
        // flight, so gems or tokens gained meanwhile appear only with the refresh on completion.
        void Land(ResourceObtainedElement element)
        {
            // Indexes run from 0 to count - 1. With a single icon, index 0 is also the last, so it
            // both ends the flight here and starts the count-up below.
            if (element.Index == count - 1)
                tab.OnAllResourceElementsReaches(count);
            else
                tab.OnResourceElementReaches(element.Amount, element.Index, count);
            if (isMoney)
                Credit(element);
            else if (element.Index == 0)
                tab.DOValue(held, count * CountUpPerIcon);
        }
    }

    public void AddCurrencyAnimatedFromUiElement(eResourceType currencyType, double amount, UiRect uiElement, string itemType) =>
        AddCurrencyAnimatedFromUiPoint(currencyType, amount, CanvasPointOf(uiElement), itemType);

    public void AddCurrencyAnimatedFromWorldPosition(eResourceType type, double amount, Vector3 worldPoint, string itemType)
    {
        // Without a camera, or when the projection yields no point, the icons start from the
        // middle of the canvas. The flight still has to run, because money is credited only by
        // landing.
        var point = Stage.Get<RenderWorld>().Camera?.WorldToScreen(worldPoint);
        AddCurrencyAnimatedFromUiPoint(
            type,
            amount,
            point is { } seen ? ToCanvas(new Vector2(seen.X, seen.Y)) : default,
            itemType
        );
    }

    public void ShowCurrencyExplosion(eResourceType currencyType) => ShowCurrencyExplosionOnPoint(currencyType, Vector2.Zero);

    /// <summary>A type that has no explosion shows nothing.</summary>
    public void ShowCurrencyExplosionOnPoint(eResourceType type, Vector2 point) =>
        _explosions.GetValueOrDefault(type)?.Play(point);

    /// <summary>
    /// The sound plays even when there is no explosion. The burst stays where it already is instead
    /// of moving to a given point.
    /// </summary>
    public void ShowExplosion(Explosion? explosion, string soundName)
    {
        _sounds.PlaySound(soundName);
        explosion?.Play(explosion.Rect.AnchoredPosition);
    }

    public void PlayEndSound() => _sounds.PlaySound(EndSound);

    public bool IsResourceEffectActive(eResourceType resourceType)
    {
        if (_effects.TryGetValue(resourceType, out var effect))
            return effect.Active;
        Log.Warning($"Unexpected resource type: {resourceType}");
        return false;
    }

    // Membership has no counter of its own.
    public Sequence AddMembershipExpAnimated(Vector2 startPosition) =>
        Trail("icon_vip", startPosition, Header.PrestigeWidget.Icon);

    public Sequence AddPrestigeExpAnimated(Vector2 startPosition) =>
        Trail("icon_star", startPosition, Header.PrestigeWidget.Icon);

    public Sequence AddReputationFromUIPoint(Vector2 startPosition) =>
        Trail("icon_star", startPosition, Header.ReputationWidget.Icon);

    public Vector2 CanvasPointOf(UiRect element) => ToCanvas(element.ScreenBox.Center);

    private void Credit(ResourceObtainedElement element)
    {
        // Credits only a positive share, so an element whose TakeAmount gives 0 adds nothing to
        // the balance. The item type is passed for both of the last two arguments.
        if (element.TakeAmount() is > 0 and var amount)
            _currencies.MoneyController.AddAmount(amount, element.ItemType, element.ItemType);
    }

    /// <summary>
    /// Move and shrink run together for TrailDuration, and the callback follows them. The target's
    /// position is read once, at the start, so a counter that moves during the flight is not
    /// followed. The sequence belongs to the layer's node and not to the icon, which the callback
    /// destroys.
    /// </summary>
    private Sequence Trail(Sprite? icon, Vector2 start, Image target)
    {
        var trail = Icon(icon, IconSize.Large).Named("Trail").Pinned(Anchor.Center, start.X, start.Y);
        Node.AddChild(trail.Node);
        return Node.Sequence()
            .Append(trail.Rect.TweenAnchoredPosition(CanvasPointOf(target.Rect), TrailDuration))
            .Join(trail.Node.TweenScale(IconSize.Normal / IconSize.Large, TrailDuration))
            .AppendCallback(() =>
            {
                target.Bump();
                trail.Node.Destroy();
                PlayEndSound();
            });
    }

    /// <summary>
    /// Moves the origin from the rectangle's corner to its middle, as anchored positions here
    /// expect: in a layer of 1000 by 600, the local point (700, 300) becomes (200, 0).
    /// </summary>
    private Vector2 ToCanvas(Vector2 screenPoint) => Rect.ToLocal(screenPoint) - (Rect.Size / 2);
}
