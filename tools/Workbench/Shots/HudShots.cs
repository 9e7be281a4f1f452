/*
 * Arranges the HUD in quiet, busy and crowded states, then the welcome-back menu and the skills.
 * Each entry hands Of a method that prepares a newly started firm, and Of adds a short wait at the
 * end. Some pictures come from playing the game, while others write values straight into widgets
 * or models to reach a state quickly. PointAt is shared by shots that show a name under the
 * pointer, and OpenSkills comes before each of the skill shots.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Framework.Ui;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The top bar and the HUD, the welcome-back menu, and the skills.</summary>
public sealed class HudShots : IShotList
{
    private const int Hours = 3600;

    public IEnumerable<Shot> Shots =>
        [
            Of("hud-new", _ => { }),
            Of("hud-busy", Prosper),
            Of("hud-crowded", Crowd),
            Of("hud-counter-name", firm => PointAt(firm, firm.Ui.Header.ReputationWidget.Node)),
            Of("hud-button-name", firm => PointAt(firm, firm.Game.Buttons("Hud_ProfitBoost").Single().Node)),
            Of(
                "hud-rewards",
                firm =>
                {
                    firm.Get<IResourcesEffectsService>()
                        .AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, 1e6, Vector2.Zero, "Vip");
                    firm.Get<IResourcesEffectsService>().AddPrestigeExpAnimated(Vector2.Zero);
                }
            ),
            Of("welcome-short", firm => ComeBack(firm, 0.05)),
            Of("welcome-full", firm => ComeBack(firm, 50)),
            Of(
                "skills-idle",
                firm =>
                {
                    OpenSkills(firm);
                    firm.Game.Wait(2);
                }
            ),
            Of(
                "skills-name",
                firm =>
                {
                    OpenSkills(firm);
                    PointAt(firm, firm.Game.Buttons("LIGHTING_SQUAD_SkillButton").Single().Node);
                }
            ),
            Of("skills-selected", firm => Select(firm, charges: 1)),
            Of("skills-recharge", firm => firm.Ui.SkillUseInfoPopupController.Show(Select(firm, charges: 0).Id)),
        ];

    /// <summary>
    /// The firm is not opened for business here, so "hud-new", whose callback is empty, shows it as
    /// it starts. Other callbacks open it themselves where they need to.
    /// </summary>
    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                arrange(FirmDriver.Start(game));
                game.Wait(0.5);
            }
        );

    /// <summary>
    /// Playing first lets the layout settle before the target's position is read; a box read too
    /// early could put the pointer elsewhere. The wait in Of then gives the name time to appear.
    /// </summary>
    private static void PointAt(FirmDriver firm, Node target)
    {
        firm.Play(1);
        firm.Get<InputState>().Push(InputEvent.PointerMoved(target.Rect().ScreenBox.Center));
    }

    /// <summary>
    /// Fills the HUD with large numbers and running timers. Lasting states are set up first and
    /// brief ones last, so that they are still visible when the picture is taken.
    /// </summary>
    private static void Prosper(FirmDriver firm)
    {
        firm.OpenForBusiness();
        firm.SetMoney(88_888_888);
        firm.Get<ISkillsSystem>().Skills[0].TryUnlock();
        // 23 * 3600 is 82,800 seconds, so the bonus has nearly a day to run.
        firm.Get<UIBonusWorkersUseCases>().TryAddBonusToWorker("BONUS_BUILDER", 23 * Hours);
        // The progress agrees with the counts beside it: 18 of 30 is 0.6. This goes to the header
        // widget and does not raise the firm's reputation.
        firm.Ui.Header.ShowReputation(new ReputationLevel(11, 0.6f, 18, 30));
        firm.Ui.MainMenu.ShowVipButton();
        firm.Ui.MainMenu.Refresh();
        firm.Play(30);
        // The level gained brings up a popup, which is accepted at once so that it does not cover
        // the HUD.
        firm.GainReputation(level: 2);
        firm.Game.Tap("ReputationLevelUpPopup_Accept");
        // Does nothing when no investigation can be started.
        firm.Get<IInvestigationSystem>().FindFirst(investigation => investigation.CanBeInvestigated())?.StartInvestigation();
        firm.Ui.Header.ShowMoneyChangedTab(-1250, firm.Get<Localizer>().Get("UI_SALARIES", TextSheets.Ui));
        firm.Play(2);
        // Replaces the widget's text after the last play. The firm's gems are not changed.
        firm.Ui.Header.GemsWidget.RefreshText("120,000");
    }

    /// <summary>Everything that can stand at the edges, at once.</summary>
    private static void Crowd(FirmDriver firm)
    {
        firm.OpenForBusiness();
        firm.BringEveryOffer();
        firm.Ui.MainMenu.ShowVipButton();
        var emergencies = new EmergencyDriver(firm);
        emergencies.Open();
        emergencies.Start("SMALL_TICKETS");
        emergencies.OfferBooster();
        // Clearing comes last, once the offers and the emergency have had their chance to bring
        // something up over the HUD.
        firm.ClearTheScreen();
    }

    /// <summary>
    /// Sets a small, known balance and restarts as if the hours had passed. 0.05 hours is 180
    /// seconds for the short absence, and 50 hours is 180,000 for the full one.
    /// </summary>
    private static void ComeBack(FirmDriver firm, double hours)
    {
        firm.OpenForBusiness();
        firm.SetMoney(100);
        firm.Restart(hours * Hours);
    }

    /// <summary>
    /// Unlocks at most the first five skills before showing the menu, so Select can rely on the
    /// second being available if its unlocking succeeds.
    /// </summary>
    private static void OpenSkills(FirmDriver firm)
    {
        firm.OpenForBusiness();
        foreach (var skill in firm.Get<ISkillsSystem>().Skills.Take(5))
            skill.TryUnlock();
        firm.Ui.SkillMenuController.ShowMenu();
        firm.Play(2);
    }

    /// <summary>
    /// Writes charges and cooldown into the model before the tap, so the details open with them in
    /// place. Zero charges gives the recharge case, and the returned skill supplies the id for its
    /// popup.
    /// </summary>
    private static SkillController Select(FirmDriver firm, int charges)
    {
        OpenSkills(firm);
        var skill = firm.Get<ISkillsSystem>().Skills[1];
        skill.Model.Charges = charges;
        // Leaves 60 per cent of the cooldown for level argument 1, so the timer stands partway
        // instead of at either end.
        skill.Model.Cooldown = skill.Model.GetCooldown(1) * 0.6f;
        firm.Game.Tap($"{skill.Id}_SkillButton");
        firm.Play(3);
        return skill;
    }
}
