using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.GameData.Users;
using Billable.Modules.Zones;

namespace Billable.DevTools.Shortcuts;

/// <summary>Money, the vault, gems, tokens, builders and investigators.</summary>
public sealed class CurrencyShortcuts(
    ICurrencyService currencies,
    IZonesSystem zones,
    UserModel user,
    IBuildersService builders,
    PurchasesService purchases,
    ZodGachaSpinSystem spins,
    ZodUISystem ui,
    IResourcesEffectsService effects
) : IShortcuts
{
    private const string Reason = "hack";
    private const int AmountSpent = 10;

    private ZodZoneController? Vault => zones.FindFirst<ZodZoneController>(room => room.ZoneType == ZodZonesConstants.VAULT_TYPE);

    public void AddMoney(int money) => currencies.MoneyController.AddAmount(money, Reason, Reason);

    /// <summary>Raises the vault to its top level first.</summary>
    public void FillVault() => FillVault(upgradeToMaxLevel: true);

    public void FillVaultCurrent() => FillVault(upgradeToMaxLevel: false);

    public void FillVault(bool upgradeToMaxLevel)
    {
        while (upgradeToMaxLevel && Vault is { Build.IsUnderMaxLevel: true } vault)
            BuildShortcuts.GainLevel(vault);
        var money = currencies.MoneyController;
        money.AddAmount(money.CapacityService.CurrencyCapacity, Reason, Reason);
    }

    public void IncreaseVaultLevel() => Vault?.Build.LevelUpInstantly();

    /// <summary>Needs a server whose design data has this spin; the shipped data does not give tokens away.</summary>
    public void GetTokens() => Spin("TEACHERTOKENS_10");

    /// <inheritdoc cref="GetTokens"/>
    public void GetMoreTokens() => Spin("TEACHERTOKENS_100");

    public void SpendGems() => purchases.SpendPremiumCurrency("gems", AmountSpent, "", "");

    public void SpendTokens() => purchases.SpendPremiumCurrency("teachertoken", AmountSpent, "", "");

    // This and the next last until the server next reports the balances.
    public void AddBuilder()
    {
        if (!builders.HasMaxBuilders)
            user.Resources["builder"].OnNext(builders.Builders.Count + 1);
    }

    public void AddInvestigator() => user.Resources["investigators"].Value++;

    private void Spin(string spinId) =>
        ui
            .LoadingPopupController.ShowMenu()
            .OnComplete(() => spins.LaunchLawyerSpin(spinId, GachaResponseSuccess, GachaResponseFail, handleResponse: false));

    // The flight is only for show: the server has granted the tokens.
    private void GachaResponseSuccess(LawyerGachaPrizeModel[] prizes, string gachaId)
    {
        var amount = prizes.FirstOrDefault()?.Value ?? 0;
        ui.LoadingPopupController.HideMenu()
            .OnComplete(() => effects.AddCurrencyAnimatedFromUiPoint(eResourceType.TOKENS, amount, Vector2.Zero, Reason));
    }

    private void GachaResponseFail(int errorCode) => ui.LoadingPopupController.HideMenu();
}

/// <summary>Writes the balance of tokens to the game rules' commentary, which only a tracing build has.</summary>
public sealed class LawyerTokenShortcuts(ICurrencyService currencies) : IShortcuts
{
    public void GetLawyerToken() => Debug.Log($"#LawyerToken# Amount : {currencies.LawyerTokenController.GetPremiumAmount()}");
}
