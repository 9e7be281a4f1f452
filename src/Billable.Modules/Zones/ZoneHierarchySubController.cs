/*
 * Holds one zone's place in the tree as a two-way link: the list of children here, and ParentZone
 * in each child's own hierarchy. Add and Remove change both sides, and SetParent also shows or
 * hides the zone's view. The Find methods look at direct children, in the order they were added,
 * while FindParent climbs.
 */
namespace Billable.Modules.Zones;

/// <summary>A zone's parent and children, and searches among them.</summary>
public sealed class ZoneHierarchySubController(ZoneController zone) : ZoneSubController(zone)
{
    private readonly List<ZoneController> _children = [];

    public ZoneController? ParentZone { get; private set; }

    public IReadOnlyList<ZoneController> Children => _children;

    public void Add(ZoneController? childZone)
    {
        if (childZone is null || _children.Contains(childZone))
            return;
        // SetParent alone would change the child's side only, and this zone would not redraw,
        // count or find it.
        childZone.Hierarchy.SetParent(Zone);
        _children.Add(childZone);
    }

    /// <summary>The child takes this zone's parent as its own, without becoming one of that zone's children.</summary>
    public void Remove(ZoneController? childZone)
    {
        if (childZone is null)
            return;
        childZone.Hierarchy.SetParent(ParentZone);
        _children.Remove(childZone);
    }

    public void SetParent(ZoneController? parent)
    {
        ParentZone = parent;
        // Judged with the new parent. A zone without a parent is shown, as a missing parent counts
        // as built.
        if (Zone.IsParentBuilt)
            Zone.BaseView?.Show();
        else
            Zone.BaseView?.Hide();
    }

    public List<ZoneController> Find(Func<ZoneController, bool> filter) => Find<ZoneController>(filter);

    public ZoneController? Find(string id) => _children.Find(child => child.Model.Id == id);

    public List<T> Find<T>(Func<T, bool> filter)
        where T : ZoneController => [.. _children.OfType<T>().Where(filter)];

    public List<T> FindAll<T>()
        where T : ZoneController => [.. _children.OfType<T>()];

    /// <summary>
    /// Stops at the first match, in the order of adding, where Find tests every child and builds a
    /// list.
    /// </summary>
    public T? FindFirst<T>(Func<T, bool> filter)
        where T : ZoneController
    {
        foreach (var child in _children)
        {
            if (child is T typed && filter(typed))
                return typed;
        }

        return null;
    }

    /// <summary>The nearest match among the zone itself and its ancestors.</summary>
    public T? FindParent<T>(Func<T, bool>? filter = null)
        where T : ZoneController =>
        Zone is T typed && (filter?.Invoke(typed) ?? true) ? typed : ParentZone?.Hierarchy.FindParent(filter);
}
