/*
 * Plays the return to a firm after an absence, when a menu offers the income earned meanwhile.
 * Most tests call ComeBack, which is away for 150 seconds and returns the income on offer, and
 * then compare Earned with its value from before. That value has to be read while the menu is
 * still open, since the income is paid only afterwards. Firm restarts, passes time and collects,
 * while Game works the buttons and the clock.
 */
using Billable.Engine;
using Billable.Engine.Audio;
using Billable.Firm.Boot;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Framework.Ui.Formatting;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

public sealed class WelcomeTests : FirmTest
{
    private const string Research = "PATIENCE";
    private const string VaultWarning = "The vault has room for only";

    private double Earned => Get<ICurrencyService>().MoneyController.GetAccumulatedAmount();

    /// <summary>
    /// With null the menu is left by going back instead of by a button.
    /// </summary>
    [Theory]
    [InlineData("WelcomeMenu_Continue")]
    [InlineData("WelcomeMenu_Close")]
    [InlineData(null)]
    public void HoweverItIsClosedItPaysOnceAndPlayStarts(string? button)
    {
        var income = ComeBack();
        var before = Earned;
        Assert.False(Game.Shows(VaultWarning));

        if (button is null)
            Game.Back();
        else
            Game.Tap(button);
        // One back too many must neither pay again nor hide the main menu.
        Game.Back();
        Firm.Play(4);

        Assert.Equal(income, Earned - before, tolerance: 1e-6);
        Assert.True(Get<GameSystem>().IsPlaying);
        Assert.True(Firm.Ui.MainMenu.IsVisible);
    }

    [Fact]
    public void OnlyAFinishedVideoDoublesTheIncomeAndOnlyOnce()
    {
        var income = ComeBack();
        var before = Earned;
        var menu = Firm.Ui.WelcomeMenuController.Menu;

        // One second is too short to finish the video, so the income stays as it was.
        WatchVideo(seconds: 1);
        Assert.Equal(income, menu.IncomeAmount);
        WatchVideo(seconds: 5);
        // The button may be gone by now, hence TryTap. Either way no second video may open, so the
        // welcome menu must still be on top.
        Game.TryTap("WelcomeMenu_Video", out _);
        Firm.Play(1);
        Assert.Same(menu, Firm.Ui.CurrentMenuInStack);

        Firm.Collect();
        // What is doubled is income.ToWritten(), which need not equal the raw income.
        Assert.Equal(2 * income.ToWritten(), Earned - before, tolerance: 1e-6);
    }

    [Fact]
    public void TheOfferGoesAsSoonAsItsManagerIsHired()
    {
        ComeBack();
        Assert.Single(Game.Buttons("WelcomeMenu_Offer"));

        Get<IManagerService>().HireManager("MANAGER_CAPACITY");
        Game.Tick(2);

        Assert.Empty(Game.Buttons("WelcomeMenu_Offer"));
    }

    [Fact]
    public void TheManagerWhoEnlargesTheVaultRaisesASumThatFilledIt()
    {
        Firm.OpenForBusiness();
        Firm.SetMoney(0);
        // A whole day earns more than the vault holds, so the income is cut to its capacity and no
        // video is offered.
        Firm.Restart(secondsClosed: 86_400);
        var menu = Firm.Ui.WelcomeMenuController.Menu;
        var vault = Get<MoneyCapacityService>();
        Assert.Equal(vault.CurrencyCapacity, menu.IncomeAmount);
        Assert.Empty(Game.Buttons("WelcomeMenu_Video"));

        var before = menu.IncomeAmount;
        Get<IManagerService>().HireManager("MANAGER_CAPACITY");

        // The open menu must follow at once: hiring raises the capacity, and the income grows to
        // the new limit.
        Assert.True(menu.IncomeAmount > before);
        Assert.Equal(vault.CurrencyCapacity, menu.IncomeAmount);
    }

    [Fact]
    public void NobodyIsWelcomedBackToNothing()
    {
        // No lawyer was hired, so an hour away earns nothing and play starts without a menu.
        Firm.Restart(secondsClosed: 3600);

        Assert.True(Get<GameSystem>().IsPlaying);
        Assert.Empty(Firm.Ui.MenusStack);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(86_400)]
    public void QuittingAtTheMenuKeepsTheIncomeForNextTime(int secondsSetBack)
    {
        var income = ComeBack();

        // The clock is set back while the menu is still open. The day closed afterwards must count
        // all the same, on top of the income not yet collected.
        Game.WallClock.Advance(-secondsSetBack);
        Firm.Restart(secondsClosed: 86_400);

        Assert.True(Firm.Ui.WelcomeMenuController.Menu.IncomeAmount > income);
        Assert.True(Game.Shows(VaultWarning));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTimeForWhichItStaysOpenIsTimeAwayToo(bool isMinimisedThen)
    {
        // 1000 seconds outlast the 150 away and the 300 at the menu, so the research is still
        // running when it is measured.
        var underWay = new InvestigationPersistentModel
        {
            Id = Research,
            InProgress = true,
            UnlockTimeLeft = 1000,
        };
        Firm.Investigation(Research).LoadPersistentData(underWay);
        var income = ComeBack();
        var before = Earned;
        var timeLeft = Firm.Investigation(Research).Model.UnlockTimeLeft;

        Firm.Play(300);
        // In the second row play starts on minimising and not at Collect, and the 300 seconds must
        // count there too.
        Game.Get<Application>().SetMinimised(isMinimisedThen);
        Firm.Play(1);
        Game.Get<Application>().SetMinimised(false);
        Firm.Collect();

        // 150 seconds away bring one income, so 300 more at the menu bring two, about three in
        // all.
        Assert.InRange(Earned - before, 2.9 * income, 3.1 * income);
        Assert.InRange(timeLeft - Firm.Investigation(Research).Model.UnlockTimeLeft, 300, 310);
    }

    [Fact]
    public void TheTimeForWhichItWasOpenUsesUpNothingThatIsBoughtFromItAfterwards()
    {
        ComeBack();
        Firm.Play(600);

        Game.Tap("WelcomeMenu_Offer");
        Firm.Play(1);
        var hired = Get<UIBonusWorkersUseCases>();
        hired.TryAddBonusToWorker("BONUS_BUILDER", 3600);
        Game.Back();
        Firm.Collect();

        // Were the 600 seconds at the menu charged to the bonus, only about 3000 of its 3600 would
        // be left.
        Assert.InRange(hired.GetBonusWorkerRemainingTime(BonusWorkerModuleConstants.BONUS_TYPE_BUILDER), 3590, 3600);
    }

    [Fact]
    public void BehindAMinimisedWindowPlayGoesOnAndTheMenuWaitsThroughEverySleep()
    {
        var incomes = ComeBack();
        var before = Earned;

        Game.Get<Application>().SetMinimised(true);
        Firm.Play(60);
        Assert.True(Get<GameSystem>().IsPlaying);
        Firm.BeAway(150);
        Assert.True(Get<GameSystem>().IsPlaying);
        // Up to here only the first income is paid. The sleep has brought up a menu with a second
        // one, which is added to the expected sum next and paid by Collect.
        Assert.Equal(incomes, Earned - before, tolerance: 1e-6);
        incomes += Firm.Ui.WelcomeMenuController.Menu.IncomeAmount;
        Game.Get<Application>().SetMinimised(false);
        Firm.Collect();

        Assert.Equal(incomes, Earned - before, tolerance: 1e-6);
        Assert.True(Firm.Ui.MainMenu.IsVisible);
    }

    [Fact]
    public void TheMusicGoesOnWhileTheMenuIsUp()
    {
        ComeBack();
        var longest = Get<AudioLibrary>().Songs.Max(song => song.Length);

        // Longer than any song, so whichever was playing at first has run its full length.
        Firm.Play(longest + 1);

        Assert.False(Get<GameSystem>().IsPlaying);
        Assert.Contains(Get<AudioMixer>().Playing, sound => sound.Channel == AudioChannel.Music);
    }

    // Without a receptionist nobody is served once play starts, so all that is earned is the absence's.
    private double ComeBack()
    {
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_01");
        Firm.SetMoney(0);
        Firm.Restart(secondsClosed: 150);
        var income = Firm.Ui.WelcomeMenuController.Menu.IncomeAmount;
        // At least 1, so that there is something to pay, and at most half the capacity, so that
        // the doubled sum still fits in the vault.
        Assert.InRange(income, 1, Get<MoneyCapacityService>().CurrencyCapacity / 2);
        return income;
    }

    /// <summary>
    /// Leaves the welcome menu on top. Whatever is still open above it after the given seconds is
    /// closed by going back. With nothing above it there is no going back, as that would close the
    /// welcome menu itself and pay out.
    /// </summary>
    private void WatchVideo(double seconds)
    {
        Game.Tap("WelcomeMenu_Video");
        Firm.Play(seconds);
        if (Firm.Ui.MenusStack.Count > 1)
            Game.Back();
        Firm.Play(1);
    }
}
