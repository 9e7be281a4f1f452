/*
 * Holds an inventory's slots in a map keyed by position, which JSON sees only as the flat "slots"
 * array. Look-ups answer Slot.NullSlot on a miss, and SetOrRemoveSlot either drops the key or
 * passes on to SetSlot.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Items;

/// <summary>An inventory that the server holds for the player. The game does not use it.</summary>
public class InventoryDynamicModel
{
    private readonly OrderedDictionary<int, Slot> _slots = [];

    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("templateId")]
    public string? TemplateId { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("slots")]
    public Slot[] Slots
    {
        get => [.. _slots.Values];
        set
        {
            // Clearing first makes the new array replace the old content. Null leaves no slots,
            // and of two slots with one position the later wins.
            _slots.Clear();
            foreach (var slot in value ?? [])
                _slots[slot.Position] = slot;
        }
    }

    public Slot GetSlotByPosition(int position) => _slots.GetValueOrDefault(position, Slot.NullSlot);

    public Slot GetSlotByItemId(string itemId) => _slots.Values.FirstOrDefault(slot => slot.ItemId == itemId, Slot.NullSlot);

    public void SetSlot(int position, string itemId)
    {
        // An occupied position keeps its Slot object, so whoever holds that object sees the new
        // item id.
        _slots.TryAdd(position, new Slot { Position = position });
        _slots[position].ItemId = itemId;
    }

    /// <summary>An empty item id frees the position.</summary>
    public void SetOrRemoveSlot(int position, string? itemId)
    {
        if (string.IsNullOrEmpty(itemId))
            _slots.Remove(position);
        else
            SetSlot(position, itemId);
    }
}
