using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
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
        errorPopup.SetData(errorCode);
    }

    // A restart may log in where the first attempt failed, and the popups have no way of their own to close.
    private void OnLoginOk(LoginOkEvent login)
    {
        foreach (var popup in new StartUpPopup[] { newVersionPopup, errorPopup }.Where(popup => popup.IsVisible))
            popup.Close();
    }
}
