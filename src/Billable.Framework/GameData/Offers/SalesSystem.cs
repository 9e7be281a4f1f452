/*
 * Turns the player's sale records into live sales and tells analytics about a newly given one.
 * Refresh asks the server; on success it empties the records if there are no sales, then hands
 * over to RefreshWarehouses, which rebuilds the warehouse and passes each sale to AssignSale.
 * After a failed call the warehouse keeps what it had.
 */
using Billable.Engine.Storage;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.GameData.Offers;

/// <summary>The sales that the server offers this player.</summary>
public interface ISalesSystem
{
    void Refresh(Action onSuccess, Action onFailure);

    /// <summary>Makes the live sales afresh from the player's records.</summary>
    void RefreshWarehouses();
}

/// <summary>Keeps the warehouse of sales in step with the server, and reports a sale when the player is first given it.</summary>
public sealed class SalesSystem(
    IWarehouse<ISale> sales,
    IGameDynamicModel dynamicModel,
    CallFactory calls,
    Preferences preferences,
    IAnalyticsProvider analytics
) : ISalesSystem
{
    private const string CurrentSaleKey = "CURRENT_SALE";

    public int LastServerErrorCode { get; private set; } = ErrorCodes.None;

    public void Refresh(Action onSuccess, Action onFailure) =>
        calls
            .Create<CallRefreshSales>()
            .Call(
                call =>
                {
                    LastServerErrorCode = call.ErrorCode;
                    // Emptying the records must come before the rebuild, which would otherwise
                    // bring the old sales back.
                    if (call.NoSales)
                        dynamicModel.Sales.Clear();
                    RefreshWarehouses();
                    onSuccess();
                },
                call =>
                {
                    LastServerErrorCode = call.ErrorCode;
                    onFailure();
                }
            );

    public void RefreshWarehouses()
    {
        sales.Clear();
        // Walking the table gives the ids and Records gives the values in the same order, so each
        // id meets its own record.
        foreach (var (id, record) in dynamicModel.Sales.Zip(dynamicModel.Sales.Records))
        {
            var sale = new Sale();
            sale.AssociateWith(record);
            sales.Register(id, sale);
            AssignSale(sale);
        }

        sales.ResolveAllReferences();
    }

    private void AssignSale(Sale sale)
    {
        // The preferences hold the id last reported, so a lone sale that stays on offer is
        // reported once, however often the warehouse is rebuilt.
        if (preferences.GetString(CurrentSaleKey) == sale.Id)
            return;

        SendSaleAssignedAnalytic(sale);
        preferences.SetString(CurrentSaleKey, sale.Id);
    }

    private void SendSaleAssignedAnalytic(Sale sale) =>
        analytics.SendEvent(new DesignEvent(sale.Id, categories: ["Sales", "Assigned"]));
}
