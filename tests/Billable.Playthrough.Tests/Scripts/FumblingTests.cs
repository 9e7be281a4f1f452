/*
 * Drives the firm with seeded random input and expects no findings, then locks the screen on
 * purpose to show that the Fumbler would report it.
 */
using Billable.Simulation.Fumbling;

namespace Billable.Playthrough.Tests.Scripts;

public sealed class FumblingTests : FirmTest
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(3, true)]
    public void RandomInputBreaksNothingAndNeverLocksTheScreen(int seed, bool isRich)
    {
        var findings = new Fumbler(Firm, seed, isRich).Play(inputs: 800);

        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    [Fact]
    public void ALoadingPopupThatNeverLeavesIsFound()
    {
        // Nothing hides this popup again, and it must give one finding, not one per input.
        Firm.Ui.LoadingPopupController.ShowMenu();

        Assert.Contains("Input is locked", Assert.Single(new Fumbler(Firm, seed: 1, isRich: false).Play(inputs: 100)));
    }
}
