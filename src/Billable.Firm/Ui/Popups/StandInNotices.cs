using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Popups;

/// <summary>Says so when the player asks for a service that the desktop lacks, where a platform would show its own screen.</summary>
public sealed class StandInNotices(ZodUISystem ui, LocalAuthenticationSystem signIn, Localizer texts)
    : IInitializable,
        IDisposable
{
    public void Initialize() => signIn.Refused += ShowNoSignIn;

    public void Dispose() => signIn.Refused -= ShowNoSignIn;

    public void ShowNoStorePage() => ui.StartRoutine(Show("UI_NO_STORE_PAGE_TITLE", "UI_NO_STORE_PAGE_MESSAGE", "icon_star"));

    private void ShowNoSignIn() => ui.StartRoutine(Show("UI_NO_SIGN_IN_TITLE", "UI_NO_SIGN_IN_MESSAGE", "icon_key"));

    private IEnumerable<Wait> Show(string titleKey, string messageKey, string icon)
    {
        // The popup that led here may still be leaving.
        yield return Wait.Until(() => ui.TopMostMenu is not (LoadingPopup or { IsTransitioning: true }));
        ui.GenericPopupController.ShowMenu(
            texts.Get(titleKey, TextSheets.Ui),
            texts.Get(messageKey, TextSheets.Ui),
            texts.Get("UI_ACCEPT", TextSheets.Ui),
            iconSprite: icon
        );
    }
}
