using System.Numerics;

namespace Billable.Firm.Rooms.Supplies;

/// <summary>Where a supplies box is on its way along the belt.</summary>
public enum eSuppliesBoxState
{
    UNKNOWN,
    OFF,
    TRAVELING,
    OPENING,
    FALLING,
}

/// <summary>One document in a box, and the point of the shelf on which it lands.</summary>
public readonly record struct SuppliesBoxContentData(string SupplyId, Vector3 Destination);

/// <summary>Hears how a box and its documents get on.</summary>
public interface ISuppliesBoxEventsListener
{
    void OnSuppliesBoxFell(SuppliesBoxView box);

    void OnSuppliesBoxAddedToShelf(SuppliesBoxView box, int amount);
}
