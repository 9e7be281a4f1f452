/*
 * Checks that a content check survives a rule that throws: the finding, the logged error and the
 * exception become three lines, in that order.
 */
using Billable.Engine.Diagnostics;
using Billable.Simulation;
using Billable.Simulation.Checks;

namespace Billable.Playthrough.Tests.Economy;

public sealed class ContentCheckTests
{
    [Fact]
    public void ARuleThatFailsOnAMistakeKeepsItsFindingsAndEndsInALineOfItsOwn()
    {
        var findings = ContentCheck.Apply(new FailingRule());

        Assert.Equal(["a finding", "an error of the game", "FailingRule cannot be checked: no such row"], findings);
    }

    private sealed class FailingRule : ICheckRule
    {
        public IEnumerable<string> Check(SimulatedGame game)
        {
            yield return "a finding";
            Log.Error("an error of the game");
            // The iterator runs lazily, so the first finding is handed over before this throw.
            throw new KeyNotFoundException("no such row");
        }
    }
}
