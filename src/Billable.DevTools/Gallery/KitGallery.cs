/*
 * Builds the index once, in OnStart: a furnished building as the backdrop, then the UI system,
 * then one button for each exhibit. An exhibit's action receives the UI system as an argument, so
 * the static Open can run the same action by name where there is no index. Sample layouts go
 * through Show and last until they are hidden, while screens that a player cannot close go through
 * Flash, which destroys them after a set time. OnUpdate passes the frame time on to the UI system.
 */
using System.Collections.Immutable;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Loading;
using Billable.Firm.Ui.Popups;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Cameras;
using Billable.Firm.World.Scenery;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Gallery;

/// <summary>The gallery's index: over a furnished building, a button named after each exhibit that opens it.</summary>
public sealed class KitGallery(ZodUISystem ui) : Component
{
    private const float UnclosableSeconds = 4f;

    /// <summary>
    /// A name is both a button's label and the key for Open, which takes the first match, so names
    /// have to differ for each exhibit to be reachable.
    /// </summary>
    private static readonly ImmutableArray<(string Name, Action<ZodUISystem> Open)> Exhibits =
    [
        ("sheet", ui => Show(ui, SampleLayouts.RoomSheet)),
        ("controls", ui => Show(ui, SampleLayouts.Controls)),
        ("cards", ui => Show(ui, SampleLayouts.Cards)),
        ("message", ui => ui.GenericPopupController.ShowMenu("Coming soon", "This room still awaits its permit.", "Noted")),
        (
            "plain",
            ui => ui.GenericPopupController.ShowMenu("Your id", "4815162342", "OK", null, showCloseButton: false, showIcon: false)
        ),
        (
            "choice",
            ui =>
                ui.BinaryChoicePopupController.ShowMenu(
                    "Fire Ada Tort?",
                    () => "She keeps the stapler.",
                    "Keep",
                    "Fire",
                    null,
                    null
                )
        ),
        ("wait", ui => ui.FinishWaitPopupController.Show(new BusyBuilders())),
        ("gems", ui => ui.NotEnoughGemsPopupController.ShowMenu()),
        ("news", ui => ui.NewVersion2PopupController.ShowMenu()),
        ("busy", ui => Flash(ui, new LoadingPopup())),
        ("login", ui => Flash(ui, new ZodLoginErrorPopup()).SetData(3)),
        ("update", ui => Flash(ui, new ZodNewVersionPopup())),
        ("loading", ui => Flash(ui, new ZodLoadingScreen()).Progress = 0.6f),
    ];

    public static IEnumerable<string> ExhibitNames => Exhibits.Select(exhibit => exhibit.Name);

    /// <summary>
    /// Throws if no exhibit has the name.
    /// </summary>
    internal static void Open(ZodUISystem ui, string name) => Exhibits.First(exhibit => exhibit.Name == name).Open(ui);

    protected override void OnStart()
    {
        Furnish();
        ui.Initialize();
        var index = Grid(3).Named("Index").Width(Widths.Popup).Pinned(Anchor.Bottom, up: Space.Loose);
        index.Node.SetParent(ui.Node);
        foreach (var (name, open) in Exhibits)
        {
            var button = Button(name, Theme.Slate, ButtonText().Says(name));
            index.With(button);
            button.Initialize();
            // The loop gives each pass its own variable, so each button keeps the action of its
            // own exhibit.
            button.OnClick += () => open(ui);
        }
    }

    protected override void OnUpdate(float deltaTime) => ui.Tick(deltaTime);

    private static void Show(ZodUISystem ui, Action<ZodMenu> layout)
    {
        var menu = ui.AddMenu(new SampleMenu(layout));
        menu.Initialize();
        // Each opening makes a new menu, so the old one is destroyed, one second after it hides.
        // The delay runs on the UI system's node and not on that of the menu being hidden.
        menu.OnHide += _ => ui.Node.Sequence().AppendInterval(1).OnComplete(menu.Node.Destroy);
        ui.ShowMenu(menu);
    }

    /// <summary>Shows for a moment a screen that a player cannot close.</summary>
    private static T Flash<T>(ZodUISystem ui, T menu)
        where T : Menu
    {
        ui.AddMenu(menu).Initialize();
        // This path does without ui.ShowMenu, so the sort order and the active state are set by
        // hand, and Complete finishes the showing at once.
        menu.ChangeSortOrder(ui.MenusInitialSortOrder);
        menu.Node.Active = true;
        menu.Show().Complete();
        menu.Node.Sequence().AppendInterval(UnclosableSeconds).OnComplete(menu.Node.Destroy);
        // Handed back so that an exhibit can fill it in while it is up, as the loading screen's
        // progress is set to 0.6.
        return menu;
    }

    private void Furnish()
    {
        var building = new Showroom(Stage, "OFFICE_01").Rig;
        foreach (var zone in building.Zones)
            Showroom.Show(zone, zone.Plan.Kit.Looks);
        var camera = Node.AddChild(WorldCamera.Build(Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance)).Require<Camera>();
        // Moves in on the building's zoom point, to 70% of the usual distance: 10 would become 7.
        camera.Aim(building.ZoomPoint.Transform.Position, Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance * 0.7f);
    }
}
