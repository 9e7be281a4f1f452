using System.Numerics;

namespace Billable.Engine.Input;

/// <summary>Tells where the interface lies between the pointer and the world.</summary>
public interface IInterfaceCover
{
    bool Covers(Vector2 screenPoint);
}
