/*
 * Fills the vault to its capacity, or to just short of it, and checks what becomes of money that
 * does not fit. The signs must come and go with the balance, and quests, VIPs and improvement
 * prizes must ask before a reward is cut short. A reward refused or held back stays available,
 * also after the player leaves and returns. Each test sets the balance relative to Capacity, which
 * is read anew because building the vault changes it.
 */
using Billable.Engine.Tree;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Vaults;
using Billable.Firm.Ui.Menus.Management;
using Billable.Framework.GameData;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Hud;

/// <summary>A full vault says so, and nobody loses a reward to it unasked.</summary>
public sealed class FullVaultTests : FirmTest
{
    private const string HireReceptionist = "Q1_RECEPTIONIST_HIRED_1";
    private const string Claim = $"QuestsMenu_Claim_{HireReceptionist}";
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    private double Capacity => Get<MoneyCapacityService>().CurrencyCapacity;

    [Fact]
    public void ItIsSaidUnderTheMoneyAndOverTheVaultUntilSomethingIsSpent()
    {
        // With 2 still free there is no sign yet. The 100 added below is more than fits, and fills
        // the vault.
        Firm.SetMoney(Capacity - 2);
        Game.Wait(1);
        Assert.Equal((false, false), Signs());

        Get<ICurrencyService>().MoneyController.AddAmount(100, "", "");
        Game.Wait(1);
        Assert.Equal((true, true), Signs());
        Game.Tap("Header_FullVault");
        Game.Wait(1);
        Assert.IsType<ManagementRoomMenu>(Firm.Ui.CurrentMenuInStack);
        // The improvement costs money, which takes the balance below the capacity and clears both
        // signs.
        Game.Tap("ManagementRoomMenu_Improve");
        Game.Back();
        Game.Wait(1);
        Assert.Equal((false, false), Signs());

        (bool InTheBar, bool InTheWorld) Signs() =>
            (Game.Buttons("Header_FullVault").Any(), Game.Stage.Root.FindAll<FullVaultView>().Any());
    }

    [Theory]
    [InlineData("BinaryChoicePopup_Reject", false)]
    [InlineData("BinaryChoicePopup_Close", false)]
    [InlineData("BinaryChoicePopup_Confirm", true)]
    public void AQuestsMoneyThatDoesNotFitWaitsUnlessThePlayerInsists(string answer, bool isPaid)
    {
        var quest = Get<IGameStaticModel>().GetQuest(HireReceptionist)!;
        // The quest's own reward is replaced by 100 in money, so that 10 of free room is certain
        // to be too little.
        quest.RewardResource[0] = CurrencyService.MONEY_CURRENCY;
        quest.RewardAmount[0] = 100;
        // Hiring the receptionist fulfils the quest, which makes its claim button available.
        Firm.HireStaff("RECEPTION_BOOTH_01");
        Firm.SetMoney(Capacity - 10);
        Game.Tap("Hud_Quests");
        Game.Wait(1);

        Game.Tap(Claim);
        Game.Wait(1);
        Assert.True(Game.Shows("room for only 10"));
        Game.Tap(answer);
        Game.Wait(4);

        // Confirming fills the vault and gives up the 90 that do not fit. Rejecting and closing
        // both leave the balance alone and the claim button in place.
        Assert.Equal(isPaid ? Capacity : Capacity - 10, Firm.Money);
        Assert.Equal(!isPaid, Game.Buttons(Claim).Any());
    }

    [Fact]
    public void TheQuestionFollowsTheVault()
    {
        // The free room is rounded down: 10.9 is announced as 10, so the player is not promised
        // more than fits.
        Firm.SetMoney(Capacity - 10.9);
        Get<FullVaultQuestion>().Ask(100, static () => { });
        Game.Wait(1);
        Assert.True(Game.Shows("room for only 10"));

        // The popup stays open from here on while the balance and the capacity change under it, so
        // its text must be worked out again each time.
        Firm.SetMoney(Capacity - 20);
        Game.Wait(1);
        Assert.True(Game.Shows("room for only 20"));

        Firm.SetMoney(Capacity);
        Game.Wait(1);
        Assert.True(Game.Shows("the vault is full"));

        Firm.Build(ZodZonesConstants.VAULT_ID, 2);
        Game.Wait(1);
        Assert.True(Game.Shows("now has room for all of it"));
    }

    [Fact]
    public void AVipCanBeKeptWaiting()
    {
        var vip = Get<ZodVipService>().VipControllers[0];
        Firm.PlayUntil(() => vip.Model.Status == ZodVipModel.eStatus.AVAILABLE);
        Firm.SetMoney(Capacity);

        Game.Tap("Hud_Vip");
        Game.Wait(1);
        // Refusing must not use up the visit: the VIP stays available, and with an empty vault the
        // same button opens the VIP menu instead of the question.
        Game.Tap("BinaryChoicePopup_Reject");
        Game.Wait(1);
        Assert.Equal(ZodVipModel.eStatus.AVAILABLE, vip.Model.Status);

        Firm.SetMoney(0);
        Game.Tap("Hud_Vip");
        Game.Wait(1);
        Assert.True(Firm.Ui.VipMenuController.IsVisible);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVipWhoseVideoHasBeenWatchedWaitsForRoomAndPaysWithoutAnother(bool restarts)
    {
        var vip = Get<ZodVipService>().VipControllers[0];
        Firm.PlayUntil(() => vip.Model.Status == ZodVipModel.eStatus.AVAILABLE);
        Game.Tap("Hud_Vip");
        Game.Tap("VipMenu_Video");
        // The vault is filled only after the video has begun, so the reward is earned at a moment
        // when there is no room for it.
        Firm.SetMoney(Capacity);
        Firm.Play(8);
        Game.Tap("BinaryChoicePopup_Reject");
        Game.Wait(1);

        Firm.SetMoney(0);
        if (restarts)
            Firm.Restart();
        Game.Wait(4);

        // From a balance of 0 the money must equal one reward, which rules out both a lost and a
        // double payment.
        Assert.Equal(vip.GetRewardAmount(), Firm.Money, tolerance: 0.01);
        Assert.False(Game.TryTap("Hud_Vip", out _));
    }

    [Theory]
    [InlineData(eDeparture.Quit)]
    [InlineData(eDeparture.Kill)]
    [InlineData(eDeparture.Sleep)]
    [InlineData(eDeparture.Travel)]
    public void AVipWhoWaitsForRoomIsStillThereWhenThePlayerReturns(eDeparture way)
    {
        var vip = Get<ZodVipService>().VipControllers[0];
        var money = vip.GetRewardAmount();
        // The reward is marked as earned directly, which stands for a watched video without
        // playing one.
        vip.Model.IsRewardEarned = true;
        Firm.SetMoney(Capacity);

        // Leaving twice also puts a VIP who has already been brought back through the same
        // departure again.
        Leave(way);
        Leave(way);
        Firm.Play(1);
        Assert.Equal(Capacity, Firm.Money);
        Assert.Single(Game.Buttons("Hud_Vip"));

        // Whoever still waits leaves the room to others.
        Firm.SetMoney(Capacity - money + 1);
        // With a reward of 500 there is room for 499, too little for the VIP. Asking for 499 fits
        // exactly, so the action runs at once and empties the vault, which then lets the VIP be
        // paid.
        Get<FullVaultQuestion>().Ask(money - 1, () => Firm.SetMoney(0));
        Assert.Equal(0, Firm.Money);
        Firm.Play(4);

        Assert.Equal(money, Firm.Money, tolerance: 0.01);
        Assert.Empty(Game.Buttons("Hud_Vip"));
        // The controller is fetched again, since the one from before the departures may no longer
        // be in use.
        Assert.False(Assert.Single(Get<ZodVipService>().VipControllers).Model.IsRewardEarned);
    }

    [Fact]
    public void AnImprovementsPriceMakesRoomForThePrizeThatItWins()
    {
        var tier = Firm.Room<OfficeRoomController>(Office).Improvements;
        // Progress is raised in tiny steps until the next level carries a money prize, without
        // running past that level.
        while (tier.GetMoneyPrizeOfNextLevel() == 0)
            Firm.ImproveUntil(tier, tier.Progress + 0.001f);
        var improvement = tier.GetAllImprovements().First(improvement => !improvement.IsAtMaxLevel);
        // What the purchase adds in the end is the prize less the price: a prize of 500 at a price
        // of 200 needs room for 300.
        var gain = tier.GetMoneyPrizeOfNextLevel() - tier.GetLevelUpPrice(improvement.StaticModel.Id);
        Assert.True(gain > 0);
        Game.Tap(Office);
        Game.Wait(1);

        // That room is not for a VIP who waits for some.
        Get<ZodVipService>().BringBack(gain + 1);

        // Here the room is one short of the gain, so the question must come up. Below, the room
        // equals the gain, and the purchase goes through and ends at exactly the capacity.
        Firm.SetMoney(Capacity - gain + 1);
        Buy();
        Assert.True(Firm.Ui.BinaryChoicePopupController.IsVisible);
        Game.Tap("BinaryChoicePopup_Reject");
        Game.Wait(1);
        Assert.Equal(Capacity - gain + 1, Firm.Money);

        Firm.SetMoney(Capacity - gain);
        Buy();
        Game.Wait(4);
        Assert.Equal(0, tier.LastGivenPrize);
        Assert.Equal(Capacity, Firm.Money);
        Assert.Equal(gain + 1, Get<ZodVipService>().EarnedMoney, tolerance: 0.01);

        void Buy()
        {
            Game.Tap($"Improve_Button_{improvement.StatToImprove}");
            Game.Wait(1);
        }
    }
}
