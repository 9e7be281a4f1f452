/*
 * Checks four separate rules of the firm: the text ids of analytics events, how time away is
 * shared among jobs, the building prefix of ids, and flags kept by context. Each test builds what
 * it needs and shares no state with the others. The event rows come from Events, whose progression
 * entries are made by Progress with fixed arguments.
 */
using Billable.Firm.Data.Flags;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.Reporting;
using Billable.Firm.World.Buildings;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Tests.Core;

public sealed class CoreRuleTests
{
    /// <summary>
    /// Parts without a value leave no empty segment: the state NONE, an empty token id and a null
    /// room all vanish together with their colon. A blocked improvement drops both its kind and its
    /// id.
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

    [Theory]
    [MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void AnEventHasItsAgreedId(DesignEvent sent, string id) => Assert.Equal(id, sent.Id);

    [Fact]
    public void WorkersWhoFinishEarlyTakeOverPausedJobsLongestFreeFirst()
    {
        float[] left = [160, 100, 500, 120, 30];

        // Jobs 3 and 4 are paused. Jobs 0 and 1 need 160 and 100 of the 200, so their workers are
        // free for 40 and 100. The 100 goes first and takes job 3 from 120 to 20, then the 40
        // takes it to -20; job 4 gets nothing and stays at 30.
        OfflineWork.Advance([0, 1, 2, 3, 4], 200, job => job >= 3, job => left[job], (job, time) => left[job] -= time);

        // Slices of 100 and 40 both go to the first paused job, and what it does not need is lost.
        Assert.Equal([-40, -100, 300, -20, 30], left);
    }

    [Fact]
    public void IdsCarryThePrefixOfEveryBuildingButTheFirst()
    {
        var ids = new VendrelDependantDataProvider();

        // Level 1 adds no prefix and level 12 adds H12_. The way back strips H03_ but must leave
        // _X whole, so an underscore alone does not make a prefix.
        int[] levels = [1, 12];
        Assert.Equal(["TRAFFIC", "H12_TRAFFIC"], levels.Select(level => ids.GetIdByCurrentVendrel("TRAFFIC", level)));
        string[] prefixed = ["H03_DIVORCE", "_X", "TRAFFIC"];
        Assert.Equal(["DIVORCE", "_X", "TRAFFIC"], prefixed.Select(ids.GetIdWithoutCityCode));
    }

    [Fact]
    public void AFlagIsNewOnceAndIsResetWithItsContextOnly()
    {
        var flags = new FlagsProviderService();
        flags.SetFlag("other", "seen");

        // The call returns the value from before it set the flag, hence false and then true.
        Assert.False(flags.GetAndSetFlag("room", "seen"));
        Assert.True(flags.GetAndSetFlag("room", "seen"));
        flags.ResetAllFlags("room");
        Assert.False(flags.GetFlag("room", "seen"));
        Assert.True(flags.GetFlag("other", "seen"));
    }

    /// <summary>
    /// The last argument, 2, turns up only in the ids of blocked events; the 0 turns up in none.
    /// </summary>
    private static ProgressionEvent Progress(ProgressionEvent.eProgressionItem item, ProgressionEvent.eProgressionEvent state) =>
        new(item, "X", 0, state, 2);
}
