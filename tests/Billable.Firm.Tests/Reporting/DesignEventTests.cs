/*
 * Pins the id text that each kind of design event builds from its constructor arguments. Events
 * pairs an event with its expected id, and the single theory compares the two. A change to how an
 * id is put together shows up here as a failed row.
 */
using Billable.Firm.Reporting;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Tests.Reporting;

public sealed class DesignEventTests
{
    /// <summary>
    /// The rows cover the cases where a segment is left out: no state, an empty token id, a null
    /// room, and a blocked improvement, which keeps only its number. Names such as SEASON_REWARD
    /// must turn into SeasonReward.
    /// </summary>
    public static TheoryData<DesignEvent, string> Events =>
        new()
        {
            {
                Progress(ProgressionEvent.eProgressionItem.ZONE, ProgressionEvent.eProgressionEvent.START),
                "Progress:Zone:Start:X"
            },
            {
                Progress(ProgressionEvent.eProgressionItem.IMPROVEMENT, ProgressionEvent.eProgressionEvent.NONE),
                "Progress:Improvement:X"
            },
            {
                Progress(ProgressionEvent.eProgressionItem.SUBZONE, ProgressionEvent.eProgressionEvent.BLOCKED),
                "Progress:Blocked:Subzone:X:2"
            },
            {
                Progress(ProgressionEvent.eProgressionItem.IMPROVEMENT, ProgressionEvent.eProgressionEvent.BLOCKED),
                "Progress:Blocked:2"
            },
            { new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.IAP, "X", 1), "GainHC:IAP:X" },
            { new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.SEASON_REWARD, "X", 1), "GainHC:SeasonReward:X" },
            { new GainTokenEvent(GainTokenEvent.eGainTokenType.FIRE_EMPLOYEE, "", 1), "GainToken:FireEmployee" },
            { new GainTokenEvent(GainTokenEvent.eGainTokenType.GACHA_DECLINE, "X", 1), "GainToken:GachaDecline:X" },
            {
                new SkillProgressionEvent(SkillProgressionEvent.eSkillProgressionType.USE, "X", "ROOM", 0),
                "Progress:Skill:Use:X:ROOM"
            },
            {
                new SkillProgressionEvent(SkillProgressionEvent.eSkillProgressionType.UNLOCK, "X", null, 0),
                "Progress:Skill:Unlock:X"
            },
        };

    /// <summary>
    /// The rows are read when the test runs and not at discovery, so the runner need not serialize
    /// the events.
    /// </summary>
    [Theory]
    [MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void AnEventHasItsAgreedId(DesignEvent sent, string id) => Assert.Equal(id, sent.Id);

    /// <summary>
    /// Fixes the id to X and the number of a blocked event to 2.
    /// </summary>
    private static ProgressionEvent Progress(ProgressionEvent.eProgressionItem item, ProgressionEvent.eProgressionEvent state) =>
        new(item, "X", 0, state, 2);
}
