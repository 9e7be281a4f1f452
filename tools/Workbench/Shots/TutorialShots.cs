/*
 * Lists moments of the tutorials, each caught at a prompt. Of starts a firm with tutorials on,
 * runs the scene's steps and waits for the next prompt. Intro stops within the opening tutorial,
 * Later follows that one first and then starts another by name, and FirstVisit lets a tap on a HUD
 * button bring one up.
 */
using Billable.Firm.Progression.Skills;
using Billable.Firm.Tutorials;
using Billable.Modules.Tutorials;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Moments of the tutorials: a line, a hand on the HUD, a hand on a room and a line over a menu.</summary>
public sealed class TutorialShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            Intro("tutorial-welcome", prompts: 0),
            Intro("tutorial-hand", prompts: 2),
            Intro("tutorial-room", prompts: 11),
            Intro("tutorial-over-menu", prompts: 16),
            Intro("tutorial-hired", prompts: 8),
            Later("tutorial-vault", eZodTutorial.VaultFull, prompts: 2),
            Later(
                "tutorial-skills",
                eZodTutorial.FirstSkill,
                prompts: 2,
                firm =>
                {
                    firm.Get<ISkillsSystem>().TryLevelUpSkill("FASTER_WORKERS");
                    // The skill was levelled through the system and not through a menu, so the
                    // main menu is refreshed by hand.
                    firm.Ui.MainMenu.Refresh();
                }
            ),
            Later("tutorial-travel", eZodTutorial.SecondVendrelUnlocked, prompts: 2),
            FirstVisit("tutorial-research", "Hud_Research"),
            FirstVisit("tutorial-quests", "Hud_Quests"),
            Of(
                "tutorial-documents",
                firm =>
                {
                    firm.FollowTutorial();
                    firm.Get<ITutorialsService>().StartTutorial(nameof(eZodTutorial.FirstProcedureWithRequirements));
                    firm.FollowTutorial(1);
                }
            ),
        ];

    /// <summary>
    /// The number is how many prompts are followed before the picture: 0 shows the first, 2 the
    /// third.
    /// </summary>
    private static Shot Intro(string name, int prompts) => Of(name, firm => firm.FollowTutorial(prompts));

    private static Shot Later(string name, eZodTutorial tutorial, int prompts, Action<FirmDriver>? prepare = null) =>
        Of(
            name,
            firm =>
            {
                firm.FollowTutorial();
                prepare?.Invoke(firm);
                // The service knows a tutorial by the name of its enum member, so VaultFull goes
                // in as "VaultFull".
                firm.Get<ITutorialsService>().StartTutorial($"{tutorial}");
                firm.FollowTutorial(prompts);
            }
        );

    private static Shot FirstVisit(string name, string button) =>
        Of(
            name,
            firm =>
            {
                firm.FollowTutorial();
                firm.Game.Tap(button);
                // The tutorial need not begin at the tap itself, so time is played until it does.
                firm.PlayUntil(firm.IsBeingTaught);
            }
        );

    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                arrange(firm);
                firm.WaitForPrompt();
            }
        )
        {
            // Has to be in the setup, because the script only gets a game that is already created.
            Setup = setup => setup with { HasTutorials = true },
        };
}
