/*
 * Looks up a spin in the design data, checks it locally and asks the server to launch it. Paid and
 * free launches share Launch and differ only in the call type and in the timer check made before a
 * free one. A local refusal reaches onError at once, without a call. After a win the lawyers may
 * join the roster, then the caller is told and a remote save is forced.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>Checks and launches spins. The server takes the price and draws the prize.</summary>
public sealed class ZodGachaSpinSystem
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    [Inject]
    private readonly ZodUserModel _user = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly ZodLawyerTokenEventsListener _listener = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    public delegate void SpinSuccess(LawyerGachaPrizeModel[] prizes, string gachaId);

    /// <summary>
    /// Says only that the spin is of the free kind. Whether its timer has run out is for
    /// RemainingTimeToFreeLaunch to tell.
    /// </summary>
    public bool CanBeLaunchedForFree(string spinId) => Find(spinId) is { FreeLaunch: true };

    /// <summary>
    /// A stored time of 1500 at server time 1200 leaves 300 seconds. A free spin with no stored
    /// time counts as ready, and one that is unknown or not free gives int.MaxValue, which never
    /// equals the 0 that a free launch needs.
    /// </summary>
    public int RemainingTimeToFreeLaunch(string spinId) =>
        CanBeLaunchedForFree(spinId)
            ? Math.Max(_user.FreeSpins.GetValueOrDefault(spinId) - _time.GetServerTimestamp(), 0)
            : int.MaxValue;

    /// <param name="spinId">The spin.</param>
    /// <param name="onSuccess">Told of the prizes.</param>
    /// <param name="onError">Told of a refusal, by its code.</param>
    /// <param name="handleResponse">Whether the lawyers won join the roster.</param>
    public void LaunchLawyerSpin(string spinId, SpinSuccess? onSuccess, Action<int>? onError, bool handleResponse) =>
        Launch<CallLaunchLawyerSpin>(spinId, onSuccess, onError, handleResponse);

    /// <inheritdoc cref="LaunchLawyerSpin"/>
    public void LaunchLawyerFreeSpin(string spinId, SpinSuccess? onSuccess, Action<int>? onError, bool handleResponse)
    {
        if (RemainingTimeToFreeLaunch(spinId) == 0)
            Launch<CallLaunchLawyerSpinForFree>(spinId, onSuccess, onError, handleResponse);
        else
            onError?.Invoke(ErrorCodes.SpinNotFound);
    }

    private ZodGachaSpinStaticModel? Find(string spinId) => _design.Spins.GetValueOrDefault(spinId);

    /// <summary>
    /// Gives null when the spin may be launched. The null arm must come first, since the later ones
    /// read the spin. The start date is included and the end date is not, and the balance is
    /// compared only for spins without FreeLaunch.
    /// </summary>
    private int? Refusal(ZodGachaSpinStaticModel? spin)
    {
        var now = _time.GetServerTime();
        return spin switch
        {
            null => ErrorCodes.SpinNotFound,
            { Active: false } => ErrorCodes.SpinNotActive,
            _ when now < spin.StartDate || now >= spin.EndDate => ErrorCodes.SpinInvalidDate,
            { FreeLaunch: false } when GetResourceAmount(spin.Resource ?? "") < spin.Amount => ErrorCodes.SpinNotEnoughResources,
            _ => null,
        };
    }

    /// <summary>
    /// A currency without a controller counts as 0, so any positive price in it is refused.
    /// </summary>
    private double GetResourceAmount(string currencyId) =>
        currencyId switch
        {
            CurrencyService.GEMS_CURRENCY => _currencies.GemsController.GetPremiumAmount(),
            CurrencyService.TOKENS_CURRENCY => _currencies.LawyerTokenController.GetPremiumAmount(),
            _ => _currencies.GetCurrencyController(currencyId)?.GetAmount() ?? 0,
        };

    private void Launch<TCall>(string spinId, SpinSuccess? onSuccess, Action<int>? onError, bool handleResponse)
        where TCall : CallLaunchLawyerSpin
    {
        var spin = Find(spinId);
        if (Refusal(spin) is { } code)
        {
            onError?.Invoke(code);
            return;
        }

        var call = _calls.Create<TCall>();
        call.Spin = spinId;
        // Every failed call reaches the caller as ResultCallError, whatever code the server gave.
        call.Call(Won, _ => onError?.Invoke(ErrorCodes.ResultCallError));

        void Won(CallBase reply)
        {
            // When this is false no lawyers are created here, and the caller has to deal with the
            // prizes itself.
            if (handleResponse)
                _listener.OnLawyerSpinLaunched(spin!.Rarity, call.Prizes);
            onSuccess?.Invoke(call.Prizes, spinId);
            _saves.ForceSaveInRemote(null);
        }
    }
}
