using System.Numerics;

namespace Billable.Firm.Ui.Hud.FlyingResources;

/// <summary>A counter that flying icons land on.</summary>
public interface IResourceEffectTarget
{
    /// <summary>In screen pixels.</summary>
    Vector2 EffectTargetPosition { get; }

    void OnResourceElementReaches(double amount, int index, int totalCount);

    /// <summary>Called for the icon of the last index, in place of <see cref="OnResourceElementReaches"/>.</summary>
    void OnAllResourceElementsReaches(int totalCount);
}
