/*
 * Creates each account call through the factory, fills in its parameters and sends it. Register
 * and Login share Describe, which adds the language, country and device ids, and OpenSession,
 * which announces the loaded user after the caller's own callback. The calls for a player already
 * in the game go through Send, whose callbacks may be null and whose failures carry only the error
 * code.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.SignIn;

namespace Billable.Framework.Server.Accounts;

/// <summary>Opens the session. The failure callbacks get the call's result and error code.</summary>
public interface ICallUserController
{
    void Register(Action onCompleted, Action<int, int> onFailed, GeoIpResult geoData);

    void Login(Action onCompleted, Action<int, int> onFailed, GeoIpResult geoData);
}

/// <summary>Builds and sends the account calls.</summary>
public sealed class CallUserController : ICallUserController
{
    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly Localizer _localizer = null!;

    [Inject]
    private readonly DeviceIdentity _device = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    [Inject(Optional = true)]
    private readonly IAuthenticationSystem? _authentication = null;

    public void Register(Action onCompleted, Action<int, int> onFailed, GeoIpResult geoData)
    {
        var call = Describe(_calls.Create<CallUserRegister>(), geoData);
        // Authentication is optional: when it is missing, the comparison with true is false and
        // the account is registered without a link.
        if (_authentication?.IsAuthenticated() == true)
        {
            call.AddParameter("socialNetworkId", _authentication.GetUserId());
            call.AddParameter("socialNetwork", GetSolcialNetwork());
        }

        // The combined delegate runs in order, so the registration is reported before the caller's
        // callback.
        OpenSession(call, (() => ReportRegistration(call)) + onCompleted, onFailed);
    }

    public void Login(Action onCompleted, Action<int, int> onFailed, GeoIpResult geoData) =>
        OpenSession(Describe(_calls.Create<CallUserLogin>(), geoData), onCompleted, onFailed);

    public void ChangeNick(string newNick, Action? onOk, Action<int>? onFail) =>
        Send<CallUpdateNick>(call => call.Nick = newNick, onOk, onFail);

    public void ChangeAvatar(string newAvatar, Action? onOk, Action<int>? onFail)
    {
        Action report = () => _analytics.SendEvent(new DesignEvent("PLAYER:AVATAR_CHANGE", null, null, 0));
        // Reported only on success, ahead of the caller's callback; adding a null onOk leaves the
        // report alone.
        Send<CallChangeAvatar>(call => call.Avatar = newAvatar, report + onOk, onFail);
    }

    public void FillWarehouse(string resource, Action? onOk, Action<int>? onFail) =>
        Send<CallUserFillWarehouse>(call => call.Resource = resource, onOk, onFail);

    public void ConvertResource(string resource, int amount, Action? onOk, Action<int>? onFail) =>
        Send<CallUserConvertResource>(
            call =>
            {
                call.Resource = resource;
                call.Amount = amount;
            },
            onOk,
            onFail
        );

    /// <summary>The name under which the server stores a link made at registration.</summary>
    public string GetSolcialNetwork() => "GooglePlay";

    private T Describe<T>(T call, GeoIpResult geoData)
        where T : CallUserRegisterLoginBase
    {
        // Sends only the part before the first underscore: "pt_BR" would give "pt", and a name
        // without an underscore goes whole.
        call.AddParameter("lang", _localizer.Language.ToString().Split('_')[0]);
        call.AddParameter("country", geoData.CountryCode);
        call.AddParameter("IDFA", _device.GetIDFA());
        call.AddParameter("IDFV", _device.GetIDFV());
        return call;
    }

    /// <summary>
    /// Result and ErrorCode are read when the failure arrives, not when the call is sent, because
    /// the call can overwrite both while it looks for the design data.
    /// </summary>
    private void OpenSession(CallBase call, Action onCompleted, Action<int, int> onFailed) =>
        call.Call(
            _ =>
            {
                // The callback comes before the event: TaskLoginOrRegister sends LoginOkEvent from
                // it, and EventUserLoaded has to follow that.
                onCompleted();
                _bus.Notify(new EventUserLoaded());
            },
            _ => onFailed(call.Result, call.ErrorCode)
        );

    private void ReportRegistration(CallUserRegister call)
    {
        foreach (var id in call.GameData.Resources)
        {
            // A resource that the player lacks, or holds at zero, sends no event; a starting
            // balance of 50 sends one with amount 50.
            if (call.Player.Resources.GetValueOrDefault(id)?.Value is > 0 and var amount)
                _analytics.SendEvent(new ResourceEvent(ResourceEvent.EType.Addition, "START", "START", amount, id));
        }

        _analytics.SendEvent(new CompleteRegistrationEvent());
    }

    private void Send<T>(Action<T> fill, Action? onOk, Action<int>? onFail)
        where T : CallBase => _calls.Create(fill).Call(_ => onOk?.Invoke(), call => onFail?.Invoke(call.ErrorCode));
}
