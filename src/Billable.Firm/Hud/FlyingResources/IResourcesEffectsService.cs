using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Hud.FlyingResources;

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

    bool IsResourceEffectActive(eResourceType resourceType);

    Sequence AddMembershipExpAnimated(Vector2 startPosition);

    Sequence AddPrestigeExpAnimated(Vector2 startPosition);

    Sequence AddReputationFromUIPoint(Vector2 startPosition);

    Vector2 CanvasPointOf(UiRect element);

    /// <summary>For a last save: credits now the money that has not landed, which then lands empty.</summary>
    void CreditFlyingMoney();
}
