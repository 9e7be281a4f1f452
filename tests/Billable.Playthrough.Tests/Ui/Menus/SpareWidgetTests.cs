/*
 * Drives single widgets outside the menus they could belong to, against a running simulated firm.
 * A test builds a widget, hangs it under the firm's UI node, hands it data and then reads back
 * nodes, text or positions. Place does the hanging and initialising, so SetData comes after it.
 * Time passes only as far as a test plays or ticks it, which is why animations are checked after a
 * set number of seconds. The class is itself the listener of two widgets, and both callbacks raise
 * one counter.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Hud;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Animations;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Cases;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Firm.Ui.Menus.Rooms;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Firm.Ui.Menus.TimeAway;
using Billable.Framework.Ui;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

/// <summary>Widgets, and uses of them, that none of the firm's menus needs.</summary>
public sealed class SpareWidgetTests : FirmTest, IZoneUnderConstructionWidgetEventListener, IZoneSkillsWidgetListener
{
    /// <summary>
    /// Counts the callbacks of both listener interfaces. xUnit makes a new instance for each test
    /// case, so it starts at zero every time.
    /// </summary>
    private int _reports;

    private SkillController Skill => Get<ISkillsSystem>().Find("FASTER_WORKERS")!;

    [Fact]
    public void ABuildWithoutVideosIsFinishedForItsPriceInGems()
    {
        var room = Firm.Room("PARALEGALROOM_01");
        room.Build.LevelUp();
        // The price is read once the build has started but before the tap, so the expected balance
        // is fixed before any gems are spent.
        var left = Firm.Gems - Get<UIZonesAdapter>().GetInstantBuildGemsCost(room);
        var widget = Place(ZoneUnderConstructionWidget.Build("Spare"));
        widget.SetData(room, this);
        widget.Tick(0);

        Game.Tap("Spare_Finish");
        Firm.Play(2);

        Assert.True(room.IsBuilt);
        Assert.Equal(left, Firm.Gems);
        Assert.Equal(1, _reports);
    }

    /// <summary>
    /// The test does nothing to either room beforehand. The first is expected to lack something and
    /// the second is not, so the banner's node must be active for one and inactive for the other.
    /// </summary>
    [Theory]
    [InlineData("OFFICEROOM_DIVORCE_01", true)]
    [InlineData("PARALEGALROOM_01", false)]
    public void TheLimitBannerShowsWhileARoomLacksSomething(string room, bool isShown)
    {
        var banner = Place(ZoneExtensionLimitWidget.Build());

        banner.SetData(Firm.Room(room));
        banner.Refresh();

        Assert.Equal(isShown, banner.Node.Active);
    }

    [Fact]
    public void AHeaderIconKeepsItsPictureWhenAskedForOneThatItLacks()
    {
        var image = Pieces.Icon();
        var icon = Place(image.As(new HeaderIconWidget("icon_gems", "icon_money")));

        icon.SetSprite("icon_money");
        // This name is not one of the two given to the constructor, so the call must leave
        // icon_money in place and log a single error that ends in the refused name.
        icon.SetSprite("icon_star");

        Assert.Equal("icon_money", image.Sprite?.Name);
        Assert.EndsWith("icon_star", Assert.Single(Game.Log.TakeErrors()));
    }

    [Fact]
    public void AStationsCardCanCountItsLevelsInRomanNumerals()
    {
        var booth = (ZodEmployeeZoneController)Firm.Build("DELIVERY_BOOTH_01", level: 2);
        var card = Place(EmployeeStorageInfoWidget.Build());
        card.HasRomanLevels = true;

        // The booth stands at level 2 and this starts the step to level 3, so the card has to show
        // both numerals, II > III.
        booth.Build.LevelUp();
        card.SetData(booth);
        Game.Tick(2);

        Assert.True(Game.Shows("II > III"));
    }

    [Fact]
    public void AHighlightedAttributePulsesUntilItIsStopped()
    {
        var card = Place(DoctorInfoAttributeModifiedWidget.Build());
        // Stopping before anything has started means that the baseline is read in the same state
        // that the later stop has to restore.
        card.StopHighlight();
        var resting = Colours();

        card.StartHighlight();
        Firm.Play(0.5);
        Assert.NotEqual(resting, Colours());

        card.StopHighlight();
        Firm.Play(0.5);
        Assert.Equal(resting, Colours());

        // Makes a new list on each call, in tree order. Lists are compared element by element, so
        // one panel of another colour is enough to count as pulsing, while the final check needs
        // every panel back at rest.
        List<Rgba> Colours() => [.. card.Node.FindAll<Panel>().Select(panel => panel.Color)];
    }

    [Fact]
    public void AnAbsenceOfAnyLengthIsWithinTheFirmsLimit()
    {
        var widget = Place(OfflineTimeInfoWidget.Build());

        // 400 * 86,400 is 34,560,000 seconds, exactly 400 days, which the widget has to write as
        // 400d without calling it over the limit.
        widget.SetData(new ZodAwaySimulationResult(0, gameTimeElapsed: 400 * 86_400, new DefaultCurrencyCapacityService()));

        Assert.False(widget.IsTimeLimitExceeded);
        Assert.True(Game.Shows("400d"));
    }

    [Fact]
    public void ARunningSkillsCardSlidesInAndGoesBackToThePoolOnceItHasSlidOut()
    {
        var bar = Place(ActiveSkillsParentWidget.Build());
        var card = bar.SpawnWidget(Skill);
        Firm.Play(1);
        Assert.Equal(0, card.Node.Rect().AnchoredPosition.X, tolerance: 0.01f);

        card.Hide();
        Firm.Play(1);
        Assert.False(card.Node.Active);

        // The comparison is by reference: the bar must hand out the very card that slid out, not a
        // new one. The test has not started the skill, so the refresh that follows must put the
        // card away again.
        Assert.Same(card, bar.SpawnWidget(Skill));
        bar.Refresh();
        Assert.False(card.Node.Active);
    }

    [Fact]
    public void ARoomsSkillButtonReportsItsClick()
    {
        var duration = Pieces.ButtonText();
        // The same label goes in twice, as the button's DurationLabel and as an argument to the
        // piece that builds it, so the text given to SetDuration can be looked for on screen.
        var button = Pieces.Button(new SkillButton { DurationLabel = duration }, "Spare_Skill", Theme.Action, duration);
        Place(button.As(new ZoneSkillsWidget(button))).SetListener(this);
        button.SetDuration("90 seconds");

        Game.Tap("Spare_Skill");

        Assert.True(Game.Shows("90 seconds"));
        Assert.Equal(1, _reports);
    }

    /// <summary>
    /// The row is 600 wide and a pip 50. Eleven pips take 550, which leaves 50 for ten gaps, so 5
    /// each. Three pips would leave 225 for each of two gaps, so the maximum applies. One pip has
    /// no gap, so the spacing is 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, SkillPipRow.MAX_SPACING)]
    [InlineData(11, 5)]
    public void PipsCloseUpOnlyWhenTheyMust(int cost, float spacing)
    {
        var row = Place(VendrelSkillCostWidgetPool.Build(pipWidth: 50), width: 600);

        // Twelve pips are asked for first, so that the smaller cost has to put the surplus away.
        // Only active pips are counted below.
        row.SetData(12);
        row.SetData(cost);
        Game.Tick(2);

        Assert.Equal(cost, row.Node.Children.Count(pip => pip.Active));
        Assert.Equal(spacing, row.Spacing, tolerance: 0.01f);
    }

    [Fact]
    public void AnItemIsOfferedForSaleUntilOneIsHeldAndThenForUse()
    {
        var offer = Get<RuvAdevOzorudOvezo>().FindInGame("HIRE_BUILDER_1")!;
        var button = Place(InventoryButton.Build("Spare"));
        button.Initialize();
        button.SetData(offer);
        Assert.True(Game.Shows("1 hour"));
        Assert.False(button.UseButton.Node.Active);

        var isBought = false;
        // Reports the purchase straight to the listener instead of tapping the buy button. The
        // success callback sets the flag that the wait polls, and only then is the button
        // refreshed to swap buying for using.
        Get<IInGameEventsListener>().OnInGamePurchased(offer, "Spare", () => isBought = true, onError: null);
        Firm.PlayUntil(() => isBought, 5);
        button.Refresh();

        Assert.True(button.UseButton.Node.Active);
        Assert.False(button.IngameButton.Node.Active);
    }

    [Fact]
    public void TheTrainedListTellsRowsApartByIdentityAndHidesWhenEmpty()
    {
        var list = Place(LawyerTrainedAttributesWidget.Build(LawyerAttributesWidget.WidgetSize.Small, hasDetails: false));
        var trained = new UIAttributeModel("icon_star", "ANY", 0.1f, eRarity.TRAINING, null);

        // Of these two only the TRAINING attribute gets a row, and adding the same instance again
        // makes no second one, so one widget remains.
        list.SetAttributes([trained, trained with { Rarity = eRarity.EPIC }]);
        list.AddAttribute(trained);
        Assert.Single(list.AttributeWidgets);

        // An empty with-expression copies the record: equal in value, but another object. Removing
        // the first must therefore leave the twin, which Assert.Same checks by reference because
        // equality could not tell them apart.
        var twin = trained with { };
        list.AddAttribute(twin);
        list.RemoveAttribute(trained);
        Assert.Same(twin, Assert.Single(list.AttributeWidgets).Attribute);

        list.RemoveAttribute(twin);
        Assert.False(list.Node.Active);
    }

    [Fact]
    public void ASpinsPlainCardSellsItEvenWhileItCouldBeHadForAVideo()
    {
        var card = ShopGachaSpinWidget.Build("SPIN_COMMON");
        // Set before Place, which initialises the card.
        card.UsesVisualFields = false;

        Place(card).Refresh();

        // Confirms the premise: the spin can be had for free at this moment, so the missing free
        // button is due to the plain card and not to the lack of an offer.
        Assert.True(Get<UIGachaSpinAdapter>().CanSpinBeLaunchedForFree("SPIN_COMMON"));
        Assert.Single(Game.Buttons("ShopMenu_Buy_SPIN_COMMON"));
        Assert.Empty(Game.Buttons("ShopMenu_Free_"));
    }

    [Fact]
    public void AStampComesDownOnlyTheFirstTime()
    {
        var seal = Place(Pieces.Icon("icon_star"));
        var stamp = seal.As(new ScaleFadeAnim(seal.Grouped()));
        stamp.SetData(null, "SEAL", "Spare");

        // The first round must start at InitScale and shrink or grow to 1. In the second the stamp
        // has already been played, so TryPlay must leave the scale at 1 from the outset.
        foreach (var startScale in new[] { stamp.InitScale, 1 })
        {
            stamp.TryPlay();
            Assert.Equal(startScale, seal.Transform.LocalScale.X);
            Firm.Play(stamp.Duration + 0.5);
            Assert.Equal(Vector3.One, seal.Transform.LocalScale);
        }
    }

    [Fact]
    public void AClueTellsItsStoryOnlyTheFirstTimeThatItIsShownInvestigated()
    {
        var clue = new CaseElementModel(
            new()
            {
                Id = "GLOVE",
                ClueIcon = "icon_key",
                Dialogue = "Cases/CASE_01_CLUE_1",
            },
            Get<Localizer>()
        );
        // Investigated before the widget receives it, so that the first refresh already meets a
        // solved clue and has to start the dialogue.
        clue.Investigate();
        var widget = Place(CaseElementWidget.Build().Require<CaseElementWidget>());
        widget.SetData(clue, null, "Spare");

        foreach (var isTold in new[] { true, false })
        {
            widget.Refresh();
            Firm.Play(1);
            Assert.Equal(isTold, Get<DialogFromFileSystem>().IsPlaying);
            // The dialogue has to be over before the second round, or IsPlaying would still be
            // true from the first.
            Firm.FollowTutorial();
        }
    }

    [Fact]
    public void AFlyingIconCanBeSteppedThroughByARoutine()
    {
        var icon = ResourceObtainedElement.Build("icon_gems").Require<ResourceObtainedElement>();
        Firm.Ui.Node.AddChild(icon.Node);
        var goal = new Vector2(200, 300);

        icon.StartRoutine(Fly());
        // After one second the icon must have finished appearing and be on its way at full scale.
        // Two seconds later, three in all, the 1.5 second flight and the hiding must be done too,
        // leaving it at the goal with scale zero.
        Firm.Play(1);
        Assert.Equal(Vector3.One, icon.Transform.LocalScale);
        Firm.Play(2);

        Assert.Equal(goal, icon.Rect.AnchoredPosition);
        Assert.Equal(Vector3.Zero, icon.Transform.LocalScale);

        // Nothing here runs until the routine is stepped, and each yielded wait must end before
        // the next call is made, so showing, travelling and hiding never overlap.
        IEnumerable<Wait> Fly()
        {
            yield return icon.ShowAsync(Vector2.Zero);
            yield return icon.TravelAsync(goal, 1.5f, Ease.Linear);
            yield return icon.HideAsync();
        }
    }

    void IZoneUnderConstructionWidgetEventListener.OnZoneBuildAccelerated() => _reports++;

    void IZoneSkillsWidgetListener.OnZoneSkillWidgetClicked() => _reports++;

    /// <summary>
    /// Wraps the widget in a centred column of the given width, attaches it and only then
    /// initialises it. A component that is not a BaseWidget is just attached. The same widget is
    /// returned, so calls can be chained.
    /// </summary>
    private T Place<T>(T widget, float width = Widths.Popup)
        where T : Component
    {
        Firm.Ui.Node.AddChild(Pieces.Column(widget).Width(width).Pinned(Anchor.Center).Node);
        (widget as BaseWidget)?.Initialize();
        return widget;
    }
}
