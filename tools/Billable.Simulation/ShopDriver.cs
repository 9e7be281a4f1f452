using Billable.Engine.Storage;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Services.Tracking;

namespace Billable.Simulation;

/// <summary>Short ways into the shop and its sales.</summary>
public static class ShopDriver
{
    public static void OpenShop(this FirmDriver firm, eFocusTarget target)
    {
        firm.Ui.ShopMenuController.Show(target);
        firm.Play(1.5);
    }

    /// <summary>Taps the price of a pack that is in view, and agrees to the store's question.</summary>
    public static void BuyPack(this FirmDriver firm, string packId) => firm.PayAt($"ShopMenu_Buy_{packId}");

    public static void PayAt(this FirmDriver firm, string button)
    {
        firm.Game.Tap(button);
        firm.Play(1);
        firm.Game.Tap("BinaryChoicePopup_Confirm");
        firm.Play(3);
    }

    /// <summary>Comes back as a regular player after some days, and goes on as far as the sales menu.</summary>
    public static void ReturnForSale(this FirmDriver firm, int days)
    {
        firm.Get<Preferences>().SetInt(SessionService.SESSION_COUNT_KEY, firm.Get<TestABUtils>().MinSessionToShowSales);
        firm.Restart((days * SessionService.ONE_DAY_IN_SECONDS) + 60);
        if (firm.Ui.WelcomeMenuController.IsVisible)
            firm.Game.Tap("WelcomeMenu_Continue");
        firm.PlayUntil(() => firm.Ui.SalesMenuController.IsVisible);
        firm.Play(1);
    }

    /// <summary>Fills the main screen with all that leads to a store, as a sale, a season's offer and the bonus workers' hours.</summary>
    public static void BringEveryOffer(this FirmDriver firm)
    {
        firm.Get<Preferences>().SetInt("TOTAL_VIDEOS_WATCHED", 5);
        firm.ReturnForSale(days: 3);
        firm.ClearTheScreen();
        firm.StartSeason();
        foreach (var worker in new[] { "BONUS_BUILDER", "BONUS_RESEARCHER" })
            firm.Get<UIBonusWorkersUseCases>().TryAddBonusToWorker(worker, SessionService.ONE_DAY_IN_SECONDS);
        firm.Ui.MainMenu.Refresh();
        firm.Play(1);
    }
}
