/*
 * Asks the player to rate the game in a two-button popup. RequestReview starts a routine that
 * waits, frame by frame, until the player is at the HUD with no tutorial or dialog running, and
 * then shows the question. Either answer stores a flag that turns ShouldShowReview off.
 */
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Popups;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Server;
using Billable.Framework.Services.Reviews;
using Billable.Framework.Ui;

namespace Billable.Firm.LiveOps.Reviews;

/// <summary>Offers the game's store page until the player has answered once.</summary>
public sealed class ZodReviewFallback(
    ZodUISystem ui,
    GameSettings gameSettings,
    Preferences preferences,
    Application application,
    Localizer texts,
    StandInNotices notices,
    ZodTutorialsHelper tutorials,
    DialogFromFileSystem dialogs
) : IReviewFallback
{
    /// <summary>
    /// The key under which the answer is stored, so renaming it would make players who have
    /// answered be asked again.
    /// </summary>
    public const string REVIEW_PLAYER_PREF = "HasReviewedTheGame";

    public bool ShouldShowReview => preferences.GetInt(REVIEW_PLAYER_PREF) == 0;

    private bool IsPlayerFree => ui.IsPlayerAtHud && !tutorials.IsAnyTutorialRunning && !dialogs.IsPlaying;

    /// <summary>
    /// Returns at once, and does not test ShouldShowReview itself.
    /// </summary>
    public void RequestReview() => ui.StartRoutine(AskOnceFree());

    // Over another menu, a click on that menu's close button would only have dismissed the question.
    private IEnumerable<Wait> AskOnceFree()
    {
        while (!IsPlayerFree)
            yield return Wait.NextFrame;
        Ask();
    }

    /// <summary>
    /// A click outside does not close the popup, so dismissing it that way cannot skip the stored
    /// answer.
    /// </summary>
    private void Ask() =>
        ui.BinaryChoicePopupController.ShowMenu(
            texts.Get("UI_REVIEW_TITLE", TextSheets.Ui),
            () => texts.Get("UI_REVIEW_MESSAGE", TextSheets.Ui),
            texts.Get("UI_REVIEW_REJECT", TextSheets.Ui),
            texts.Get("UI_REVIEW_RATE", TextSheets.Ui),
            onRejectCallback: ReviewShown,
            onConfirmCallback: () =>
            {
                OpenStoreURL();
                ReviewShown();
            },
            closesOnOutsideClick: false
        );

    private void OpenStoreURL()
    {
        // With no address set, a notice is shown instead, and the answer still counts.
        if (gameSettings.URL_GOOGLE_PLAY.Length > 0)
            application.OpenUrl(gameSettings.URL_GOOGLE_PLAY);
        else
            notices.ShowNoStorePage();
    }

    /// <summary>
    /// Runs after a rejection as well as after a confirmation.
    /// </summary>
    private void ReviewShown() => preferences.SetInt(REVIEW_PLAYER_PREF, 1);
}
