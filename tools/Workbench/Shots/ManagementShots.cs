/*
 * Builds the list of vault, statistics and supplies shots, each a name paired with a callback that
 * arranges a game. Menu arranges the firm first and opens the management menu afterwards, so the
 * menu starts from the finished state. World goes the other way round: it places the camera over a
 * room and then lets the arrangement run. Supplies is a World shot of the store that waits for a
 * box in a wanted state. FillVault and RunEverything hold the arrangements that several shots
 * share.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Rooms.Supplies;
using Billable.Firm.Ui.Menus.Management;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The vault's menu and the statistics, and documents on their way to the shelves and the offices.</summary>
public sealed class ManagementShots : IShotList
{
    private const string Vault = "MONEY_VAULT_01";
    private const string Store = "PARALEGALROOM_01";

    public IEnumerable<Shot> Shots =>
        [
            Menu("vault-unaffordable", firm => firm.SetMoney(0)),
            Menu("vault-affordable", firm => firm.SetMoney(firm.Room(Vault).GetBuildMoneyCost(2))),
            Menu("vault-building", firm => firm.Build(Vault, 3).Build.LevelUp()),
            Menu("vault-top", firm => firm.Build(Vault, firm.Room(Vault).Model.Template.MaxLevel)),
            World("vault-full", Vault, FillVault),
            World(
                "vault-no-room",
                Vault,
                firm =>
                {
                    FillVault(firm);
                    // Spending 1200 from a vault filled to capacity leaves room for only a small
                    // part of the 36,000 that the question is asked about next.
                    firm.Get<ICurrencyService>().MoneyController.SpendAmount(1200, "", "");
                    firm.Get<FullVaultQuestion>().Ask(36_000, () => { });
                    firm.Game.Wait(1);
                }
            ),
            Menu("statistics-new", _ => { }, ManagementRoomMenu.StatisticsTab),
            Menu("statistics-full", RunEverything, ManagementRoomMenu.StatisticsTab),
            Menu("statistics-end", RunEverything, ManagementRoomMenu.StatisticsTab, scroll: 0),
            Supplies("supplies-belt", eSuppliesBoxState.TRAVELING, 1.5),
            Supplies("supplies-flight", eSuppliesBoxState.OPENING, 0.85),
            World(
                "supplies-delivery",
                "OFFICEROOM_TRAFFIC_01",
                firm =>
                {
                    RunEverything(firm);
                    // RunEverything plays for a fixed time, which does not tell whether the booth
                    // holds anything, so the storage itself is watched here.
                    firm.PlayUntil(() => firm.Room("DELIVERY_BOOTH_01").Storage.GetTotalStoredElements() > 0);
                    firm.Play(4);
                }
            ),
        ];

    /// <summary>
    /// The amount is read from the money controller's own capacity service, so the vault is filled
    /// to the brim whatever its capacity is at that moment.
    /// </summary>
    private static void FillVault(FirmDriver firm)
    {
        firm.SetMoney(firm.Get<ICurrencyService>().MoneyController.CapacityService.CurrencyCapacity);
        firm.Game.Wait(1);
    }

    /// <summary>
    /// Rooms and staff come first and the research is finished next, so that the long play at the
    /// end runs with all of it in place.
    /// </summary>
    private static void RunEverything(FirmDriver firm)
    {
        firm.Build("OFFICEROOM_TRAFFIC_01", 2);
        firm.OpenForBusiness();
        firm.HireLawyer();
        firm.Build("OFFICEROOM_DIVORCE_01");
        foreach (var station in new[] { "PARALEGAL_STATION_01", "ARCHIVE_STATION_01", "DELIVERY_BOOTH_01" })
            firm.HireStaff(station);
        foreach (var research in new[] { "STATS_1", "STATS_4", "DIVORCE_UNLOCK" })
            firm.Investigation(research).FinishInvestigation();
        firm.Play(60);
    }

    private static Shot Menu(string name, Action<FirmDriver> arrange, int tab = ManagementRoomMenu.VaultTab, float scroll = 1) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                arrange(firm);
                var controller = firm.Ui.ManagementRoomMenuController;
                controller.ShowMenu(firm.Room(Vault));
                controller.Menu.OpenTab(tab);
                game.Wait(1);
                // Each scroll view under the menu gets the same position: 1 is the start of a list
                // and 0 its end, which is what statistics-end passes.
                foreach (var list in controller.Menu.Node.FindAll<ScrollView>())
                    list.VerticalNormalizedPosition = scroll;
                game.Wait(0.2);
            }
        );

    private static Shot Supplies(string name, eSuppliesBoxState state, double secondsInto) =>
        World(
            name,
            Store,
            firm =>
            {
                firm.Build(Store, 2);
                firm.HireStaff("PARALEGAL_STATION_01");
                firm.HireStaff("PARALEGAL_STATION_02");
                firm.PlayUntil(() => firm.Room(Store).Storage.GetTotalStoredElements() >= 6);
                // One box in the state is enough. The wait that follows counts from that moment,
                // so OPENING with 0.85 shows a box about 0.85 seconds into its opening.
                firm.PlayUntil(() => firm.Game.Stage.Root.FindAll<SuppliesBoxView>().Any(box => box.State == state));
                firm.Game.Wait(secondsInto);
            }
        );

    /// <summary>
    /// The room needs a view as soon as the firm starts, because the camera is placed before
    /// arrange has built anything. Duration 0 moves it there at once.
    /// </summary>
    private static Shot World(string name, string room, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.Get<ICameraService>()
                    .CenterOnPoint(firm.Room(room).View!.ZoomPoint.Position, room == Store ? 0.05f : 0.5f, duration: 0);
                arrange(firm);
            }
        );
}
