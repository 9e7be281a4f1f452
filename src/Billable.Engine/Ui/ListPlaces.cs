using System.Numerics;

namespace Billable.Engine.Ui;

/// <summary>Where the things in a list were when it was last laid out, counted from its top left corner, y down.</summary>
internal sealed class ListPlaces
{
    private readonly OrderedDictionary<UiRect, Vector2> _places = [];

    /// <summary>Looks at the list anew, and returns how far what was nearest to a point, and is still there, has sunk.</summary>
    public float Update(UiRect list, Vector2 point)
    {
        var nearest = FindNearest(point);
        var before = nearest is null ? default : _places[nearest];
        _places.Clear();
        Note(list, list.Slot.Size, Vector2.Zero);
        return nearest is not null && _places.TryGetValue(nearest, out var now) ? now.Y - before.Y : 0;
    }

    private UiRect? FindNearest(Vector2 point)
    {
        UiRect? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var (item, place) in _places)
        {
            var distance = Vector2.DistanceSquared(place, point);
            if (distance >= least || !item.Node.IsActiveInTree)
                continue;
            nearest = item;
            least = distance;
        }

        return nearest;
    }

    // Only what holds nothing else: a card that grows must not push its own buttons away.
    private void Note(UiRect parent, Vector2 size, Vector2 corner)
    {
        var children = parent.Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var item = children[i].Rect();
            if (!children[i].Active || item.Element is { IgnoreLayout: true })
                continue;

            // The slot leaves out animations, unlike the box, but is up to date only once the box has been asked for.
            item.BoxIn(parent, size);
            var place = corner + new Vector2(item.Slot.Min.X, size.Y - item.Slot.Max.Y);
            if (item.Layout is null or ScrollView)
                _places[item] = place + new Vector2(item.Slot.Size.X / 2, 0);
            else
                Note(item, item.Slot.Size, place);
        }
    }
}
