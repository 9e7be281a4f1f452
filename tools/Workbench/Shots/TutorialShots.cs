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

    private static Shot Intro(string name, int prompts) => Of(name, firm => firm.FollowTutorial(prompts));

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
            Setup = setup => setup with { HasTutorials = true },
        };
}
