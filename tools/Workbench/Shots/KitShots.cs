using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.Loading;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Hud.Popups;
using Billable.Firm.Hud.Tabs;
using Billable.Firm.Hud.Tooltips;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Workbench.Shots;

/// <summary>Every piece of the menu kit, and each standard popup.</summary>
public sealed class KitShots : IShotList
{
    public IEnumerable<Shot> Shots =>
    [
        Take("sheet", (_, ui) => Show(ui, KitGallery.RoomSheet)),
        Take("controls", (game, ui) => Point(game, Show(ui, KitGallery.Controls), InputEvent.PointerMoved)),
        Take("pressed", (game, ui) => Point(game, Show(ui, KitGallery.Controls), InputEvent.PointerDown)),
        Take("tooltip", (game, ui) => Explain(game, Show(ui, KitGallery.Controls))),
        Take("cards", (_, ui) => Show(ui, KitGallery.Cards)),
        Take("popup-message", (_, ui) => ui.GenericPopupController.ShowMenu("Coming soon", "This room still awaits its permit.", "Noted")),
        Take("popup-plain", (_, ui) => ui.GenericPopupController.ShowMenu("Your id", "4815162342", "OK", null, false, showIcon: false)),
        Take("popup-choice", (_, ui) => ui.BinaryChoicePopupController.ShowMenu("Fire Ada Tort?", "She will take her clients' secrets and the good stapler.", "Keep", "Fire", null, null)),
        Take("popup-wait", (_, ui) => ui.FinishWaitPopupController.Show(new BusyBuilders())),
        Take("popup-gems", (_, ui) => ui.NotEnoughGemsPopupController.ShowMenu()),
        Take("popup-loading", (_, ui) => ui.LoadingPopupController.ShowMenu()),
        Take("popup-news", (_, ui) => ui.NewVersion2PopupController.ShowMenu()),
        Take("popup-login", (_, ui) => ShowAlone(ui, new ZodLoginErrorPopup()).SetData(3)),
        Take("popup-update", (_, ui) => ShowAlone(ui, new ZodNewVersionPopup())),
        Take("loading", (_, ui) => ShowAlone(ui, new ZodLoadingScreen()).Progress = 0.6f),
    ];

    /// <summary>Opens a made-up menu over whatever the game shows.</summary>
    internal static void Open(SimulatedGame game, Action<ZodMenu> layout) => Arrange(game, (_, ui) => Show(ui, layout));

    private static Shot Take(string name, Action<SimulatedGame, ZodUISystem> arrange) => new($"kit-{name}", game =>
    {
        Studio.Open(game.Stage, Vector3.Zero, height: 10);
        Arrange(game, arrange);
    });

    private static void Arrange(SimulatedGame game, Action<SimulatedGame, ZodUISystem> arrange)
    {
        var ui = new ZodUISystem();
        var standard = typeof(GenericPopup).Namespace;
        var installer = new ZodUIInstaller(ui) { Controllers = [.. new ZodUIInstaller(ui).Controllers.Where(type => type.Namespace == standard)] };
        ui.Node.Injector = game.Stage.Injector.CreateChild(builder => builder.Install(installer));
        game.Stage.Root.AddChild(ui.Node);
        ui.Initialize();
        arrange(game, ui);
        game.Wait(1);
    }

    private static Sample Show(ZodUISystem ui, Action<ZodMenu> layout)
    {
        var menu = ui.AddMenu(new Sample(layout));
        menu.Initialize();
        ui.ShowMenu(menu);
        return menu;
    }

    private static T ShowAlone<T>(ZodUISystem ui, T menu) where T : Menu
    {
        ui.AddMenu(menu).Initialize();
        menu.ShowInstantly();
        return menu;
    }

    private static void Point(SimulatedGame game, Sample menu, Func<Vector2, InputEvent> input)
    {
        game.WaitUntil(() => menu.HasFocus);
        game.Get<InputState>().Push(input(UiProbe.Locate(game.Stage, "Hover")));
    }

    private static void Explain(SimulatedGame game, Sample menu)
    {
        game.WaitUntil(() => menu.HasFocus);
        menu.Tooltip.Toggle("Clicks, coins and the odd objection.", menu.Node.Find("Explain")!.Rect());
    }

    private sealed class Sample(Action<ZodMenu> layout) : ZodMenu
    {
        public VendrelInfoWidget Tooltip { get; } = Pieces.Tooltip();

        protected override void BuildLayout()
        {
            layout(this);
            this.With(Tooltip);
        }

        protected override void InitializeInternal()
        {
            base.InitializeInternal();
            foreach (var button in Node.FindAll<ButtonBase>().Where(button => button is not ZodTabButton && button != CloseButtonAlt).ToList())
            {
                button.Initialize();
                button.Interactable = !button.Node.Name.EndsWith("Off", StringComparison.Ordinal);
            }

            Node.Find("Muted")?.Require<ToggleButton>().UpdateSwitch(false, immediateSwitch: true);
            Node.Find<TabSubMenusController>()?.Initialize();
            Own(Tooltip);
        }
    }

    private sealed class BusyBuilders : IFinishWaitPopupDataService
    {
        public string GetPopupTitle() => "Builders are busy";

        public string GetPopupDescription() => "Every team is on a job. This one ends first.";

        public string GetElementName() => "Divorce Office 1";

        public string GetPurchaseButtonText() => "Hire more builders";

        public int GetInstantFinishPrice() => 12;

        public float GetWaitTimeLeft() => 754;

        public float GetWaitProgress() => 0.4f;

        public bool IsPurchaseBuildersButtonVisible() => true;

        public void SetUp() { }

        public void OnWaitTimeFinished() { }

        public void OnFinishButtonClicked() { }

        public void OnGoToBuildersShopButtonClicked() { }
    }
}
