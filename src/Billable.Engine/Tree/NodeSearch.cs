namespace Billable.Engine.Tree;

/// <summary>
/// Searches of a subtree, the node itself included, in scene order. Start from <see cref="Stage.Root"/> to search everything.
/// </summary>
public static class NodeSearch
{
    public static IEnumerable<Node> Subtree(this Node node, bool includeInactive = false)
    {
        var pending = new Stack<Node>([node]);
        while (pending.TryPop(out var next))
        {
            yield return next;
            for (var i = next.Children.Count - 1; i >= 0; i--)
            {
                if (includeInactive || next.Children[i].Active)
                    pending.Push(next.Children[i]);
            }
        }
    }

    public static Node? Find(this Node node, string name, bool includeInactive = false)
    {
        if (node.Name == name)
            return node;
        for (var i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i];
            if ((includeInactive || child.Active) && child.Find(name, includeInactive) is { } found)
                return found;
        }

        return null;
    }

    public static IEnumerable<Node> FindTagged(this Node node, string tag) =>
        node.Subtree().Where(candidate => candidate.Tag == tag);

    public static T? Find<T>(this Node node, bool includeInactive = false)
        where T : class => node.FindAll<T>(includeInactive).FirstOrDefault();

    public static IEnumerable<T> FindAll<T>(this Node node, bool includeInactive = false)
        where T : class => node.Subtree(includeInactive).SelectMany(candidate => candidate.Components.OfType<T>());

    /// <summary>The nearest such component on this node or above it.</summary>
    public static T? FindAbove<T>(this Node node)
        where T : class => node.Get<T>() ?? node.Parent?.FindAbove<T>();

    /// <summary>A direct child by name, active or not.</summary>
    public static Node? Child(this Node node, string name) => node.Children.FirstOrDefault(child => child.Name == name);
}
