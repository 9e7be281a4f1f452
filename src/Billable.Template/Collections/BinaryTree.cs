/*
 * Keeps distinct items in order by working on links rather than nodes: PlaceOf and Leftmost return
 * a reference to the field that holds a node, be it _root or a node's Left or Right. Insert and
 * Remove write through that reference, so the root needs no case of its own. NodeCount is kept by
 * hand beside the links.
 */
namespace Billable.Templates.Collections;

/// <summary>A search tree of distinct items. It is never rebalanced, so sorted input gives a chain.</summary>
public sealed class BinaryTree<T>
    where T : IComparable<T>
{
    private BinaryNode? _root;

    public BinaryNode? Root => _root;

    public int NodeCount { get; private set; }

    public bool IsEmpty => _root is null;

    /// <summary>
    /// A missing node gives default, so in a tree of int a search that misses returns 0.
    /// </summary>
    public T? ElementAt(BinaryNode? node) => node is null ? default : node.Data;

    public T? Find(T item) => ElementAt(PlaceOf(item));

    public T? FindMin() => ElementAt(Leftmost(ref _root));

    public T? FindMax()
    {
        var node = _root;
        while (node?.Right is { } right)
            node = right;
        return ElementAt(node);
    }

    public void Insert(T item)
    {
        ref var place = ref PlaceOf(item);
        if (place is not null)
            throw new DuplicateItemException($"Duplicated item {item}");
        place = new BinaryNode(item);
        NodeCount++;
    }

    public void Remove(T item)
    {
        ref var place = ref PlaceOf(item);
        var node = place ?? throw new ItemNotFoundException($"Not found{item}");
        // With at most one child, that child or null takes over the link. With two, the node stays
        // and takes the smallest item from its right: removing 5 from above 3 and 8, where 8 has 6
        // on its left, puts 6 in its place.
        if (node.Left is null || node.Right is null)
            place = node.Left ?? node.Right;
        else
            node.Data = CutSmallest(ref node.Right);
        NodeCount--;
    }

    public void RemoveMin()
    {
        // Throws on an empty tree before the count changes.
        CutSmallest(ref _root);
        NodeCount--;
    }

    public void Clear()
    {
        _root = null;
        NodeCount = 0;
    }

    private static ref BinaryNode? Leftmost(ref BinaryNode? top)
    {
        // The ref assignment moves the alias down one link and writes nothing to the tree.
        while (top?.Left is not null)
            top = ref top.Left;
        return ref top;
    }

    private static T CutSmallest(ref BinaryNode? top)
    {
        ref var place = ref Leftmost(ref top);
        var smallest = place ?? throw new InvalidOperationException("The tree is empty.");
        // The smallest node has no left child, so its right side can take its link without
        // upsetting the order.
        place = smallest.Right;
        return smallest.Data;
    }

    /// <summary>The link that holds the item, or the empty one where it belongs.</summary>
    private ref BinaryNode? PlaceOf(T item)
    {
        ref var place = ref _root;
        while (place is not null && item.CompareTo(place.Data) is not 0 and var order)
            place = ref order < 0 ? ref place.Left : ref place.Right;
        return ref place;
    }

    /// <summary>An item, with the smaller ones to its left and the larger to its right.</summary>
    public sealed class BinaryNode(T data)
    {
        internal BinaryNode? Left;
        internal BinaryNode? Right;

        public T Data { get; internal set; } = data;
    }
}
