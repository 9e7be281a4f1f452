/*
 * Defines the calls that buy in-game offers and that refresh or buy sales. The incremental-sale
 * calls clear local sale data on success when the reply asks for it, then let the caller's
 * callback run. The others leave their reply fields for the caller to act on.
 */
using Billable.Engine.Injection;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Warehouses;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Calls;

/// <summary>Buys an in-game offer.</summary>
public class CallInGame() : CallPlayerState("Buy/InGame")
{
    public const int ERROR_INGAME_NOT_FOUND = 2;
    public const int ERROR_INGAME_INSUFFICIENT_RESOURCES = 3;

    public string InGame
    {
        set => AddParameter("inGame", value);
    }

    [JsonProperty("prizes")]
    public GachaPrizesModel[]? Prizes { get; private set; }
}

public class CallRefreshSales() : CallPlayerState("Sales/Refresh")
{
    [JsonProperty("noSales")]
    public bool NoSales { get; private set; }
}

/// <summary>A call whose reply may say that no incremental sale is left; they are then all dropped.</summary>
public abstract class CallIncrementalSalesBase(string command) : CallPlayerState(command)
{
    /// <summary>
    /// Stays null in a game that binds no such warehouse; then just the dynamic data is cleared.
    /// </summary>
    [Inject(Optional = true)]
    private readonly IWarehouse<IIncrementalSale>? _warehouse = null;

    [JsonProperty("noIncrementalSales")]
    public bool NoIncrementalSales { get; private set; }

    protected override void OnTerminatedOk()
    {
        // A reply without the flag leaves it false, and nothing is cleared. Clearing comes before
        // the base call so that the caller's callback already finds the sales gone.
        if (NoIncrementalSales)
        {
            DynamicData.IncrementalSales.Clear();
            _warehouse?.Clear();
        }

        base.OnTerminatedOk();
    }
}

public class CallRefreshIncrementalSales() : CallIncrementalSalesBase("IncrementalSales/Refresh");

public class CallPurchaseIncrementalSale() : CallIncrementalSalesBase("IncrementalSales/Purchase")
{
    public string IncrementalSaleId
    {
        set => AddParameter("incrementalSaleId", value);
    }

    /// <summary>
    /// Filled in place, so it is empty rather than null when the reply lacks the key.
    /// </summary>
    [JsonProperty("characters_created")]
    public OrderedDictionary<string, string> CharactersCreated { get; } = [];

    [JsonProperty("items_created")]
    public OrderedDictionary<string, string> ItemsCreated { get; } = [];
}
