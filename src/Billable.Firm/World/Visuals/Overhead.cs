using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.World.Visuals;

/// <summary>
/// Floats a piece of interface over the world. It shrinks as the view widens, fades out before it reaches the top bar, and lets
/// taps through to the room underneath.
/// </summary>
public sealed class Overhead : UiComponent
{
    /// <summary>A little closer than the opening view, which shows 74 units to a metre.</summary>
    public const float FullSizeUnitsPerMetre = 84;

    /// <summary>What calls for the player shrinks last.</summary>
    public const float AlarmUnitsPerMetre = 60;

    private const float BarLineHeight = 90;
    private const float FadeDistance = 24;

    // In canvas units from the bottom. No piece is so tall that it could reach the top bar from lower down.
    private const float LowestFade = 1300;

    private CanvasGroup _group = null!;
    private Canvas _canvas = null!;
    private float _unitsPerMetre;

    /// <summary>A node to hang where the piece should stand. With fewer units to a metre it stays large for longer.</summary>
    public static Node Of(Component piece, float height = 0, float unitsPerMetre = FullSizeUnitsPerMetre)
    {
        var root = WorldAnchor.Over(piece.Node, Vector3.UnitY * height, unitsPerMetre);
        var anchor = piece.Node.Parent!.Require<WorldAnchor>();
        anchor.MaxScale = 1;
        var overhead = new Overhead
        {
            _group = anchor.Grouped(),
            _canvas = root.Require<Canvas>(),
            _unitsPerMetre = unitsPerMetre,
        };
        overhead._group.BlocksRaycasts = false;
        anchor.Node.Add(overhead);
        return root;
    }

    /// <summary>Makes the piece so many times its usual size, at every zoom.</summary>
    public void SetScale(float scale)
    {
        var anchor = Node.Require<WorldAnchor>();
        anchor.MaxScale = scale;
        anchor.UnitsPerMetre = _unitsPerMetre / scale;
    }

    protected override void OnLateUpdate()
    {
        if (Rect.AnchoredPosition.Y < LowestFade)
        {
            _group.Alpha = 1;
            return;
        }

        var screen = Stage.Get<Screen>();
        var barHeight = screen.IsWide ? BarLineHeight : 2 * BarLineHeight;
        var top = Rect.AnchoredPosition.Y + (Rect.Height * Transform.LocalScale.Y);
        var clearance = (screen.Size.Y / _canvas.ScaleFactor) - top - barHeight;
        _group.Alpha = Math.Clamp(1 + (clearance / FadeDistance), 0, 1);
    }
}
