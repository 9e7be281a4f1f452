/*
 * Offers a grid of buttons that open the example's menus through the shared `ui`. Most only show a
 * menu, but the gacha button first makes a draw, which relies on the definition that
 * `InitializeInternal` gives the controller.
 */
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.Ui;
using Billable.Templates.Construction;
using Billable.Templates.Gacha;
using Billable.Templates.Inventories;
using Billable.Templates.Menus;
using Newtonsoft.Json;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Example;

/// <summary>Leads to every other menu of the example.</summary>
public sealed class ExampleNavigationMenu(ExampleUISystem ui) : TemplateMenu("Example game")
{
    [Inject]
    private readonly GachaController _gacha = null!;

    [Inject]
    private readonly ContentFolder _content = null!;

    protected override Component BuildContent() =>
        Grid(
            2,
            TextButton("Gacha", Draw),
            TextButton("Sales", ui.ShowSalesMenu),
            TextButton("Buildings", ui.Show<CityBuildingMenu>),
            TextButton("Inventory", ui.Show<InventoryMenu>),
            TextButton("Levels", ui.Show<LevelMenu>),
            TextButton("Settings", ui.Show<SettingsMenu>)
        );

    /// <summary>
    /// Has to happen before the first `Draw`, which launches from this definition.
    /// </summary>
    protected override void InitializeInternal() => _gacha.SetDefinition(_content.ReadText("example/gacha.json"));

    protected override Sequence ShowInternal() => CanvasGroup.FadeIn(UIAnimations.StandardDuration);

    protected override Sequence HideInternal() => CanvasGroup.FadeOut(UIAnimations.StandardDuration);

    private void Draw()
    {
        // `Launch` returns the prizes as JSON, parsed here into an array. They're handed to the
        // gacha menu before it's shown, so that it opens with this draw's prizes.
        ui.Get<ExampleGachaMenu>().AssociatePrizes(JsonConvert.DeserializeObject<GachaPrizesModel[]>(_gacha.Launch("EXAMPLE")!)!);
        ui.ShowGachaMenu();
    }
}
