using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>Claims a prize from the server, and gives it.</summary>
public interface ISeasonPrizeClaimService
{
    void TryClaimPrize(string seasonId, SeasonPrizeController prize, Action<SeasonPrizeController> onClaimed, Action onFailed);
}

/// <summary>Claims one prize at a time, behind the loading popup.</summary>
public sealed class ZodSeasonPrizeClaimService : ISeasonPrizeClaimService
{
    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    private bool _isEnabled;

    public bool IsClaiming { get; private set; }

    public void Dispose()
    {
        _isEnabled = false;
        IsClaiming = false;
    }

    public void EnablePrizeClaim()
    {
        _isEnabled = true;
        CheckPrizeClaim();
    }

    /// <summary>Lets the season finish if nothing is left to claim. Every menu that closes asks, the loading popup too.</summary>
    public void CheckPrizeClaim()
    {
        if (_isEnabled && !IsClaiming)
            _seasons.CurrentSeason?.RefreshPrizeClaim();
    }

    public void TryClaimPrize(
        string seasonId,
        SeasonPrizeController prize,
        Action<SeasonPrizeController> onClaimed,
        Action onFailed
    )
    {
        if (IsClaiming)
        {
            onFailed();
            return;
        }

        IsClaiming = true;
        var wasUnclaimed = _seasons.CurrentSeason?.IsPrizeClaimed(prize.Model) == false;
        var call = CreateCall(seasonId, prize.Model);
        _ui.LoadingPopupController.ShowMenu().OnComplete(() => call.Call(OnAccepted, OnRefused));

        void OnAccepted(CallBase reply)
        {
            // The server will not give this prize again, so it is granted here, for the save that follows every reply.
            prize.Grant();
            HideLoading();
            prize.Celebrate();
            onClaimed(prize);
            CheckPrizeClaim();
        }

        void OnRefused(CallBase reply)
        {
            // The server knows of a claim that this game never heard answered, so the prize is still due.
            if (wasUnclaimed && reply.ErrorCode == CallSeasonClaimPrizeBase.SEASON_PRIZE_ALREADY_CLAIM)
            {
                OnAccepted(reply);
                return;
            }

            HideLoading();
            onFailed();
        }
    }

    private CallSeasonClaimPrizeBase CreateCall(string seasonId, SeasonPrizeModel prize)
    {
        CallSeasonClaimPrizeBase call = prize.IsPremium
            ? _calls.Create<CallSeasonClaimPremiumPrize>()
            : _calls.Create<CallSeasonClaimFreePrize>();
        call.SeasonId = seasonId;
        call.PrizeIndex = prize.ListIndex;
        return call;
    }

    // In this order, or the popup's closing could finish the season before its last prize is celebrated.
    private void HideLoading()
    {
        _ui.LoadingPopupController.HideAtOnce();
        IsClaiming = false;
    }
}
