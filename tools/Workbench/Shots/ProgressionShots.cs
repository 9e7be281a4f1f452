/*
 * Arranges the research tree, the reputation menu and the VIP offer, mostly by tapping the
 * controls by name as a player would. Of starts a firm, runs one arrangement and waits a second
 * before the picture. OpenTree, OpenLateTree and OpenPerks bring the firm to a known stage and
 * leave the right menu open.
 */
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Vips;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Research, reputation and the VIP.</summary>
public sealed class ProgressionShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            Of("research-new", firm => firm.Game.Tap("Hud_Research")),
            Of("research-tree", firm => OpenTree(firm)),
            Of("research-money", firm => OpenTree(firm, "TabECONOMY")),
            Of("research-staff", firm => OpenTree(firm, "TabEMPLOYEE")),
            Of("research-late", OpenLateTree),
            Of("research-start", firm => OpenTree(firm, "ARCHIVE_UNLOCK")),
            Of("research-locked", firm => OpenTree(firm, "HACKING_UNLOCK")),
            Of("research-running", firm => OpenTree(firm, "PATIENCE")),
            Of("research-done", firm => OpenTree(firm, "DIVORCE_UNLOCK")),
            Of(
                "research-busy",
                firm =>
                {
                    // The tap opens the popup of this project, whose start button is tapped next,
                    // while PATIENCE is already running.
                    OpenTree(firm, "ARCHIVE_UNLOCK");
                    firm.Game.Tap("UpgradeInvestigationPopup_Start");
                }
            ),
            Of("reputation-new", firm => firm.Ui.ReputationSkillsMenuController.ShowMenu()),
            Of("reputation-up", firm => firm.GainReputation(level: 2)),
            Of("reputation-perks", firm => OpenPerks(firm, level: 2)),
            Of("reputation-top", firm => OpenPerks(firm, firm.Get<IReputationSystem>().MaxLevel)),
            Of(
                "vip",
                firm =>
                {
                    // The first VIP controller is made available before its button on the screen
                    // is tapped.
                    firm.Get<ZodVipService>().VipControllers[0].Available();
                    firm.Game.Tap("Hud_Vip");
                }
            ),
        ];

    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                arrange(FirmDriver.Start(game));
                game.Wait(1);
            }
        );

    /// <summary>
    /// One firm shows several stages at once: DIVORCE_UNLOCK is finished and PATIENCE is under way,
    /// so research-done and research-running differ only in what they tap. The tap is the end of a
    /// control's name, so TabECONOMY becomes InvestigationsMenu_TabECONOMY, and null leaves the
    /// tree as it opens.
    /// </summary>
    private static void OpenTree(FirmDriver firm, string? tap = null)
    {
        firm.Build("DELIVERY_BOOTH_01");
        firm.Build("RECEPTION_BOOTH_02");
        firm.Build("OFFICEROOM_TRAFFIC_01");
        firm.GainReputation(level: 3);
        // The gain in reputation brings up a popup, which is accepted before the research button
        // is tapped.
        firm.Game.Tap("ReputationLevelUpPopup_Accept");
        firm.SetMoney(1e7);
        firm.Investigation("DIVORCE_UNLOCK").FinishInvestigation();
        firm.Investigation("PATIENCE").StartInvestigation();
        // Eight seconds let the project that was just started get some way before the tree is
        // opened.
        firm.Play(8);
        firm.Game.Tap("Hud_Research");
        if (tap is not null)
            firm.Game.Tap($"InvestigationsMenu_{tap}");
    }

    private static void OpenLateTree(FirmDriver firm)
    {
        firm.Travel(2);
        firm.Collect();
        firm.BuildEverything();
        firm.GainReputation(firm.Get<IReputationSystem>().MaxLevel);
        // Building everything and gaining the top level may leave popups open, so the screen is
        // cleared before any button is tapped.
        firm.ClearTheScreen();
        firm.Investigation("H02_FEES_DENTIST_1").FinishInvestigation();
        firm.Game.Tap("Hud_Research");
        firm.Game.Tap("InvestigationsMenu_TabECONOMY");
    }

    /// <summary>
    /// The popup for the new level is accepted before the perks are shown, and the last tap selects
    /// the front desk perk.
    /// </summary>
    private static void OpenPerks(FirmDriver firm, int level)
    {
        firm.GainReputation(level);
        firm.Game.Tap("ReputationLevelUpPopup_Accept");
        firm.Play(1);
        firm.Ui.ReputationSkillsMenuController.ShowMenu();
        firm.Game.Tap("REP_FRONT_DESK_ToggleButton");
    }
}
