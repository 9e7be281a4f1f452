using System.Collections.Concurrent;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;

namespace Billable.Firm.World.Figures;

/// <summary>
/// Dresses limbs. Wearing "suit" adds the models body_suit, arm_suit and so on, as far as they exist.
/// Limbs dressed alike share one mesh, whatever their colours, and so are drawn together.
/// </summary>
internal sealed class Wardrobe(ModelLibrary models)
{
    private static readonly string[] Limbs = ["head", "body", "arm", "thigh", "shin"];

    private readonly ConcurrentDictionary<string, Mesh> _meshes = new();
    private readonly ConcurrentDictionary<(string Limb, string LookId), Mesh> _dressed = new();

    public bool Has(string garment) => Limbs.Any(limb => models.Contains($"{limb}_{garment}"));

    public Mesh Dress(string limb, Look look)
    {
        if (!_dressed.TryGetValue((limb, look.Id), out var mesh))
        {
            mesh = FindOrMerge(limb, look);
            _dressed[(limb, look.Id)] = mesh;
        }

        return mesh;
    }

    private Mesh FindOrMerge(string limb, Look look)
    {
        var worn = look.Wears.Select(garment => $"{limb}_{garment}").Where(models.Contains).Prepend($"{limb}_bare").ToList();
        return _meshes.GetOrAdd(string.Join(' ', worn), _ => Merge(worn, staysUpright: limb is "head" or "body"));
    }

    private Mesh Merge(List<string> worn, bool staysUpright)
    {
        var builder = new ModelBuilder(models);
        foreach (var model in worn)
            builder.Add(new Reference(model, default));
        // Everything is seen from above, and a crowd's triangles are most of a frame's work.
        return builder.ToMesh(face => !staysUpright || face.Normal.Y > -0.95f);
    }
}
