using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;

namespace Billable.Framework.Services.SignIn;

/// <summary>
/// Signs in to the platform before the login, and links the two accounts after it. A player who has never signed in is
/// asked only once, and a platform that does not answer holds the boot for a few seconds at most.
/// </summary>
public sealed class TaskAuthenticate : Task
{
    public const float SOCIAL_AUTH_TIMEOUT_SECONDS = 5f;

    private const string HasTriedAuthenticationKey = "HasTriedAuthentication";

    [Inject]
    private readonly IAuthenticationSystem _authenticateSystem = null!;

    [Inject]
    private readonly UserModel _userModel = null!;

    [Inject]
    private readonly CallFactory _callFactory = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _messageBus = null!;

    [Inject]
    private readonly CoreServerSettings _serverSettings = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    private bool ShouldSignIn =>
        _preferences.GetInt(HasTriedAuthenticationKey) == 0
        || (_preferences.GetInt(IAuthenticationSystem.HasBeenAuthenticatedKey) != 0 && !_authenticateSystem.IsAuthenticated());

    protected override void DoStart()
    {
        if (_serverSettings.AvoidSocialLinking || !ShouldSignIn)
        {
            Complete();
            return;
        }

        _preferences.SetInt(HasTriedAuthenticationKey, 1);
        StartRoutine(PerformTimeout());
        _authenticateSystem.Authenticate(OnAuthenticateSuccess, OnAuthenticateFailed);
    }

    private IEnumerable<Wait> PerformTimeout()
    {
        yield return Wait.Seconds(SOCIAL_AUTH_TIMEOUT_SECONDS);
        OnAuthenticateFailed("The platform did not answer.");
    }

    // An answer that comes after the time-out finds the task completed, and changes nothing.
    private void OnAuthenticateSuccess(string info)
    {
        if (IsCompleted)
            return;
        _messageBus.Subscribe<LoginOkEvent>(OnLoginOk);
        Complete();
    }

    private void OnAuthenticateFailed(string info)
    {
        if (!IsCompleted)
            Complete();
    }

    private void OnLoginOk(LoginOkEvent login)
    {
        _messageBus.UnSubscribe<LoginOkEvent>(OnLoginOk);
        if (_userModel.IsUserModelLinked || _authenticateSystem.GetUserId() is not { } id)
            return;
        var check = _callFactory.Create<CallCheckLink>();
        check.Id = id;
        check.Call(
            null,
            _ =>
            {
                if (check.ErrorCode == ErrorCodes.SocialNetworkLinkDoesNotExist)
                    Link(id);
            }
        );
    }

    private void Link(string id)
    {
        var link = _callFactory.Create<CallUpdateLink>();
        link.IdUser = _userModel.IdUser;
        link.Id = id;
        link.SocialNetwork = _authenticateSystem.SocialNetworkName;
        link.Call(null, null);
    }
}
