/*
 * Loads each animator that the library names through ContentCheck.LoadEach, so one that throws
 * becomes a finding and the rest still load.
 */
using Billable.Engine.Animation;
using Billable.Engine.Content;

namespace Billable.Simulation.Checks;

/// <summary>Every animator reads.</summary>
public sealed class AnimationRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var animators = AnimationLibrary.Of(game.Get<ContentFolder>());
        return ContentCheck.LoadEach(animators.Names, name => animators.Get(name));
    }
}
