using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Zones;

/// <summary>A slot's place in the world, its kind, and the slot of the same zone that it depends on.</summary>
public interface ISlotView
{
    int Type { get; }

    Vector3 Position { get; }

    Quaternion Rotation { get; }

    ISlotView? SlotDependency { get; }
}

/// <summary>Marks its node as a slot; the person faces where the node does. Games derive from it to give slots a type.</summary>
public class BaseSlotView : Component, ISlotView
{
    public virtual int Type => 0;

    public Vector3 Position => Transform.Position;

    public Quaternion Rotation => Transform.Rotation;

    public bool HasAnimationAssociated { get; set; }

    public string AnimationName { get; set; } = "defaultAnimation";

    /// <summary>People go to <see cref="RemotePoint"/> in place of the slot itself.</summary>
    public bool IsRemote { get; set; }

    public Node? RemotePoint { get; set; }

    public ISlotView? SlotDependency { get; set; }

    public bool DependsOnAnotherSlot => SlotDependency is not null;

    /// <summary>For scene builders: makes the slot remote with a point one metre ahead of it, or takes the point away.</summary>
    public void OnIsRemoveChanged(bool isRemote)
    {
        IsRemote = isRemote;
        if (!isRemote)
        {
            RemotePoint?.Destroy();
            RemotePoint = null;
        }
        else if (RemotePoint is null)
        {
            RemotePoint = new Node($"{Node.Name}_RemotePoint");
            RemotePoint.SetParent(Node.Parent);
            RemotePoint.Transform.Position = Position + Transform.Forward;
        }
    }
}
