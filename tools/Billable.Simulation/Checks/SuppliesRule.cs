/*
 * Adds the lengths of the box's opening and falling clips and reports the box unless they outlast
 * SecondsToShelf.
 */
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Firm.Rooms.Supplies;

namespace Billable.Simulation.Checks;

/// <summary>A supplies box is still there when its documents land.</summary>
public sealed class SuppliesRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var box = AnimationLibrary.Of(game.Get<ContentFolder>()).Get(SuppliesBoxView.Clips);
        // A clip that is not found counts as 0 seconds, and a sum equal to SecondsToShelf is still
        // reported.
        var left = new[] { SuppliesBoxView.OpenClip, SuppliesBoxView.FallClip }.Sum(clip => box.FindState(clip)?.Length ?? 0);
        return left > SuppliesBoxContentView.SecondsToShelf
            ? []
            : [$"{SuppliesBoxView.Clips}: the box is gone before its documents land"];
    }
}
