/*
 * Sorts static views by ground cell and shadow casting, and bakes each group into a single GPU
 * mesh. Refresh has to run before either draw method: it regroups the views on each call, but
 * rebuilds only the patches whose members differ from those last merged. Draw skips patches
 * outside the frustum, while DrawShadowCasters makes no such test.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>The static views, merged into one mesh per room-sized patch of ground, and again when one changes.</summary>
internal sealed class StaticBatches(GL gl) : IDisposable
{
    private const float PatchSize = 8f;

    private readonly Dictionary<(int X, int Z, bool CastsShadow), Patch> _patches = [];

    /// <summary>Catches up with the world, and says whether anything had changed.</summary>
    public bool Refresh(IReadOnlyList<MeshView> views)
    {
        // Patches are emptied but kept, so one that has lost its last view is still compared below
        // and gives up its mesh.
        foreach (var patch in _patches.Values)
            patch.Current.Clear();
        for (var i = 0; i < views.Count; i++)
        {
            if (views[i] is not { IsStatic: true } view)
                continue;
            var placement = view.Transform.WorldMatrix;
            // Rounding centres a cell on a multiple of the patch size: a centre at x = 13 gives
            // 1.625, so cell 2, spanning about 12 to 20. Height plays no part in the key.
            var cell = Vector3.Round(Vector3.Transform(view.Mesh.Bounds.Center, placement) / PatchSize);
            ref var patch = ref CollectionsMarshal.GetValueRefOrAddDefault(
                _patches,
                ((int)cell.X, (int)cell.Z, view.CastsShadow),
                out _
            );
            (patch ??= new Patch()).Current.Add(new Member(view, view.Mesh, placement, view.Palette, view.Tint));
        }

        var changed = false;
        // The |= does not short-circuit, so later patches still merge once one has reported a
        // change.
        foreach (var patch in _patches.Values)
            changed |= patch.MergeIfChanged(gl);
        return changed;
    }

    public void Draw(Faces faces, in Frustum frustum)
    {
        foreach (var patch in _patches.Values)
        {
            if (patch.Mesh is { } mesh && frustum.Touches(mesh.Bounds))
                mesh.Draw(faces);
        }
    }

    public void DrawShadowCasters()
    {
        foreach (var (key, patch) in _patches)
        {
            if (key.CastsShadow)
                patch.Mesh?.Draw(Faces.Opaque);
        }
    }

    public void Dispose()
    {
        foreach (var patch in _patches.Values)
            patch.Mesh?.Dispose();
    }

    private readonly record struct Member(MeshView View, Mesh Mesh, Matrix4x4 Placement, Palette Palette, Rgba Tint);

    private sealed class Patch
    {
        private readonly Dictionary<MeshView, Member> _merged = [];

        public List<Member> Current { get; } = [];

        public GpuMesh? Mesh { get; private set; }

        public bool MergeIfChanged(GL gl)
        {
            if (IsUpToDate())
                return false;
            var builder = new MeshBuilder();
            _merged.Clear();
            foreach (var member in Current)
            {
                _merged.Add(member.View, member);
                builder.Add(member.Mesh, member.Placement, member.Palette, member.Tint);
            }

            Mesh?.Dispose();
            Mesh = Current.Count > 0 ? new GpuMesh(gl, builder.Build()) : null;
            return true;
        }

        private bool IsUpToDate()
        {
            // A view that was not in the last merge yields a default member, whose null View
            // matches nothing here.
            foreach (var member in Current)
            {
                if (_merged.GetValueOrDefault(member.View) != member)
                    return false;
            }

            // Catches views that have left: with A and B merged and only A current, A matches, but
            // 1 is not 2.
            return Current.Count == _merged.Count;
        }
    }
}
