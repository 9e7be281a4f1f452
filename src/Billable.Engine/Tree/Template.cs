namespace Billable.Engine.Tree;

/// <summary>A recipe for a subtree, such as a person or a list row. Every copy is built afresh.</summary>
public sealed class Template(Func<Node> build)
{
    /// <summary>An inert copy, to be adjusted before it is placed.</summary>
    public Node Build() => build();

    /// <summary>A copy under <paramref name="parent"/>, injected from the parent's container.</summary>
    public Node Instantiate(Node parent, bool active = true)
    {
        var node = build();
        node.Active = active;
        return parent.AddChild(node);
    }
}
