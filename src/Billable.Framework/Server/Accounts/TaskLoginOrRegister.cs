using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;

namespace Billable.Framework.Server.Accounts;

/// <summary>Logs the stored account in, or registers one. After a failure it stays incomplete, which holds up the boot.</summary>
public sealed class TaskLoginOrRegister : Task
{
    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly ICallUserController _users = null!;

    [Inject]
    private readonly ICallGeoIp _geoIp = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    protected override void DoStart() => StartRoutine(LocateAndEnter());

    // A routine, which ends with a restart: a late answer to the boot before would otherwise log in a second time.
    private IEnumerable<Wait> LocateAndEnter()
    {
        var isAnswered = false;
        _geoIp.Localize(_ => isAnswered = true, () => isAnswered = true);
        yield return Wait.Until(() => isAnswered);
        Enter();
    }

    private void Enter()
    {
        if (_staticModel.LocalUserId.Length > 0)
            _users.Login(OnCompleted, OnLoginFailed, _geoIp.GeoData);
        else
            _users.Register(OnCompleted, OnFailed, _geoIp.GeoData);
    }

    private void OnCompleted()
    {
        _bus.Notify(new LoginOkEvent());
        Complete();
    }

    private void OnLoginFailed(int result, int errorCode)
    {
        // A stored id that is garbled would be refused at every start, and keep the player from a save that is whole.
        var isGarbled = !_staticModel.LocalUserId.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-');
        if (errorCode == ErrorCodes.BadParameters && isGarbled)
        {
            Log.Warning("The stored account id is damaged; a new account is registered.");
            _users.Register(OnCompleted, OnFailed, _geoIp.GeoData);
        }
        else
        {
            OnFailed(result, errorCode);
        }
    }

    private void OnFailed(int result, int errorCode) => _bus.Notify(new LoginErrorEvent(result, errorCode));
}
