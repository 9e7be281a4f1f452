using System.Numerics;

namespace Billable.Firm.Ui.Kit.Backgrounds;

/// <summary>
/// A drifting pattern whose tiles keep their size in pixels, so a larger screen shows more of them. The game does not use it.
/// </summary>
public sealed class TileableRawImage : BackgroundParallax
{
    protected override Vector2 AdjustWidthAndHeight(Vector2 screen) => screen;
}
