/*
 * Defines the calls that craft, improve, move, swap and remove items. CallItemBase and
 * InventoryCall hold the shared parameters and reply fields, and both get the session and player
 * state from CallPlayerState. The request keys are fixed in the setters and vary between calls, so
 * they cannot be inferred from the property names.
 */
using Billable.Framework.GameData.Users;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Calls;

/// <summary>A call that makes or changes an item. Its reply carries the account under "model".</summary>
public abstract class CallItemBase(string command) : CallPlayerState(command)
{
    public int Time
    {
        set => AddParameterAsText("Time", value);
    }

    [JsonProperty("message")]
    public string? Message { get; private set; }

    /// <summary>
    /// It has no setter, so Json.NET fills the object that the getter returns: data under "model"
    /// lands in the same injected account as data under "player".
    /// </summary>
    [JsonProperty("model")]
    public UserModel Model => Player;
}

public class CallCraftItem() : CallItemBase("Item/Craft")
{
    public string DynamicItemId
    {
        set => AddParameter("dynamic_id", value);
    }
    public string StaticItemId
    {
        set => AddParameter("item", value);
    }
    public int Quantity
    {
        set => AddParameter("quantity", value);
    }
    public string TargetInventory
    {
        set => AddParameter("craft_inventory", value);
    }
}

public class CallImproveItem() : CallItemBase("/ItemService/ImproveItem")
{
    /// <summary>
    /// Sent as Id here, but as dynamic_id by the property of the same name in CallCraftItem.
    /// </summary>
    public string DynamicItemId
    {
        set => AddParameter("Id", value);
    }
}

/// <summary>A call about one inventory.</summary>
public abstract class InventoryCall(string command) : CallPlayerState(command)
{
    public string SourceInventoryId
    {
        set => AddParameter("dynamicInventoryId", value);
    }
    public int Time
    {
        set => AddParameterAsText("time", value);
    }

    [JsonProperty("message")]
    public string? Message { get; private set; }

    [JsonProperty("inventoryId")]
    public string? InventoryId { get; private set; }
}

public class CallMove() : InventoryCall("/InventoryService/Move")
{
    public string SoruceSlotID
    {
        set => AddParameter("sourceSlotId", value);
    }
    public string TargetInventoryId
    {
        set => AddParameter("targetInventoryId", value);
    }
    public string TargetSlotID
    {
        set => AddParameter("targetSlotId", value);
    }
}

/// <summary>
/// Sends two slots and the one inherited inventory; unlike CallMove, it has no parameter for a
/// target inventory.
/// </summary>
public class CallSwap() : InventoryCall("/InventoryService/Swap")
{
    public string SoruceSlotID
    {
        set => AddParameter("sourceSlotId", value);
    }
    public string TargetSlotID
    {
        set => AddParameter("targetSlotId", value);
    }
}

public class CallRemove() : InventoryCall("/InventoryService/Remove")
{
    /// <summary>
    /// Added as text, while CallCraftItem hands its quantity over as an int.
    /// </summary>
    public int Quantity
    {
        set => AddParameterAsText("quantity", value);
    }
    public string ItemId
    {
        set => AddParameter("dynamicItemId", value);
    }
}
