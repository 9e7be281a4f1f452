/*
 * Follows the drawing of emergencies from the opening of their room to the moment when one is
 * ready. The tests steer what the draw depends on, such as stars, clock, open menus, table groups
 * and server replies, and then wait for the next draw or play on to show that none comes. A
 * one-off comes first in a new firm, so tests that want another emergency have to get it out of
 * the way.
 */
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Construction;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;

namespace Billable.Playthrough.Tests.LiveOps.Emergencies;

/// <summary>Which emergency comes, and when.</summary>
public sealed class EmergencyDrawTests : EmergencyTest
{
    private const int Hour = 3600;

    [Fact]
    public void EmergenciesOpenInTheSecondHourOfOneSitting()
    {
        var rooms = Get<IZoneDependenciesService>();
        Firm.Build("OFFICEROOM_DIVORCE_01");
        Assert.False(rooms.CanBuildEmergenciesZone());

        // The clock jumps while the game stands still. The second check is made only after a reply
        // from the server has come in.
        Game.WallClock.Advance(Hour);
        Send(Get<CallFactory>().Create<CallQuestsRefresh>());

        Assert.True(rooms.CanBuildEmergenciesZone());
        Firm.Build("OFFICEROOM_DIVORCE_01", level: 2);
        Assert.True(rooms.CanBuildEmergenciesZone());
    }

    [Fact]
    public void TheOneOffComesFirstAndThenTheStarsDecideAmongThePracticesThatHaveClients()
    {
        Firm.Play(15);
        Assert.Null(System.Drawn);
        Emergencies.Open();
        Assert.Equal(Tutorial, AwaitDraw().Id);
        // Marked as collected by hand, which keeps the one-off from coming back without having to
        // play it.
        System.Drawn!.Model.IsFullyCollected = true;

        foreach (
            var group in Get<RuvAdevOzorudOvezo>()
                .EmergenciesGroups.Values.Where(group => group is { Vendrel: "OFFICE_01", MaxStars: > 0 })
        )
        {
            // Stars are only ever added here, so the groups must come in rising order of MinStars
            // for each to be tried at its own number.
            while (Get<IPrestigeService>().CurrentPrestige < group.MinStars)
                Get<IPrestigeService>().AddStar();

            // The draw is random, so several are taken from each group.
            for (var draw = 0; draw < 6; draw++)
            {
                System.StopEmergency();
                var drawn = AwaitDraw().Model;
                Assert.Contains(drawn.StaticModel.Id, group.Emergencies);
                Assert.Equal("TRAFFIC", drawn.Disease);
                Assert.True(drawn.StaticModel.Repeatable);
                // The delay may already have run for a moment when the draw is noticed, hence one
                // second less at the lower end.
                Assert.InRange(drawn.RemainingDelayDuration, group.MinDelay - 1, group.MaxDelay);
            }
        }
    }

    [Fact]
    public void AnEmergencyIsAnnouncedOnlyAfterAQuietWhileWithoutMenus()
    {
        Emergencies.Open();
        var emergency = AwaitDraw();
        Firm.Ui.QuestsMenuController.ShowMenu();
        // Long enough for the delay to run out by 30 seconds, yet the open menu keeps the
        // emergency from being announced.
        Firm.Play(emergency.Model.RemainingDelayDuration + 30);
        Assert.Equal(eEmergencyState.DELAYED, emergency.State);
        Assert.Null(System.CurrentEmergency);

        Game.Back();
        // Once the menu is closed, a quiet time has to pass in full: one second before its end
        // nothing has changed, and one second after it the emergency is ready.
        Firm.Play(emergency.Model.SynchronizeDelay - 1);
        Assert.Equal(eEmergencyState.DELAYED, emergency.State);
        Firm.Play(2);
        Assert.Equal(eEmergencyState.READY, emergency.State);
    }

    /// <summary>
    /// Half an hour is too early for the reminder and 30 hours is more than a day too late or near
    /// it, so only the return after 5 hours finds an emergency about to begin.
    /// </summary>
    [Theory]
    [InlineData(0.5, false)]
    [InlineData(5, true)]
    [InlineData(30, false)]
    public void TheEmergencyOfAReminderWaitsForADayAndIsNeverAWonOneOff(double hoursAway, bool isWaiting)
    {
        Emergencies.Open();
        Emergencies.Win(Tutorial);
        Emergencies.Collect();

        Firm.Restart(hoursAway * Hour);
        // Coming back uses up the stored time of the reminder, so it cannot count for a later
        // return.
        Assert.False(Game.Get<Preferences>().Has(OfflineEmergenciesService.NOTIFICATION_TIME_KEY));
        Firm.Collect();
        var drawn = AwaitDraw();

        Assert.NotEqual(Tutorial, drawn.Id);
        Assert.Equal(isWaiting, drawn.Model.RemainingDelayDuration <= 5);
    }

    [Fact]
    public void AServerThatRefusesIsAskedAgainOnlyAfterAPause()
    {
        // The reply arrives properly and carries the refusal in its body. Null lets a call go on
        // to the usual server.
        Game.Wire.Answer = url => url.Contains("DroneKill") ? new WebReply(200, """{"result":2,"errorCode":3}""") : null;
        Emergencies.Open();
        Firm.Play(25);
        // More than one call shows that it asks again, and no more than three in 25 seconds that
        // it does not do so at every tick.
        Assert.InRange(Game.Wire.Count("DroneKill"), 2, 3);
        Assert.Null(System.Drawn);

        Game.Wire.Answer = _ => null;
        Assert.Equal(Tutorial, AwaitDraw().Id);
    }

    [Fact]
    public void AGroupWithNothingThatCanBeServedBringsNoEmergency()
    {
        var groups = Get<RuvAdevOzorudOvezo>().EmergenciesGroups;
        // Emptying the groups also does away with the one-off that is otherwise drawn first. An
        // entry with a weight is not enough to be drawn.
        groups.Clear();
        groups["ONLY"] = new()
        {
            Id = "ONLY",
            Emergencies = ["SMALL_WEDDING", "UNKNOWN"],
            Weight = [1, 1],
        };

        Emergencies.Open();
        Firm.Play(15);

        Assert.Null(System.Drawn);
    }
}
