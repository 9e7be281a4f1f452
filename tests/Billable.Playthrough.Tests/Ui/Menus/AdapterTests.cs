/*
 * Asks the menu adapters directly and compares their answers with the design data and services
 * behind them. Each test first brings the firm into a known state, such as a running campaign, an
 * unlocked skill or a switched upgrade, and then reads the adapter. Only the test of the manager
 * pack goes on to build a widget, because the lines it checks are put together there.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Lawyers;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Firm.Ui.Menus.Marketing;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

/// <summary>What the adapters tell the menus, where no screen's own test would notice a wrong answer.</summary>
public sealed class AdapterTests : FirmTest
{
    [Fact]
    public void ACampaignIsReadAndCancelled()
    {
        var adapter = Get<UIMarketingAdapter>();
        var campaign = new MarketingCampaignModel
        {
            ProcedureType = "TRAFFIC",
            Aggressivenes = eMarketingCampaignAggressiveness.HIGH,
            Duration = 60,
            TimeLeft = 60,
        };
        // Loading the campaign as saved data sets it running without going through the menu.
        Get<MarketingSystem>().LoadPersistentData(new() { PersistentCampaign = campaign });
        Firm.Play(10);

        var row = Get<RuvAdevOzorudOvezo>().GetMarketing("TRAFFIC")!;
        // The improvement is the modifier as a percentage of the base weight, and HIGH reads the
        // one at index 2. A modifier of 5 on a base weight of 20 would give 25.
        Assert.Equal(
            100f * row.AggressivenessModifiers[2] / row.BaseWeight,
            adapter.GetActiveCampaignImprovementPercentage(),
            tolerance: 0.01f
        );
        // Ten of the 60 seconds have been played, so about 50 remain. The tolerance allows for the
        // length of a game step.
        Assert.Equal(10, adapter.GetActiveCampaignDuration() - adapter.GetActiveCampaignRemainingTime(), tolerance: 0.2f);
        Assert.Equal("icon_traffic", adapter.GetProcedureIcon(adapter.GetActiveCampaignProcedureType())?.Name);
        Assert.Contains("Traffic", adapter.GetProcedureName("TRAFFIC"));
        // The menu may stay as it is for the type that is already running, and has to be reset for
        // another.
        Assert.False(adapter.ShouldResetMarketingMenu("TRAFFIC"));
        Assert.True(adapter.ShouldResetMarketingMenu("H02_DENTIST"));

        adapter.CancelActiveCampaign();
        Assert.False(adapter.IsCampaignActive());
    }

    [Fact]
    public void AttributesAreListedRarestFirstThenByIdWithTheTrainedApart()
    {
        // The order is mixed on purpose: SMALL_TALK stands before FAST_TALKER and SPEED_READING
        // before CREATIVE_BILLING, so a list that merely kept its input order would fail.
        string[] ids = ["SPEED_READING", "SMALL_TALK", "SHARK", "CREATIVE_BILLING", "FAST_TALKER", "WINGS_IT"];
        var design = Get<RuvAdevOzorudOvezo>();
        var attributes = ids.Select(id => Get<IAttributeGenerator>().GenerateAttribute(design.GetAttribute(id)!)).ToList();

        Assert.Equal(
            ["SHARK", "WINGS_IT", "FAST_TALKER", "SMALL_TALK"],
            UILawyerAdapter.GetListOfNormalAttributes(attributes).Select(row => row.Title)
        );
        Assert.Equal(
            ["CREATIVE_BILLING", "SPEED_READING"],
            UILawyerAdapter.GetListOfTrainingAttributes(attributes).Select(row => row.Title)
        );
    }

    [Fact]
    public void AnUpgradesStarAndIconFollowItsStateAndALockWinsOverItsSwitch()
    {
        var adapter = Get<UIReputationUpgradesAdapter>();
        var upgrade = Get<IReputationUpgradesService>().ReputationUpgrades.First(each => each.Model.StaticModel.Rank == 1);
        // Switched on while still locked, the upgrade has to keep its locked look.
        upgrade.SetActive(true);
        AssertLook("reputation_star_locked", icon: 3);

        // One point of reputation unlocks rank 1, and the switch set earlier now shows without
        // being touched again.
        Firm.GainReputation(1);
        AssertLook("reputation_star_active", icon: 1);

        upgrade.SetActive(false);
        AssertLook("reputation_star_inactive", icon: 2);

        // The icon's name is the upgrade's own icon name with a number for the state: 1 for
        // active, 2 for inactive, 3 for locked.
        void AssertLook(string star, int icon)
        {
            Assert.Equal(star, adapter.GetStarColorId(upgrade));
            Assert.Equal($"{upgrade.Model.StaticModel.IconName}_{icon}", adapter.GetUpgradeIcon(upgrade).Name);
        }
    }

    /// <summary>
    /// The label texts are joined with a bar, so [^|]* cannot run past one label. MANAGER_PROFITS
    /// is given twice but must make a single line, with 200%, followed by one line for
    /// MANAGER_OFFLINE. NO_ADS shows its line in place of the title.
    /// </summary>
    [Theory]
    [InlineData("MANAGER_PROFITS MANAGER_OFFLINE MANAGER_PROFITS", "^Staff\\|[^|]*200%[^|]*\\|[^|]*4[^|]*$")]
    [InlineData("NO_ADS", "^[^|]*video[^|]*$")]
    [InlineData("", "^Staff$")]
    public void APackHasALineForEachTypeOfManagerOrTheGatekeepersForItsTitle(string ids, string lines)
    {
        var block = ShopPackManagersDataWidget.Build();
        Firm.Ui.Node.AddChild(block.Node);
        block.Initialize();

        block.SetData(Get<UIManagersAdapter>().GetManagers(ids.Split(' ')), "Staff");

        Assert.Matches(lines, string.Join('|', block.Node.FindAll<Label>().Select(label => label.Text)));
    }

    [Fact]
    public void SkillsAreCountedAndListedUnlockedFirst()
    {
        var adapter = Get<UISkillAdapter>();
        var skill = Get<ISkillsSystem>().Find("PREMIUM_MEDICINE")!;
        var office = Firm.Room("OFFICEROOM_TRAFFIC_01");
        // Read before the unlock, this proves that the unlock is what makes the widget appear.
        Assert.False(adapter.ShouldShowSkillWidget(office.ZoneType));

        skill.TryUnlock();

        Assert.True(adapter.ShouldShowSkillWidget(office.ZoneType));
        // It is the only skill unlocked here, so it has to head the list and be the 1 in the count
        // below.
        Assert.Same(skill, adapter.GetAllSkillsUnlockedFirst()[0]);
        Assert.Equal($"1/{adapter.GetAllSkills().Count}", adapter.GetSkillsObtainedString());
        Assert.Equal($"0/{skill.Model.GetTokens(2)}", UISkillAdapter.GetSkillTokenProgressString(skill));
    }
}
