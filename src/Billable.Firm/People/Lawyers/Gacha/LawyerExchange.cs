/*
 * Sends a won lawyer's exchange id and rarity to the server and acts on the reply. On success it
 * tells the gacha menu, runs the caller's removal, forces a remote save, then shows and reports
 * the tokens. A refusal for bad parameters still removes the lawyer, but without tokens. After any
 * other refusal the lawyer stays and the menu shows the failure.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>Turns a lawyer who was won from a spin back into tokens, through the server.</summary>
public sealed class LawyerExchange
{
    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly ZodLawyerTokenEventsListener _listener = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly CurrencyAnalyticsService _analytics = null!;

    /// <summary>
    /// Gives 0 when the config entry is missing or lists no tokens for the rarity.
    /// </summary>
    public int GetTokensForFiring(LawyerModel lawyer) =>
        _design.Config.GetValueOrDefault("config")?.FireLawyerTokens.GetValueOrDefault(lawyer.Rarity.Key) ?? 0;

    /// <summary>
    /// The lawyer must have an ExchangeId, which not every lawyer need have. The remove action runs
    /// only once the reply is in, so the lawyer is still there while the call is pending.
    /// </summary>
    public void Exchange(LawyerModel lawyer, Action remove)
    {
        var call = _calls.Create<CallLawyerExchange>();
        call.Id = lawyer.ExchangeId!;
        call.Rarity = lawyer.Rarity;
        call.Call(Exchanged, Refused);

        void Refused(CallBase reply)
        {
            if (reply.ErrorCode != ErrorCodes.BadParameters)
            {
                _listener.OnLawyerExchangedFail();
                return;
            }

            // The server does not know the lawyer, because the account is new. They leave without tokens, or they could never be
            // fired.
            _listener.OnLawyerExchanged();
            remove();
        }

        void Exchanged(CallBase reply)
        {
            _listener.OnLawyerExchanged();
            remove();
            // Forced after the removal, so that the save is asked for when the lawyer has already
            // gone.
            _saves.ForceSaveInRemote(null);
            // Worked out from the local design config and not read from the reply.
            var tokens = GetTokensForFiring(lawyer);
            _effects.AddCurrencyAnimatedFromUiPoint(eResourceType.TOKENS, tokens, Vector2.Zero, "LawyerExchange");
            _analytics.SendEvent(
                ResourceEvent.EType.Addition,
                "FireMedic",
                lawyer.Rarity.ToString(),
                tokens,
                CurrencyService.TOKENS_CURRENCY
            );
        }
    }
}
