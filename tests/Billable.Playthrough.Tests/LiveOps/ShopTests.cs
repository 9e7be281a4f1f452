/*
 * Tests the shop from the button on the hud to the server's answer: packs bought with receipts,
 * items and spins bought with gems, sales that run out, and how the page scrolls and lays itself
 * out. Most tests go through Tap, which lets the game play on after a tap, and then compare gems,
 * teams or managers with values read beforehand. Redeem goes round the menus and sends a receipt
 * straight to the server. Expected gem rewards come from the shop's own data through GemsIn, so a
 * change of a pack's contents needs no change here.
 */
using Billable.Engine.Input;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps;

/// <summary>The shop by taps, against the real server.</summary>
public sealed class ShopTests : FirmTest
{
    private const string HireBuilders = "ShopMenu_HIRE_BUILDER_1";

    /// <summary>
    /// Seconds of hired builders left; above zero means that the hire is running.
    /// </summary>
    private float BonusTime => Get<UIBonusWorkersUseCases>().GetBonusWorkerRemainingTime("builder");

    [Fact]
    public void APackIsGrantedOnlyAfterTheStoreHasSaidThatItIsPretendAndItLasts()
    {
        var before = Firm.Gems;
        Tap("Hud_Shop");
        Tap("ShopMenu_Buy_starter_pack");
        Assert.True(Game.Shows("it costs nothing"));
        Tap("BinaryChoicePopup_Reject");
        // Turning the question down must end the purchase before anything is sent, so the count of
        // purchase calls is still zero.
        Assert.Equal(0, Game.Wire.Count("Buy/InApp"));

        Firm.BuyPack("starter_pack");
        // The restart comes before the checks, so gems, the second team and the manager are read
        // from what was kept and not from the running game.
        Firm.Restart();

        Assert.Equal(before + GemsIn("starter_pack"), Firm.Gems);
        Assert.Equal(2, Get<UIBuildersAdapter>().GetCurrentBuilderTeams());
        Assert.True(Get<IManagerService>().HasManager("MANAGER_CAPACITY"));
    }

    [Fact]
    public void APackThatTheServerNeverHeardOfGivesNothingAndSaysSo()
    {
        Firm.OpenShop(eFocusTarget.FAMILY);
        // Cut only once the shop is open, so it is the purchase that meets the dead line. The
        // popup that follows is how the player is told.
        Game.Wire.IsCut = true;
        Firm.BuyPack("manager_profits");
        Firm.PlayUntil(() => Firm.Ui.CurrentMenuInStack is GenericPopup);

        Assert.False(Get<IManagerService>().HasManager("MANAGER_PROFITS"));
        Game.Log.TakeErrors();
    }

    [Fact]
    public void EveryWayInLeadsToItsSection()
    {
        (string Button, string InView)[] ways =
        [
            ("Header_Gems", "gems_6"),
            ("Header_Money", "manager_profits"),
            ("Header_Builders", "builder_team"),
            ("Header_Investigators", "investigator"),
        ];
        // Each button is tapped while the shop may still be open from the one before, so the page
        // has to move to the new section and not just open at it.
        foreach (var (button, pack) in ways)
        {
            Tap(button);
            AssertInView(pack);
        }

        Tap("ShopMenu_Close");
        Tap("Hud_Lawyers");
        Tap("LawyerDraftMenu_Shop");
        Tap("ShopMenu_Buy_SPIN_EPIC");
        Tap("NotEnoughGemsPopup_Confirm");
        AssertInView("gems_6");
        Tap("ShopMenu_Close");
        Tap("LawyerDraftMenu_Close");

        Tap("Hud_ProfitBoost");
        Tap("VideoMultiplierMenu_Shop");
        Assert.IsType<ShopMenu>(Assert.Single(Firm.Ui.MenusStack));
        Tap("ShopMenu_Close");

        // One gem more than the player owns, so the spending fails whatever the balance is, and
        // the popup's confirm button must lead to the gems.
        Get<PurchasesService>().SpendPremiumCurrency("gems", Firm.Gems + 1, "Test", "Test");
        Firm.Play(1);
        Tap("NotEnoughGemsPopup_Confirm");
        AssertInView("gems_6");
    }

    [Fact]
    public void BusyBuildersLeadToAnotherTeam()
    {
        Firm.SetMoney(1e6);
        foreach (var room in new[] { "PARALEGALROOM_01", "DELIVERYROOM_01" })
        {
            // The firm has a single builder team at first, so the first upgrade occupies it and
            // the second finds nobody free, which brings up the popup tapped below.
            Get<UIZonesAdapter>().LevelUpZone(Firm.Room(room));
            Firm.Play(1);
        }

        Tap("FinishWaitPopup_Shop");
        Firm.BuyPack("builder_team");

        Assert.Equal(2, Get<UIBuildersAdapter>().GetCurrentBuilderTeams());
        Assert.True(Game.Shows("2 / 4"));
    }

    [Fact]
    public void ManagersHiredWithdrawThePacksThatWouldBringTooFewMore()
    {
        string[] gated = ["starter_pack", "advanced_pack", "academic_pack", "master_pack", "no_ads"];
        // Keeps the order of the list above, so one string shows both which packs are left and
        // that the others are gone.
        string Offered() => string.Join(' ', gated.Where(Get<IShopService>().IsAvailableInApp));

        // With the first manager hired, three of the five packs go: advanced_pack, master_pack and
        // no_ads. The second takes academic_pack as well, and after the third no card of a single
        // manager is for sale.
        Get<IManagerService>().HireManager("MANAGER_PROFITS");
        Assert.Equal("starter_pack academic_pack", Offered());
        Get<IManagerService>().HireManager("MANAGER_CAPACITY");
        Assert.Equal("starter_pack", Offered());
        Get<IManagerService>().HireManager("MANAGER_SEASON");
        Firm.OpenShop(eFocusTarget.FAMILY);
        Assert.Empty(Game.Buttons("ShopMenu_Buy_manager_"));
    }

    [Fact]
    public void AManagersCardStaysWhereItIsWhileThePacksWithTheSameManagerGo()
    {
        // A pack that is still on offer may lose the line about that manager.
        const float Line = 20;
        Game.Get<Screen>().Resize(1280, 800);
        Firm.OpenShop(eFocusTarget.SALES);
        // The position is read from the same node throughout, so the test follows one card even as
        // its neighbours disappear.
        var card = Game.Buttons("ShopMenu_Buy_manager_capacity").Single().Node.FindAbove<ShopManagerWidget>()!.Node.Rect();
        var height = card.ScreenPosition.Y;

        Firm.BuyPack("manager_capacity");
        // Screen Y grows upwards, so the card may rise by no more than one line while the shop
        // stays open.
        Assert.InRange(card.ScreenPosition.Y, height, height + Line);

        Game.Back();
        Firm.OpenShop(eFocusTarget.SALES);
        // Opened afresh, the page closes the gap left by the withdrawn packs, and the card stands
        // higher than before.
        Assert.True(card.ScreenPosition.Y > height + Line);
    }

    [Fact]
    public void ThePageStaysWhereItIsWhenTheLastSaleIsBought()
    {
        Firm.BringEveryOffer();
        Firm.OpenShop(eFocusTarget.SALES);
        var pack = Game.Buttons("ShopMenu_Buy_starter_pack").Single().Node.Rect();
        var height = pack.ScreenPosition.Y;

        // The space of the sale is held until the shop is closed, so a player's finger doesn't
        // land on another pack; after reopening, the pack below has risen by more than 100.
        Firm.BuyPack("sale_growth");
        Assert.Equal(height, pack.ScreenPosition.Y, tolerance: 1);

        Game.Back();
        Firm.OpenShop(eFocusTarget.SALES);
        Assert.True(pack.ScreenPosition.Y > height + 100);
    }

    [Fact]
    public void ThePageDoesNotMoveWhenAPurchaseTakesPacksAwayOrAddsATimeLeft()
    {
        Firm.OpenShop(eFocusTarget.FAMILY);
        var button = Game.Buttons($"{HireBuilders}_Buy").Single();
        // Scrolled into view before its place is read, since the scrolling itself would otherwise
        // count as movement.
        button.ParentScroll!.ScrollTo(button.Node.Rect());
        var place = button.Node.Rect().ScreenPosition;

        Firm.BuyPack("manager_capacity");
        Assert.Equal(place.Y, button.Node.Rect().ScreenPosition.Y, tolerance: 1);

        // The second purchase starts the builders' time, which adds a line to the page; the button
        // has to stay within one unit of its place here too.
        Tap(button.Node.Name);
        Assert.True(BonusTime > 0);
        Assert.Equal(place.Y, button.Node.Rect().ScreenPosition.Y, tolerance: 1);
    }

    [Fact]
    public void ASectionWithNothingToSellIsLeftOut()
    {
        Firm.OpenShop(eFocusTarget.SALES);
        Assert.True(Game.Shows("Offers"));
        // The firm starts with one team and builder_team adds one each time, so three purchases
        // reach the limit of 4. With both managers hired as well, the section has nothing left to
        // offer.
        foreach (var pack in new[] { "manager_profits", "manager_capacity", "builder_team", "builder_team", "builder_team" })
            Firm.BuyPack(pack);
        Assert.False(Game.Shows("Offers"));
        Tap("ShopMenu_Close");

        Tap("Hud_Shop");

        Assert.Equal(1, Game.Stage.Root.FindAll<ShopMenu>().Single().Node.Find<ScrollView>()!.VerticalNormalizedPosition);
    }

    [Fact]
    public void APacksCardLeavesOutAManagerWhoIsAlreadyHired()
    {
        Firm.OpenShop(eFocusTarget.SALES);
        var card = Game.Stage.Root.FindAll<VendrelInAppWidget>().First(card => card.InAppStaticId == "starter_pack");
        Assert.True(PromisesAManager());

        Get<IManagerService>().HireManager("MANAGER_CAPACITY");
        // The manager is hired directly and not through the shop, so the open card is told to read
        // its contents again.
        card.Refresh();

        Assert.False(PromisesAManager());

        // A manager's line is recognised by the percent sign in its label, so the check holds only
        // while the card's other values have none.
        bool PromisesAManager() =>
            card.Node.FindAll<ShopValueWidget>().Any(value => value.Node.Find<Label>()!.Text.Contains('%'));
    }

    [Fact]
    public void TheShopKnowsTheTeamsWhenItIsOpenedFromTheWelcomeMenu()
    {
        Firm.OpenForBusiness();
        // An hour's absence puts the welcome menu in front, and the shop is opened from there.
        // Showing 0 of 4 would mean that it was drawn before the teams were known.
        Firm.Restart(secondsClosed: 3600);

        Firm.OpenShop(eFocusTarget.BUILDERS);

        Assert.False(Game.Shows("0 / 4"));
        Assert.Equal(1, Get<UIBuildersAdapter>().GetCurrentBuilderTeams());
    }

    [Fact]
    public void TheServerCountsAReceiptOnceRefusesStrangeOnesAndStopsAtAFullTeam()
    {
        var before = Firm.Gems;
        Assert.True(Redeem("gems_1", "pretend-a"));
        // The same receipt is accepted a second time but adds nothing: the gems below have grown
        // by one pack, not two.
        Assert.True(Redeem("gems_1", "pretend-a"));
        Assert.False(Redeem("gems_1", "forged"));
        Assert.False(Redeem("sale_windfall", "pretend-b"));
        Assert.Equal(before + GemsIn("gems_1"), Firm.Gems);

        // Five different receipts, all accepted, yet the team ends at 4: a purchase beyond the
        // limit is answered as a success without adding an investigator.
        for (var i = 0; i < 5; i++)
            Assert.True(Redeem("investigator", $"pretend-{i}"));
        Assert.Equal(4, Get<UIInvestigatorsAdapter>().GetCurrentInvestigators());
        Game.Log.TakeErrors();
    }

    [Fact]
    public void AnHourOfBuildersIsPaidOnceAndSurvivesARestart()
    {
        // Worked out before the purchase and used twice: after the restart, to show that the price
        // was taken once, and at the end, to show that the item beyond the player's means took
        // nothing.
        var left = Firm.Gems - Get<RuvAdevOzorudOvezo>().FindInGame("HIRE_BUILDER_1")!.Amount;
        Tap("Header_Builders");
        Tap($"{HireBuilders}_Buy");
        Firm.Play(2);
        Firm.Restart();

        Assert.Equal(left, Firm.Gems);
        // An hour less the seconds played since, with some room for the restart. The inventory is
        // empty because buying the item also uses it.
        Assert.InRange(BonusTime, 3500, 3600);
        Assert.Equal(0, Get<InventoryService>().GetItemsAmountById("EXTRA_BUILDER_1"));

        Tap("Hud_BONUS_BUILDER");
        Tap("ShopMenu_HIRE_BUILDER_12_Buy");
        AssertInView("gems_6");
        Assert.Equal(left, Firm.Gems);
    }

    [Fact]
    public void AnItemThatWasBoughtAndNotUsedWaitsBehindItsUseButton()
    {
        // Bought through the service, which only stores the item; the shop then shows one in stock
        // and offers Use where it offered Buy.
        Get<PurchasesService>().PurchaseInGame(new InGameData("HIRE_BUILDER_1", "SHOP"), null);
        Firm.Play(2);
        Tap("Header_Builders");
        Assert.True(Game.Shows("x1"));

        Tap($"{HireBuilders}_Use");

        Assert.InRange(BonusTime, 3590, 3600);
        // Once the stored item is used up, the Buy button is back.
        Assert.Single(Game.Buttons($"{HireBuilders}_Buy"));
    }

    [Fact]
    public void TheFreeSpinGivesWayToThePaidOne()
    {
        var before = Firm.Gems;
        Firm.OpenShop(eFocusTarget.GACHA);
        // The order matters: the paid button takes the free one's place after the free spin. The
        // gems are compared at the top of both rounds, so the second round proves that the first
        // spin cost nothing.
        foreach (var button in new[] { "ShopMenu_Free_SPIN_COMMON", "ShopMenu_Buy_SPIN_COMMON" })
        {
            Assert.Equal(before, Firm.Gems);
            Tap(button);
            Firm.PlayUntil(() => Firm.Ui.LawyerGachaMenuController.IsVisible);
            Firm.Play(6);
            Tap("LawyerGachaMenu_Hire");
        }

        Assert.Equal(before - Get<RuvAdevOzorudOvezo>().Spins["SPIN_COMMON"].Amount, Firm.Gems);
    }

    [Fact]
    public void ASaleGreetsThePlayerAndIsSoldOnceOrRunsOut()
    {
        Firm.ReturnForSale(days: 5);
        Tap("SalesMenu_Close");
        // A short absence must not bring the greeting back, though both sales are still on the
        // hud.
        Firm.BeAway(90);
        Firm.Play(2);
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.Equal(2, Game.Buttons("Hud_Sale_").Count());
        Assert.Contains("Sales:Assigned:", File.ReadAllText(Get<DataFolder>().PathOf(AnalyticsFile.Name)));

        var before = Firm.Gems;
        Tap("Hud_Sale_1");
        Firm.PayAt("SalesMenu_Buy");
        // The gems tell that the second button on the hud was sale_windfall. One sale is left, and
        // the shop names it as sale_growth.
        Assert.Equal(before + GemsIn("sale_windfall"), Firm.Gems);
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.Single(Game.Buttons("Hud_Sale_"));

        Tap("Hud_Shop");
        Assert.Equal("ShopMenu_Buy_sale_growth", Assert.Single(Game.Buttons("ShopMenu_Buy_sale_")).Node.Name);
        // A whole day, 24 × 60 × 60 seconds, with the game closed; the sale that was not bought
        // has run out by the return.
        Firm.Restart(86_400);
        Assert.Empty(Get<UISalesAdapter>().GetActiveSales());
    }

    [Fact]
    public void ASaleLeavesTheHudWhenItsTimeRunsOut()
    {
        Firm.ReturnForSale(days: 5);
        Tap("SalesMenu_Close");
        // Here the day passes on the wall clock alone, with the game open, so the hud has to
        // notice the end within a second of play.
        Game.WallClock.Advance(86_400);
        Firm.Play(1);
        Assert.Empty(Game.Buttons("Hud_Sale_"));
    }

    [Fact]
    public void ASaleClosedJustAsItIsPaidForIsStillGranted()
    {
        Firm.ReturnForSale(days: 5);
        Tap("SalesMenu_Close");
        Tap("Hud_Sale_1");
        var before = Firm.Gems;
        var sale = Firm.Ui.SalesMenuController.Menu;
        Tap("SalesMenu_Buy");

        // The sale is in front again for a moment, between the store's question and the loading popup.
        Game.Tap("BinaryChoicePopup_Confirm");
        // Steps frame by frame, because the sale is on top only briefly and a longer step would
        // miss it. It gives up after 60 frames; the unchanged gems then show that nothing has been
        // granted yet.
        for (var frame = 0; frame < 60 && Firm.Ui.TopMostMenu != sale; frame++)
            Game.Tick();
        Assert.Equal(before, Firm.Gems);
        // Closed by its own handler in that gap. The purchase is already under way and must still
        // pay out during the next five seconds.
        sale.OnCloseButtonClicked();
        Firm.Play(5);

        Assert.Equal(before + GemsIn("sale_windfall"), Firm.Gems);
        Assert.Empty(Firm.Ui.MenusStack);
    }

    /// <summary>
    /// The store's text, "1200 JPY", is rewritten from the amount only for a Japanese device; the
    /// British one gets it back word for word.
    /// </summary>
    [Theory]
    [InlineData("ja-JP", "¥1,200")]
    [InlineData("en-GB", "1200 JPY")]
    public void OnlyAJapaneseDeviceRewritesTheStoresPrice(string language, string expected) =>
        Assert.Equal(expected, new NativeInApp("sku", "", "", "1200 JPY", "", "JPY", 1200).GetPrice(language));

    private int GemsIn(string packId) => UIShopAdapter.GetGemsReward(Get<UIShopAdapter>().GetInAppStaticModel(packId));

    /// <summary>
    /// Plays on for a second and a half, so that menus have opened or closed before the next step.
    /// A test that needs the frames in between calls Game.Tap itself.
    /// </summary>
    private void Tap(string name)
    {
        // Asked of the firm, which the first tap has to start.
        Firm.Game.Tap(name);
        Firm.Play(1.5);
    }

    /// <summary>
    /// In view means that the centre of the pack's buy button lies between the lower and upper edge
    /// of the scroll view; a button cut off by less than half still passes.
    /// </summary>
    private void AssertInView(string packId)
    {
        Assert.IsType<ShopMenu>(Firm.Ui.CurrentMenuInStack);
        var button = Game.Buttons($"ShopMenu_Buy_{packId}").First();
        var view = button.ParentScroll!.Rect.ScreenBox;
        Assert.InRange(button.Node.Rect().ScreenBox.Center.Y, view.Min.Y, view.Max.Y);
    }

    /// <summary>
    /// Sends the purchase as a bare call and returns only whether it was accepted, so the caller
    /// has to check separately what it granted.
    /// </summary>
    private bool Redeem(string packId, string receipt)
    {
        var call = Get<CallFactory>().Create<CallInApp>();
        call.InApp = packId;
        call.Receipt = receipt;
        return Send(call).IsOk;
    }
}
