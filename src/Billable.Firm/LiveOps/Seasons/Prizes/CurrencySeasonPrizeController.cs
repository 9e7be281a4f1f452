using System.Numerics;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Hud.FlyingResources;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>
/// Money, gems or tokens, which fly to their counter. The flight is what credits money; the server has credited the others.
/// </summary>
public sealed class CurrencySeasonPrizeController(SeasonPrizeModel model, eResourceType currency) : SeasonPrizeController(model)
{
    private const string ItemType = "SeasonPrize";

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly ISeasonScreens _screens = null!;

    public override void Grant()
    {
        var start = _screens.SelectedWidgetRect is { } widget ? _effects.CanvasPointOf(widget) : Vector2.Zero;
        _effects.AddCurrencyAnimatedFromUiPoint(currency, Model.Amount, start, ItemType);
    }
}
