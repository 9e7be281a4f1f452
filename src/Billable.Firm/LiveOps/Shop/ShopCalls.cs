using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Trades a store's receipt for the resources of a pack.</summary>
public sealed class CallInApp() : CallPlayerState("Buy/InApp")
{
    public string InApp
    {
        set => AddParameter("inApp", value);
    }

    public string Receipt
    {
        set => AddParameter("receipt", value);
    }
}

/// <summary>Uses up some of an item.</summary>
public sealed class CallConsumeItem() : CallPlayerState("Item/Consume")
{
    public int Amount
    {
        set => AddParameter("amount", value);
    }

    /// <summary>The id of the player's record, not of the item's definition.</summary>
    public string ItemId
    {
        set => AddParameter("item_id", value);
    }
}
