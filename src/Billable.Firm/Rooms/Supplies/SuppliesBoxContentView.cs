/*
 * Flies one document from an opened box to its shelf. The pool builds the node, the box spawns it
 * and sets its position, and Animate then gives the sequence that the box fits into its own. The
 * view does not report its landing: the box does that for its whole load.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.World.Scenery;

namespace Billable.Firm.Rooms.Supplies;

/// <summary>A document on its flight from an opened box to a shelf.</summary>
public sealed class SuppliesBoxContentView(MeshView sheet) : Component
{
    /// <summary>
    /// Half a second of waiting and half a second of flight: 1 second in all.
    /// </summary>
    public const float SecondsToShelf = SpawnDelay + FlightSeconds;

    private const float SpawnDelay = 0.5f;
    private const float FlightSeconds = 0.5f;
    private const float JumpHeight = 3;
    private const float StartScale = 0.2f;
    private const float EndScale = 0.5f;

    public static Node Build(ContentFolder content)
    {
        var root = new Node("SuppliesBoxContent");
        var sheet = root.AddPoint("Sheet", Vector3.Zero, Viewpoint.Yaw - 180);
        root.Add(new SuppliesBoxContentView(sheet.Add(new MeshView(ModelLibrary.Of(content).GetMesh("suppliesDocument")))));
        return root;
    }

    public Sequence Animate(SuppliesBoxContentData content)
    {
        sheet.Palette = SuppliesColors.Of(content.SupplyId);
        // Views are reused, and the last flight left this one at EndScale, so the size must be set
        // back before it grows again.
        Transform.LocalScale = new Vector3(StartScale);
        // Waits 0.5 seconds, then jumps and grows at the same time, from 0.2 to 0.5. OutBack
        // overshoots the end size briefly before settling on it.
        return Node.Sequence()
            .AppendInterval(SpawnDelay)
            .Append(Node.Jump(content.Destination, JumpHeight, jumps: 1, FlightSeconds))
            .Join(Node.TweenScale(EndScale, FlightSeconds).SetEase(Ease.OutBack));
    }
}

/// <summary>Keeps the flying documents.</summary>
public sealed class SuppliesBoxContentViewPool(ContentFolder content)
    : MarkerPool<SuppliesBoxContentView>("SuppliesBoxContents", new Template(() => SuppliesBoxContentView.Build(content)));
