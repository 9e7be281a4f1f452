/*
 * Lists shots of the firm at work and of its menus and notices. Simple ones go through Open, which
 * starts a new firm, fetches one service, calls it and waits. Shots that need preparation or a
 * second step start the firm themselves. Each shot has its own firm, so nothing done in one
 * carries over to another.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Menus.Help;
using Billable.Firm.Ui.Menus.Settings;
using Billable.Firm.Ui.Menus.Travel;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Services.Reviews;
using Billable.Framework.Services.SignIn;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The firm at work, its buildings menu, the settings and the help page.</summary>
public sealed class FirmShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            new("firm-new", game => FirmDriver.Start(game).Play(1)),
            new(
                "firm-working",
                game =>
                {
                    // Opening for business comes before the long play, so that there is work in
                    // progress to see.
                    var firm = FirmDriver.Start(game);
                    firm.OpenForBusiness();
                    firm.Play(90);
                }
            ),
            new("travel-locked", game => Open<PrestigeMenuController>(game, menu => menu.ShowMenu())),
            new(
                "travel-unlocked",
                game =>
                {
                    var firm = FirmDriver.Start(game);
                    // The office is raised to level 5 and the firm travels before the menu opens,
                    // so the menu shows building 2 as reached.
                    firm.Build("OFFICEROOM_TRAFFIC_01", 5);
                    firm.Travel(2);
                    firm.Ui.PrestigeMenuController.ShowMenu();
                    game.Wait(1);
                }
            ),
            new("settings", game => Open<SettingsMenuController>(game, menu => menu.ShowMenu())),
            new("settings-help", game => Open<HelpMenuController>(game, menu => menu.ShowMenu())),
            new(
                "settings-help-end",
                game =>
                {
                    var firm = FirmDriver.Start(game);
                    firm.Get<HelpMenuController>().ShowMenu();
                    game.Wait(1);
                    // The scroll view is looked up in the open menu after a wait, when the page
                    // has had time to be laid out and MaxOffset can reflect its full length.
                    // Setting the offset to that value shows the last topics.
                    var topics = firm.Ui.CurrentMenuInStack!.Node.Find<ScrollView>()!;
                    topics.Offset = topics.MaxOffset;
                    game.Wait(0.5);
                }
            ),
            new("review", game => Open<IReviewFallback>(game, reviews => reviews.RequestReview())),
            new("review-no-store", game => Open<StandInNotices>(game, notices => notices.ShowNoStorePage())),
            new("sign-in-refused", game => Open<IAuthenticationSystem>(game, signIn => signIn.Authenticate(null, null))),
        ];

    /// <summary>
    /// T is whatever service brings the picture up, not necessarily a menu: review and sign-in
    /// shots pass an interface and trigger the notice through it. The wait afterwards lets it
    /// finish appearing.
    /// </summary>
    private static void Open<T>(SimulatedGame game, Action<T> show)
        where T : notnull
    {
        show(FirmDriver.Start(game).Get<T>());
        game.Wait(1);
    }
}
