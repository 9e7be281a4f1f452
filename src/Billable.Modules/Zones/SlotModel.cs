namespace Billable.Modules.Zones;

/// <summary>Who has been given a slot, and whether they have got there.</summary>
public sealed class SlotModel(int id, int type)
{
    public const int NO_PERSON_ID = -1;

    /// <summary>The slot's index in its zone.</summary>
    public int Id => id;

    /// <summary>The type of the view that the slot was made for; a later view may have another.</summary>
    public int Type => type;

    public int PersonId { get; set; } = NO_PERSON_ID;

    public bool IsPersonInSlot { get; set; }

    public bool IsFree => PersonId == NO_PERSON_ID;
}
