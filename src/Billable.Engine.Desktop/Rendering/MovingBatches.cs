/*
 * Collects the blobs, moving meshes and particles that touch the frustum and draws them in
 * instanced batches. Gather has to run before Draw: it empties the instance lists, refills them
 * through Add and uploads them, and Draw then goes through the same batches, possibly several
 * times with different faces. Batches outlive the frame, so a mesh stays on the graphics card
 * until it has gone unused for long enough.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Whatever moves and is in view this frame, gathered so that each mesh is drawn once for all its instances.</summary>
internal sealed class MovingBatches(GL gl) : IDisposable
{
    /// <summary>
    /// Counted in calls of Gather. A batch is dropped at the 1801st in a row that leaves it empty.
    /// </summary>
    private const int FramesKeptUnused = 1800;

    // Clear of rugs and floor markings.
    private const float BlobLift = 0.045f;

    private static readonly Mesh Blob = BuildBlob();

    /// <summary>
    /// Fading and mirroring are part of the key because faces and winding are chosen per draw call
    /// and cannot differ between the instances of one.
    /// </summary>
    private readonly Dictionary<(Mesh Mesh, bool Faded, bool Mirrored), Batch> _batches = [];

    /// <summary>Boxes around whatever is not faded.</summary>
    public List<Bounds> Solid { get; } = [];

    public void Gather(RenderWorld world, in Frustum frustum)
    {
        Solid.Clear();
        foreach (var batch in _batches.Values)
            batch.Instances.Clear();
        for (var i = 0; i < world.Blobs.Count; i++)
        {
            var blob = world.Blobs[i];
            // The scale comes first, so it acts along the blob's own axes: radius 0.5 and stretch
            // 2 scale X by 0.5 and Z by 1. Y stays at 1 to keep the lift as it is.
            var placement = Matrix4x4.CreateScale(blob.Radius, 1, blob.Radius * blob.Stretch) * blob.Transform.WorldMatrix;
            Add(Blob, placement, Rgba.White.WithAlpha(blob.Opacity), Palette.Plain, frustum);
        }

        for (var i = 0; i < world.Meshes.Count; i++)
        {
            if (world.Meshes[i] is { IsStatic: false } view)
                Add(view.Mesh, view.Transform.WorldMatrix, view.Tint, view.Palette, frustum);
        }

        for (var i = 0; i < world.Emitters.Count; i++)
            AddParticles(world.Emitters[i], frustum);
        Upload();
    }

    public void Draw(Faces faces)
    {
        foreach (var (key, batch) in _batches)
        {
            // An empty batch still has old instances in its buffer, so it must be skipped here. A
            // faded one waits for a pass that is not only opaque and then shows all its faces, as
            // its tint makes even the opaque ones see-through.
            if (batch.Instances.Count == 0 || (key.Faded && faces == Faces.Opaque))
                continue;
            gl.FrontFace(key.Mirrored ? FrontFaceDirection.CW : FrontFaceDirection.Ccw);
            batch.Mesh.Draw(key.Faded ? Faces.All : faces);
        }

        // The winding is lasting OpenGL state, so a mirrored batch at the end would otherwise
        // affect whatever is drawn next.
        gl.FrontFace(FrontFaceDirection.Ccw);
    }

    public void Dispose()
    {
        foreach (var batch in _batches.Values)
            batch.Mesh.Dispose();
    }

    private static Mesh BuildBlob()
    {
        const int Sides = 12;
        var vertices = new List<MeshVertex>();
        for (var side = 0; side < Sides; side++)
        {
            // Each side has a triangle at the centre and two in the ring around it, with alpha
            // falling from 1 through 0.85 to 0. No triangle has three corners of full alpha, so
            // GpuMesh counts them all as translucent.
            var inner = Corner(side, 0.55f, 0.85f);
            var nextInner = Corner(side + 1, 0.55f, 0.85f);
            var outer = Corner(side, 1.1f, 0);
            var nextOuter = Corner(side + 1, 1.1f, 0);
            vertices.AddRange(Corner(0, 0, 1), inner, nextInner, inner, outer, nextOuter, inner, nextOuter, nextInner);
        }

        return new Mesh([.. vertices]);

        static MeshVertex Corner(int side, float radius, float alpha)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / Sides);
            var position = new Vector3(sin * radius, BlobLift, cos * radius);
            return new MeshVertex(position, Vector3.UnitY, new Rgba(0.12f, 0.13f, 0.26f, alpha), Glows: true);
        }
    }

    private void AddParticles(ParticleEmitter emitter, in Frustum frustum)
    {
        for (var i = 0; i < emitter.Count; i++)
        {
            var (placement, tint) = emitter.Pose(i);
            Add(emitter.Style.Mesh, placement, tint, Palette.Plain, frustum);
        }
    }

    private void Add(Mesh mesh, in Matrix4x4 placement, Rgba tint, Palette palette, in Frustum frustum)
    {
        var bounds = mesh.Bounds.Transformed(placement);
        if (tint.A <= 0 || mesh.TriangleCount == 0 || !frustum.Touches(bounds))
            return;
        var faded = tint.A < 1;
        if (!faded)
            Solid.Add(bounds);
        // A negative determinant, as from a scale of (-1, 1, 1), turns the winding of the
        // triangles round.
        var key = (mesh, faded, placement.GetDeterminant() < 0);
        // A new key gets a null entry, which the next statement fills through the reference. That
        // must happen before the dictionary changes again, or the reference may point at old
        // storage.
        ref var batch = ref CollectionsMarshal.GetValueRefOrAddDefault(_batches, key, out _);
        (batch ??= new Batch(new GpuMesh(gl, mesh))).Instances.Add(new GpuInstance(placement, tint, palette));
    }

    private void Upload()
    {
        foreach (var (key, batch) in _batches)
        {
            if (batch.Instances.Count > 0)
            {
                batch.FramesUnused = 0;
                batch.Mesh.SetInstances(CollectionsMarshal.AsSpan(batch.Instances));
            }
            else if (++batch.FramesUnused > FramesKeptUnused)
            {
                batch.Mesh.Dispose();
                // Removing an entry does not invalidate a dictionary's enumerator, so this may
                // happen inside the loop.
                _batches.Remove(key);
            }
        }
    }

    private sealed class Batch(GpuMesh mesh)
    {
        public GpuMesh Mesh => mesh;

        public List<GpuInstance> Instances { get; } = [];

        public int FramesUnused { get; set; }
    }
}
