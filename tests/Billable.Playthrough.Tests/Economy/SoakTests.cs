/*
 * Lets bots play whole firms for some simulated minutes and expects no findings. The seed is
 * fixed, and the diary is printed when a run fails, so that the way to a finding can be read.
 */
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.Economy;

/// <summary>The start of each kind of run. The long ones are left to the Workbench.</summary>
public sealed class SoakTests
{
    [Theory]
    [InlineData(SoakStyle.Good, 30)]
    [InlineData(SoakStyle.Careless, 13)]
    [InlineData(SoakStyle.Chaos, 10)]
    public void ABotFindsNothing(SoakStyle style, int minutes)
    {
        var diary = new StringWriter();

        var findings = Soak.Run(style, TimeSpan.FromMinutes(minutes), seed: 1, diary);

        Assert.True(findings is [], $"{string.Join('\n', findings)}\n{diary}");
    }

    [Fact]
    public void TheGoodBotIsLedThroughTheOpeningTutorials()
    {
        var diary = new StringWriter();

        var findings = Soak.Run(SoakStyle.Good, TimeSpan.FromMinutes(6), seed: 1, diary, hasTutorials: true);

        Assert.True(findings is [], $"{string.Join('\n', findings)}\n{diary}");
        // Without this, a run in which no tutorial started would pass as well.
        Assert.Contains("tutorial FirstReputationLevel", diary.ToString());
    }
}
