using Billable.Engine;
using Billable.Engine.Graphics;

namespace Billable.Firm.World.Visuals;

/// <summary>Tints a set of meshes as one, and can give each its own tint back.</summary>
public sealed class MaterialChanger(IEnumerable<MeshView> renderers)
{
    private readonly (MeshView View, Rgba Original)[] _renderers = [.. renderers.Select(view => (view, view.Tint))];

    /// <summary>Leaves out the meshes whose node has one of the words in its name.</summary>
    public void ChangeMaterial(Rgba tint, IReadOnlyList<string> excludedWords)
    {
        foreach (var (view, _) in _renderers)
        {
            if (!HasAny(excludedWords, view.Node.Name))
                view.Tint = tint;
        }
    }

    public void ResetMaterial()
    {
        foreach (var (view, original) in _renderers)
            view.Tint = original;
    }

    private static bool HasAny(IReadOnlyList<string> words, string name)
    {
        for (var i = 0; i < words.Count; i++)
        {
            if (name.Contains(words[i]))
                return true;
        }

        return false;
    }
}
