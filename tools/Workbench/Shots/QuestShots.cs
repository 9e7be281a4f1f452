/*
 * Shows the quest menu at three stages of the game. Of arranges the firm and only then opens the
 * menu, so it lists the quests as the arrangement left them. Skip moves ahead by claiming quests
 * one at a time.
 */
using Billable.Firm.LiveOps.Quests;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The quests, on the first day, late in the second building, and when none are left.</summary>
public sealed class QuestShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            Of("quests-new", firm => firm.HireStaff("RECEPTION_BOOTH_01")),
            Of(
                "quests-late",
                firm =>
                {
                    firm.Travel(2);
                    Skip(firm, 125);
                }
            ),
            Of("quests-none", firm => Skip(firm, int.MaxValue)),
        ];

    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                arrange(FirmDriver.Start(game));
                game.Tap("Hud_Quests");
                game.Wait(1);
            }
        );

    private static void Skip(FirmDriver firm, int count)
    {
        var group = firm.Get<ZodQuestSystem>().ActiveQuestGroup!;
        // Testing the total also keeps the remainder below from dividing by zero. With
        // int.MaxValue it is the empty group that ends the loop. At a count of 125 and four
        // quests, the one at index 1 is claimed.
        for (; count > 0 && group.TotalQuests > 0; count--)
        {
            var isAnswered = false;
            group.Claim(group.QuestsOrder[count % group.TotalQuests], _ => isAnswered = true);
            // A claim reports back through its callback, so the next one waits until it has been
            // answered.
            firm.PlayUntil(() => isAnswered);
        }
    }
}
