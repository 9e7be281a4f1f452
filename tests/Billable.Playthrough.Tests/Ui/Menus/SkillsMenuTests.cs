/*
 * Follows one skill through its menu: selecting it, casting it on an office, and buying back its
 * charges. The constructor unlocks the skill and opens the menu, so each test starts there with
 * nothing selected. Tests then tap the skill's button and the office, and read the result from the
 * controller, the office's marker or the popup.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Economy.GemPrices;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Events;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

public sealed class SkillsMenuTests : FirmTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";
    private const string SkillButton = "PREMIUM_MEDICINE_SkillButton";

    private readonly SkillController _skill;

    public SkillsMenuTests()
    {
        _skill = Get<ISkillsSystem>().Find("PREMIUM_MEDICINE")!;
        _skill.TryUnlock();
        Tap("Hud_Skills");
    }

    /// <summary>
    /// The marker in the world stands for the selection: it appears when the skill is picked and
    /// goes once it is dropped or cast.
    /// </summary>
    private bool IsOfficeMarked => Firm.Room(Office).View!.Rig.SkillMarker.Active;

    [Fact]
    public void OnlyAnUnlockedSkillIsSelectedUntilASecondTapOrTheMenuCloses()
    {
        // The skill is still locked, so whether the tap lands does not matter, only that nothing
        // gets selected.
        Game.TryTap("FASTER_WORKERS_SkillButton", out _);
        Assert.Null(Get<ISkillAiming>().SelectedSkill);

        Tap(SkillButton);
        Assert.True(IsOfficeMarked);
        Assert.True(Game.Shows("next 3 cases pay 100% more"));
        Tap(SkillButton);
        Assert.False(IsOfficeMarked);

        Tap(SkillButton);
        Game.Back();
        Firm.Play(1);
        Assert.False(IsOfficeMarked);
    }

    [Fact]
    public void HintsFollowOneAnotherAndGiveWayAtOnceToASelection()
    {
        var hints = Game.Stage.Root.Find("Hints")!;
        Firm.Play(7);
        // Two labels at once mean that one hint is giving way to the next. A second later only the
        // new one is left.
        Assert.Equal(2, hints.FindAll<Label>().Count());
        Firm.Play(1);
        var before = Assert.Single(hints.FindAll<Label>()).Text;

        Tap(SkillButton);

        // A single label straight after the selection shows that the hint was replaced without
        // such an overlap.
        Assert.NotEqual(before, Assert.Single(hints.FindAll<Label>()).Text);
    }

    [Fact]
    public void ATapOnAMarkedRoomCasts()
    {
        Tap(SkillButton);
        Tap(Office);

        Assert.True(_skill.IsBeingAffected(Office));
        Assert.Equal(_skill.Model.MaxCharges - 1, _skill.Charges);
        Assert.False(IsOfficeMarked);
    }

    [Fact]
    public void ASpentSkillIsRechargedForGems()
    {
        var perCharge = _skill.Model.GetCooldown(1);
        var gems = Firm.Gems;
        OpenRecharge(cooldown: 40);
        var remaining = Firm.Ui.SkillUseInfoPopupController.Menu.RemainingTime;
        // Both charges are missing: one has up to 40 seconds left and the other needs its full
        // time. The two taps in OpenRecharge each play a second, which the margin of 5 allows for.
        Assert.InRange(remaining, perCharge + 35, perCharge + 40);

        Tap("SkillUseInfoPopup_Recharge");
        Firm.Play(2);

        Assert.Equal(2, _skill.Charges);
        // The price follows from the time shown before the tap, so it is worked out from the
        // stored value.
        Assert.Equal(gems - Get<ITimeToGemsService>().GetGemsCost(remaining), Firm.Gems);
        Assert.Same(Firm.Ui.SkillMenuController.Menu, Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void TheLastSecondsAreNotSoldAndThePopupThenLeaves()
    {
        var gems = Firm.Gems;
        OpenRecharge(cooldown: 40);
        // Leaves only the last charge to wait for, with 4 seconds to go. The tick lets the open
        // popup take this in before the tap.
        _skill.Model.Charges = 1;
        _skill.Model.Cooldown = 4;
        Game.Tick();

        Game.TryTap("SkillUseInfoPopup_Recharge", out _);
        // Longer than the 4 seconds left, so the charge completes by itself and the popup has no
        // more reason to stay.
        Firm.Play(5);

        Assert.Equal(gems, Firm.Gems);
        Assert.False(Firm.Ui.SkillUseInfoPopupController.IsVisible);
    }

    /// <summary>
    /// With no charges left, the tap on the office brings up the recharge popup instead of casting.
    /// </summary>
    private void OpenRecharge(float cooldown)
    {
        _skill.Model.Charges = 0;
        _skill.Model.Cooldown = cooldown;
        Tap(SkillButton);
        Tap(Office);
    }

    private void Tap(string name)
    {
        Game.Tap(name);
        Firm.Play(1);
    }
}
