/*
 * Checks that the running firm keeps time, sessions and gameplay events straight through pauses,
 * saves and absences. The firm comes from FirmTest, and the tests move it on with Play, Away or
 * Restart, then read the save, the money or the counters. Ear records the events it hears and runs
 * an action from inside the callback.
 */
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Tutorials;
using Billable.Framework.Server;

namespace Billable.Playthrough.Tests.Boot;

public sealed class GameSystemTests : FirmTest
{
    [Fact]
    public void APausedGameDoesNotTickAndItsSaveKeepsTheStampOfTheLastFramePlayed()
    {
        var vault = Firm.Build("MONEY_VAULT_01");
        vault.Build.LevelUp();
        // A frame must be played so that the stamp compared below is that of the last one before
        // the pause.
        Game.Tick();
        var left = vault.Build.RemainingTime;
        var pausedAt = Game.Get<ITimeProvider>().Time;

        Get<GameSystem>().Pause();
        Firm.Play(5);
        Get<GameSystem>().SaveGame(true);
        Assert.Equal(left, vault.Build.RemainingTime);
        // The save made while paused carries the earlier time, not that of the five seconds played
        // since.
        Assert.Equal(pausedAt, Firm.Save.Vendrels.Vendrels["OFFICE_01"].Timestamp);

        Get<GameSystem>().Resume();
        Firm.Play(1);
        Assert.True(vault.Build.RemainingTime < left);
    }

    [Fact]
    public void ASaveBetweenComingBackAndBeingPaidForTheAbsenceForfeitsNothing()
    {
        Firm.OpenForBusiness();
        Firm.SetMoney(0);
        // Taken before the absence, so that the save comes from the system that was running when
        // the player left. That save must not use up the time still to be paid for.
        var leaving = Get<GameSystem>();

        Game.Away(3600);
        leaving.SaveGame(false);
        Firm.WaitForPlay();
        Firm.Collect();

        Assert.True(Firm.Money > 1000);
    }

    [Fact]
    public void SessionsAndDaysAreCounted()
    {
        Assert.Equal(1, Get<ISessionService>().GetSessionCount());
        Assert.Equal(0, Get<ISessionService>().GetDaysSinceFirstSession());

        // Two days closed bring the day count from 0 to 2, while the session count rises by one.
        Firm.Restart(secondsClosed: 2 * SessionService.ONE_DAY_IN_SECONDS);
        Firm.Collect();

        Assert.Equal(2, Get<ISessionService>().GetSessionCount());
        Assert.Equal(2, Get<ISessionService>().GetDaysSinceFirstSession());
    }

    [Fact]
    public void AListenerThatLeavesDuringAnEventDoesNotDisturbTheOthers()
    {
        // The first ear removes itself while the hub is still calling its listeners, and the
        // second must be called all the same. It is added twice but hears each event once.
        var hub = Get<IGameplayEventsListener>();
        var once = new Ear(hub.RemoveSecondaryListener);
        var always = new Ear(_ => { });
        foreach (var ear in new[] { once, always, always })
            hub.AddSecondaryListener(ear);

        hub.OnStartTravel(3);
        Firm.Ui.SettingsMenuController.ShowMenu();
        Firm.Play(1);

        Assert.Equal(["TRAVEL/VENDREL_03"], once.Heard);
        Assert.Equal(["TRAVEL/VENDREL_03", "UI/OPEN/SETTINGSMENU", "UI/OPEN/ANY"], always.Heard);
    }

    private sealed class Ear(Action<Ear> afterwards) : IGameplaySecondaryListener
    {
        public List<string> Heard { get; } = [];

        public void OnGameplayEvent(string eventName)
        {
            Heard.Add(eventName);
            afterwards(this);
        }
    }
}
