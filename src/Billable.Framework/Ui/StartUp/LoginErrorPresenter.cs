using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Restarts;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;

namespace Billable.Framework.Ui.StartUp;

/// <summary>
/// Turns login errors into popups. It must outlive the first scene, because loading the save can raise one too.
/// </summary>
public sealed class LoginErrorPresenter(NewVersionPopup newVersionPopup, LoginErrorPopup errorPopup) : Component
{
    [Inject]
    private readonly IMessageBus _messageBus = null!;

    [Inject]
    private readonly Kernel _kernel = null!;

    [Inject]
    private readonly RestartManager _restarts = null!;

    protected override void OnCreated()
    {
        _messageBus.Subscribe<LoginErrorEvent>(OnLoginError);
        _messageBus.Subscribe<LoginOkEvent>(OnLoginOk);
    }

    protected override void OnDestroyed()
    {
        _messageBus.UnSubscribe<LoginErrorEvent>(OnLoginError);
        _messageBus.UnSubscribe<LoginOkEvent>(OnLoginOk);
    }

    private void OnLoginError(LoginErrorEvent error)
    {
        if (error.ErrorCode == ErrorCodes.ClientVersionRequireUpdate)
            ForceUpdate();
        else if (error.ErrorCode != ErrorCodes.None)
            ShowError(error.ErrorCode);
    }

    private void ForceUpdate() => newVersionPopup.Open();

    private void ShowError(int errorCode)
    {
        errorPopup.Open();
        errorPopup.SetData(errorCode, CanRetry(errorCode) ? _restarts.Restart : null);
    }

    // An unknown account would be refused again, and a restart would wait for ever on a scene that has stopped half-way.
    private bool CanRetry(int errorCode) => errorCode != ErrorCodes.UnableToLoadUser && !_kernel.ChangingMainScene;

    // After a sleep the game logs in again by itself, and the popups may still be open.
    private void OnLoginOk(LoginOkEvent login)
    {
        foreach (var popup in new StartUpPopup[] { newVersionPopup, errorPopup }.Where(popup => popup.IsVisible))
            popup.Close();
    }
}
