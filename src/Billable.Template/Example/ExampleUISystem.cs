/*
 * Builds the example's interface tree and decides which menu is visible. The constructor makes the
 * canvas, the containers and the menus, each menu inside an inactive node. Initialization then
 * prepares the menus, wires the sales outcome and shows the navigation menu; after that, a tick
 * only looks for the key 1. Menus are found by their type, so the list must hold exactly one of
 * each type that is asked for.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;
using Billable.Templates.Construction;
using Billable.Templates.Gacha;
using Billable.Templates.Inventories;
using Billable.Templates.Menus;
using Billable.Templates.Sales;

namespace Billable.Templates.Example;

/// <summary>The example's menus. The key 1 brings back the one that leads to all the others.</summary>
public sealed class ExampleUISystem : UISystem
{
    [Inject]
    private readonly InputState _input = null!;

    [SetsRequiredMembers]
    public ExampleUISystem()
    {
        var root = new Node("UI");
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        Container = root.Rect();
        TopBarRect = root.AddChild("TopBar").Rect();
        MenusContainer = root.AddChild("Menus").Rect();
        root.Add(this);

        // Kept out of Menus, so Get cannot find it and the loop in InitializeInternal does not
        // reach it.
        MainMenu = Place(new ExampleMainMenu());
        Menu[] menus =
        [
            new ExampleNavigationMenu(this),
            new ExampleGachaMenu(),
            new ExampleSalesMenu(),
            new CityBuildingMenu(),
            new InventoryMenu(),
            new LevelMenu(),
            new SettingsMenu(),
        ];
        Menus = Array.ConvertAll(menus, Place);
    }

    private Menu[] Menus { get; }

    /// <summary>
    /// Single throws when none or several of the menus are of type T, so a shared base type such as
    /// Menu fails here.
    /// </summary>
    public T Get<T>()
        where T : Menu => Menus.OfType<T>().Single();

    public void Show<T>()
        where T : Menu => ShowMenu(Get<T>());

    public void ShowNavigationMenu() => Show<ExampleNavigationMenu>();

    public void ShowGachaMenu() => Show<ExampleGachaMenu>();

    public void ShowSalesMenu() => Show<ExampleSalesMenu>();

    protected override void InitializeInternal()
    {
        foreach (var menu in Menus)
            menu.Initialize();
        Get<ExampleSalesMenu>().SaleChosen += button => button.ShowOutcome(isBought: true);
        Node.Sequence().OnComplete(() => ShowMainMenu());
        ShowNavigationMenu();
    }

    protected override void TickInternal(float deltaTime)
    {
        if (_input.WasPressed(Key.Digit1))
            ShowNavigationMenu();
    }

    /// <summary>
    /// The node is named after the menu's runtime type and starts inactive, so a placed menu stays
    /// hidden until it is shown.
    /// </summary>
    private Menu Place(Menu menu)
    {
        var node = new Node(menu.GetType().Name) { Active = false };
        node.Add(menu);
        MenusContainer.Node.AddChild(node);
        return menu;
    }
}
