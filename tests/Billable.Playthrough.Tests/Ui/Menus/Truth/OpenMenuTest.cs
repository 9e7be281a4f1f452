using System.Numerics;
using System.Reflection;
using Billable.DevTools.Shortcuts;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Boot;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Video;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <summary>Whatever happens meanwhile, an open menu shows the same as one that is closed and opened again.</summary>
public abstract class OpenMenuTest : FirmTest
{
    private const int Shares = 4;

    /// <summary>The cases are dealt out to several classes, which run side by side.</summary>
    public static TheoryData<string, Upheaval> Share(int number)
    {
        var cases = from type in MenuOpener.Controllers from upheaval in Enum.GetValues<Upheaval>() select (type.Name, upheaval);
        return [.. cases.Where((_, index) => index % Shares == number)];
    }

    protected void OpenThrough(Upheaval upheaval, string name)
    {
        var opener = new MenuOpener(Firm, MenuOpener.Controllers.Single(type => type.Name == name));
        Prepare();
        var differences = opener.WaysIn.SelectMany(wayIn => FindDifferences(opener, wayIn, upheaval)).ToList();

        Assert.True(differences.Count == 0, string.Join('\n', differences));
    }

    private static double SecondsToSettle(ZodMenu menu) => menu.TurnsUpByItself ? 10 : 1.5;

    private static List<string> Read(ZodMenu menu) => [.. menu.Node.FindAll<Component>().Select(Describe).OfType<string>()];

    private static string? Describe(Component component) =>
        component switch
        {
            // A hint drifts by every few seconds.
            _ when component.Node.FindAbove<VendrelSkillTooltipWidget>() is not null => null,

            // What people say appears letter by letter, and is drawn by lot.
            Label { MaxVisibleCharacters: < int.MaxValue } => null,
            Label label => $"{label.PlainText} {label.Color}",
            Image image => $"{image.Node.Name}: {image.Sprite?.Name} {image.Color} {image.Grey} {image.FillAmount:F2}",
            ButtonBase button => $"{button.Node.Name} can be pressed: {button.Interactable}",
            _ => null,
        };

    private void Prepare()
    {
        Firm.OpenForBusiness();
        Firm.HireLawyer();
        Firm.Build("PARALEGAL_STATION_01");
        Firm.Build("DELIVERY_BOOTH_01");
        Firm.SetMoney(1e6);
        Firm.Build("OFFICEROOM_DIVORCE_01");
        Firm.Room("ARCHIVEROOM_01").Build.LevelUp();
        foreach (var skill in Get<ISkillsSystem>().Skills)
        {
            skill.TryUnlock();
            skill.Spend();
        }

        var emergencies = new EmergencyDriver(Firm);
        emergencies.Open();
        emergencies.Start("SMALL_TICKETS");
        Firm.StartSeason();
        Firm.ClearTheScreen();
    }

    private List<string> FindDifferences(MenuOpener opener, MethodInfo wayIn, Upheaval upheaval)
    {
        var tabs = opener.Menu.Node.FindAll<ZodTabButton>(includeInactive: true).Select(tab => tab.Node.Name).ToList();
        return [.. tabs.DefaultIfEmpty().SelectMany(tab => FindDifferences(opener, wayIn, tab, upheaval))];
    }

    private List<string> FindDifferences(MenuOpener opener, MethodInfo wayIn, string? tab, Upheaval upheaval)
    {
        Open(opener, wayIn, tab);
        if (upheaval == Upheaval.Step)
            TakeAStep(opener.Menu);
        else
            TurnUpsideDown();
        Firm.Play(1.5);
        CloseAllOver(opener.Menu);

        // Some menus close by themselves once what they offer is done.
        if (!Firm.Ui.IsOnStack(opener.Menu))
            return [];

        // A paused game ticks no menu but by these calls, and the day is turned back to the same second.
        Get<GameSystem>().Pause();
        Firm.Play(3);
        WaitForServer();
        var now = Game.WallClock.UtcNow;
        Firm.Ui.RefreshMenus();
        Firm.Ui.Tick(0);
        Firm.Play(1);
        var open = Read(opener.Menu);
        CloseAllOver(null);
        Open(opener, wayIn, tab);
        Game.WallClock.UtcNow = now;
        Firm.Ui.Tick(0);

        // Some things find their place only once the menu has been on screen for a frame.
        Firm.Ui.Tick(0);
        var reopened = Read(opener.Menu);
        var repainted = FindRepainted(opener.Menu);
        var disturbed = FindDisturbed(opener.Menu);
        CloseAllOver(null);
        Get<GameSystem>().Resume();
        Firm.ClearTheScreen();
        return
        [
            .. open.Except(reopened).Select(line => $"{wayIn.Name} {tab}, open:     {line}"),
            .. reopened.Except(open).Select(line => $"{wayIn.Name} {tab}, reopened: {line}"),
            .. repainted.Select(name => $"{wayIn.Name} {tab}, repainted for nothing: {name}"),
            .. disturbed.Select(name => $"{wayIn.Name} {tab}, taken out of the player's hand: {name}"),
        ];
    }

    /// <summary>What a refresh paints anew though nothing has changed, but for what is always moving.</summary>
    private IEnumerable<string> FindRepainted(ZodMenu menu)
    {
        var moving = FindChanged(menu, () => { });
        return FindChanged(menu, menu.Refresh).Except(moving).Select(graphic => graphic.Node.Path);
    }

    /// <summary>The lists that a refresh scrolls, and the buttons that it lets go of.</summary>
    private static List<string> FindDisturbed(ZodMenu menu)
    {
        var lists = menu.Node.FindAll<ScrollView>().ToList();
        lists.ForEach(static list => list.Offset = list.MaxOffset / 2);
        var offsets = lists.ConvertAll(static list => list.Offset);
        var buttons = menu.Node.FindAll<ButtonBase>().Where(static button => button.Interactable).ToList();
        buttons.ForEach(static button => button.OnPointerDown(default));
        var held = buttons.FindAll(static button => button.IsPressedDown);

        menu.Refresh();

        var moved = lists.Where((list, index) => list.Offset != offsets[index]).Select(static list => list.Node.Path);
        var dropped = held.FindAll(static button => !button.IsPressedDown || !button.Node.IsActiveInTree);
        held.ForEach(static button => button.ForgetPress());
        return [.. moved, .. dropped.Select(static button => button.Node.Path)];
    }

    private List<Graphic> FindChanged(ZodMenu menu, Action act)
    {
        // Long enough for a countdown to have gone on by the next tick.
        Firm.Play(1.1);
        var looks = menu.Node.FindAll<Graphic>().ToDictionary(graphic => graphic, graphic => graphic.Revision);
        act();
        Firm.Ui.Tick(0);
        Firm.Play(0.5);
        return [.. menu.Node.FindAll<Graphic>().Where(graphic => looks.GetValueOrDefault(graphic, -1) != graphic.Revision)];
    }

    private void Open(MenuOpener opener, MethodInfo wayIn, string? tab)
    {
        opener.Open(wayIn);
        Firm.Play(SecondsToSettle(opener.Menu));
        Assert.True(Firm.Ui.IsOnStack(opener.Menu), $"{wayIn.Name} opens nothing.");
        if (tab is null)
            return;

        // The end of a season is talked about whenever the player comes back.
        Get<DialogFromFileSystem>().Stop();
        Firm.Play(1);
        Game.Tap(tab);
        Game.Get<InputState>().Push(InputEvent.PointerMoved(Vector2.Zero));
        Firm.Play(1);
    }

    /// <summary>What is under way gets further or ends, a lawyer comes, a video is watched and a day passes.</summary>
    private void TakeAStep(ZodMenu menu)
    {
        // A room on offer stays unbuilt, since its menu would close.
        var offered = (menu as BuildMenu)?.Zone;
        var rooms = Get<IZonesSystem>().Find<ZodZoneController>(room => room != offered);
        var research = Get<IInvestigationSystem>().FindAll(static project => project.CanBeInvestigated());
        var emergencies = new EmergencyDriver(Firm);
        if (emergencies.System.CurrentEmergency is { Running: true })
            emergencies.Heal(2);
        if (Firm.Season.HasStarted)
            Firm.Season.AddSeasonPoints(30);
        Get<IVideoProfitsService>().OnProfitVideoWatched();
        foreach (var skill in Get<ISkillsSystem>().Skills)
            skill.Recharge();

        // The stars come first, for they may open a popup, and a menu is refreshed when that closes.
        var building = Create<BuildShortcuts>();
        rooms.ForEach(room => building.TryUpgradeImprovements(room));
        AddStar();
        Firm.Play(1);
        CloseAllOver(menu);

        rooms.FindAll(static room => room.Build.IsBuilding).ForEach(static room => room.Build.FinishBuildingProcess());
        rooms.ForEach(room => building.TryUpgradeZone(room));
        Create<HireShortcuts>().HackLawyerGacha();
        research.ForEach(static project => project.FinishInvestigation());
        PassADay();
    }

    /// <summary>All that the development build can make happen, until there is nothing left to build or research.</summary>
    private void TurnUpsideDown()
    {
        var cheats =
            from type in typeof(IShortcuts).Assembly.GetTypes()
            where type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IShortcuts))
            from method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            where method.GetParameters().Length == 0 && !method.IsSpecialName
            select (type, method);
        foreach (var (type, method) in cheats)
        {
            method.Invoke(Get<Injector>().Create(type), []);
            Firm.Play(0.1);
            WaitForServer();
        }

        AddStar();
        PassADay();
    }

    private void AddStar()
    {
        Get<IPrestigeService>().AddStar();
        Get<IReputationSystem>().Refresh();
    }

    private void PassADay() => Game.WallClock.Advance(24 * 60 * 60);

    private T Create<T>()
        where T : class => Get<Injector>().Create<T>();

    private void WaitForServer() => Firm.PlayUntil(() => !Firm.Ui.LoadingPopupController.IsBusy, limitSeconds: 10);

    private void CloseAllOver(ZodMenu? bottom)
    {
        WaitForServer();
        while (Firm.Ui.TopMostMenu is { } menu && menu != bottom)
        {
            Firm.PlayUntil(() => !menu.IsTransitioning, limitSeconds: 10);
            Firm.Ui.HideMenu(menu);
            Firm.Play(1);
            WaitForServer();
        }
    }
}
