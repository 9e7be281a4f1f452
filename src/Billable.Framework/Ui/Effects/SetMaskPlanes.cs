using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;

namespace Billable.Framework.Ui.Effects;

/// <summary>
/// Publishes clipping planes to the shaders. Rotations are in degrees; an unturned plane faces up. The game does not use it.
/// </summary>
public sealed class SetMaskPlanes(params IReadOnlyList<(Vector3 Position, Vector3 Rotation)> planes) : Component
{
    public static Vector3 CalculatePlaneNormal(Vector3 rotation) =>
        Vector3.Transform(Vector3.UnitY, Transform.Euler(rotation.X, rotation.Y, rotation.Z));

    public void RefreshMaterialData()
    {
        var vectors = Stage.Get<ShaderGlobals>().Vectors;
        foreach (var (index, (position, rotation)) in planes.Index())
        {
            vectors[$"_Plane{index + 1}Position"] = new Vector4(position, 0f);
            vectors[$"_Plane{index + 1}Normal"] = new Vector4(CalculatePlaneNormal(rotation), 0f);
        }
    }

    protected override void OnStart() => RefreshMaterialData();
}
