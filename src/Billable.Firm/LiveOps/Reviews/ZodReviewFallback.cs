using Billable.Engine;
using Billable.Engine.Injection;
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
public sealed class ZodReviewFallback : IReviewFallback
{
    public const string REVIEW_PLAYER_PREF = "HasReviewedTheGame";

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly GameSettings _gameSettings = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly StandInNotices _notices = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly DialogFromFileSystem _dialogs = null!;

    public bool ShouldShowReview => _preferences.GetInt(REVIEW_PLAYER_PREF) == 0;

    private bool IsPlayerFree => _ui.IsPlayerAtHud && !_tutorials.IsAnyTutorialRunning && !_dialogs.IsPlaying;

    public void RequestReview() => _ui.StartRoutine(AskOnceFree());

    // Over another menu, a click on that menu's close button would only have dismissed the question.
    private IEnumerable<Wait> AskOnceFree()
    {
        while (!IsPlayerFree)
            yield return Wait.NextFrame;
        Ask();
    }

    private void Ask() =>
        _ui.BinaryChoicePopupController.ShowMenu(
            _texts.Get("UI_REVIEW_TITLE", TextSheets.Ui),
            _texts.Get("UI_REVIEW_MESSAGE", TextSheets.Ui),
            _texts.Get("UI_REVIEW_REJECT", TextSheets.Ui),
            _texts.Get("UI_REVIEW_RATE", TextSheets.Ui),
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
        if (_gameSettings.URL_GOOGLE_PLAY.Length > 0)
            _application.OpenUrl(_gameSettings.URL_GOOGLE_PLAY);
        else
            _notices.ShowNoStorePage();
    }

    private void ReviewShown() => _preferences.SetInt(REVIEW_PLAYER_PREF, 1);
}
