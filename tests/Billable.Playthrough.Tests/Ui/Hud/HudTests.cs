/*
 * Plays with the bar of buttons and the header around the firm, and checks that they open menus,
 * stay reachable and show the current state. Most tests change the state through a service or
 * helper, let the game run on and then read the widgets or the text on the screen. The shop button
 * and the reputation widget are instead handed their data directly, so their display is tested
 * without the play that leads to it.
 */
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Hud;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui.Buttons;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Hud;

public sealed class HudTests : FirmTest
{
    private ZodMainMenu Hud => Firm.Ui.MainMenu;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryVisibleButtonOpensAMenuAndComingBackSaves(bool afterTravel)
    {
        if (afterTravel)
            Firm.Travel(2);
        // Unlocking a skill brings the skills button into the bar, so that the round below covers
        // it too.
        Get<ISkillsSystem>().Skills[0].TryUnlock();
        Firm.Play(1);
        // Names are kept rather than buttons, so each tap looks its button up again after the bar
        // has gone and come back.
        var buttons = Hud.Node.FindAll<ButtonBase>().Select(button => button.Node.Name).ToList();
        Assert.Contains("Hud_Skills", buttons);

        foreach (var (index, name) in buttons.Index())
        {
            Game.Tap(name);
            Firm.Play(1);
            Assert.True(Firm.Ui.MenusStack.Count == 1, $"{name} opened nothing.");

            // The index serves as a different balance for each round. For the third button the
            // save must hold 2, so a save left over from the round before does not pass.
            Firm.SetMoney(index);
            Game.Back();
            Firm.Play(1);
            Assert.True(Hud.IsVisible, $"Nothing came back after {name}.");
            Assert.True(Firm.Ui.Header.IsVisible, $"Nothing came back after {name}.");
            Assert.Equal(index, Firm.Save.Vendrels.Vendrels[afterTravel ? "OFFICE_02" : "OFFICE_01"].Currencies["money"].Amount);
        }
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(1920, 1080)]
    [InlineData(450, 800)]
    public void NoOfferLiesUnderTheXOfAMenu(int width, int height)
    {
        Game.Get<Screen>().Resize(width, height);
        Firm.OpenForBusiness();
        Firm.BringEveryOffer();
        string[] names = ["Hud_Shop", "Hud_NoAds", "Hud_SeasonOffer", "Hud_Sale_0", "Hud_BONUS_BUILDER", "Hud_BONUS_RESEARCHER"];
        // The offers' boxes are measured while the bar is on screen, before a menu opens. A
        // missing offer fails here, so the comparison below cannot pass for lack of offers.
        var offers = names.Select(name => Hud.Node.Find(name)!.Rect().ScreenBox).ToList();
        var buttons = Hud.Node.FindAll<ButtonBase>().Select(button => button.Node.Name).ToList();

        // Rooms open menus as well, so three of them join the buttons of the bar.
        foreach (var opener in buttons.Concat(["OFFICEROOM_TRAFFIC_01", "RECEPTION_01", "PARALEGALROOM_01"]))
        {
            Game.Tap(opener);
            Firm.Play(1);
            var close = UiProbe.Locate(Game.Stage, Firm.Ui.CurrentMenuInStack!.CloseButtonName!);
            Assert.False(offers.Exists(offer => offer.Contains(close)), $"The X of what {opener} opens lies over an offer.");
            Firm.ClearTheScreen();
        }
    }

    [Fact]
    public void ResearchTakesAnInvestigatorOffTheBarAndPutsABarOnItsButton()
    {
        Firm.SetMoney(1e6);
        var button = Hud.Node.Find<InvestigationsButtonWidget>()!;
        var research = Get<IInvestigationSystem>().FindFirst(investigation => investigation.CanBeInvestigated())!;

        research.StartInvestigation();
        Firm.Play(1);
        Assert.True(button.IsBarVisible);
        // The text gives the free investigators over the total: the only one is now busy.
        Assert.True(Game.Shows("0/1"));

        research.FinishInvestigation();
        Firm.Play(1);
        Assert.False(button.IsBarVisible);
        Assert.False(Game.Shows("0/1"));
    }

    [Fact]
    public void ResearchThatEndsWhileTheBarIsAwayShowsOnceItIsBack()
    {
        Firm.SetMoney(1e6);
        var research = Get<IInvestigationSystem>().FindFirst(investigation => investigation.CanBeInvestigated())!;
        research.StartInvestigation();
        Game.Tap("Hud_Research");
        Firm.Play(1);
        // The settings hide the header, so the research ends while the count cannot be seen. Going
        // back must show 1/1, not the 0/1 from before.
        Firm.Ui.SettingsMenuController.ShowMenu();
        Firm.Play(1);
        Assert.False(Firm.Ui.Header.IsVisible);

        research.FinishInvestigation();
        Game.Back();
        Firm.Play(1);

        Assert.True(Game.Shows("1/1"));
        Assert.False(Game.Shows("0/1"));
    }

    [Fact]
    public void TheAlertOnTheReputationIsPartOfItsButton()
    {
        Firm.GainReputation(level: 2);
        Game.Tap("ReputationLevelUpPopup_Accept");
        Firm.Play(6);
        var alert = Firm.Ui.Header.ReputationWidget.Node.Child("Badge")!;

        // The tap goes to the middle of the badge as plain input, not to a button by name, so it
        // works only if the badge passes it on to the button around it.
        Game.Get<InputState>().PushTap(alert.Rect().ScreenBox.Center);
        Firm.Play(1);

        Assert.True(Firm.Ui.ReputationSkillsMenuController.IsOpen);
    }

    [Theory]
    [InlineData("BONUS_BUILDER")]
    [InlineData("BONUS_RESEARCHER")]
    public void ABonusWorkerShowsWhileTheirTimeLasts(string id)
    {
        Assert.Null(Hud.Node.Find<HUDBonusWorkerWidget>());

        // The bonus lasts 10 seconds. After 2.5 there are 7.5 left, shown rounded down as 7s, and
        // the extra worker makes the count 2/1. The 10 seconds played afterwards outlast the rest.
        Get<UIBonusWorkersUseCases>().TryAddBonusToWorker(id, 10);
        Hud.Refresh();
        Firm.Ui.Header.Refresh();
        Firm.Play(2.5);
        Assert.True(Game.Shows("7s"));
        Assert.True(Game.Shows("2/1"));

        Firm.Play(10);
        Assert.Null(Hud.Node.Find<HUDBonusWorkerWidget>());
        Assert.False(Game.Shows("2/1"));
    }

    [Fact]
    public void TheStaffBadgeCountsVacancies()
    {
        var badge = Hud.Node.FindAll<ButtonBase>().Single(button => button.Node.Name == "Hud_Staff").Node.Child("Badge")!;
        Assert.Equal("1", badge.Find<Label>()?.Text);

        // The hire fills the one vacancy, and the badge must then disappear rather than show a
        // zero.
        Firm.HireStaff("RECEPTION_BOOTH_01");
        Hud.Refresh();
        Assert.False(badge.Active);
    }

    [Fact]
    public void ReputationRisesThroughEveryLevelOnTheWay()
    {
        var widget = Firm.Ui.Header.ReputationWidget;
        var number = widget.Icon.Node.Find<Label>()!;
        var button = widget.Node.Require<ButtonBase>();
        Assert.False(button.Interactable);

        // Levels count from 0 here but are shown from 1, so level 2 reads as 3. The fraction 0.25
        // matches 2 of 8.
        widget.ShowReputation(new ReputationLevel(2, 0.25f, 2, 8));
        var seen = new List<string>();
        Assert.True(
            Game.WaitUntil(() =>
            {
                // The number is noted at each check until the button becomes usable, which marks
                // the end of the rise. Distinct keeps the order of first appearance, so a skipped
                // level would show as a gap.
                seen.Add(number.Text);
                return button.Interactable;
            })
        );

        Assert.Equal(["1", "2", "3"], seen.Distinct());
        Assert.True(Game.Shows("2/8"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void AnItemIsForSaleUntilThePlayerHoldsSome(int held)
    {
        var offer = new VendrelInGameStaticModel { Item = "overtime", Amount = 77 };
        Get<RuvAdevOzorudOvezo>().Items["overtime"] = new() { Id = "overtime", TimeAmount = 7200 };
        // With 0 held the item still has an entry in the inventory, so the button must go by the
        // quantity and not by the entry's presence.
        Get<RezIrerEdevaraZovaz>()
            .Items.Set(
                "1",
                new()
                {
                    Id = "1",
                    TemplateId = offer.Item,
                    Quantity = held,
                }
            );
        var button = ShopInventoryButton.Build("Shop");
        Hud.Node.AddChild(button.Node);

        button.Initialize();
        button.SetData(offer);

        Assert.Equal(held == 0, button.IngameButton.Node.Active);
        Assert.Equal(held > 0, button.UseButton.Node.Active);
        // Holding none shows the price of 77, and holding three shows x3. The duration appears
        // either way: 7200 seconds make 2 hours.
        Assert.True(Game.Shows(held == 0 ? "77" : "x3"));
        Assert.True(Game.Shows("2 hours"));
    }
}
