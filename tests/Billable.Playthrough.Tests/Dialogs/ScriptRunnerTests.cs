/*
 * Plays scripts from launch to end, and checks the tap lock, the turns scripts take and the way a
 * script ends when something goes wrong. While a script runs, TapLock names what may be tapped,
 * and the tests read it between steps to see where the script stands. Most end with AwaitEnd,
 * which also proves that the lock is gone. The scripts that wait for NEVER hang on purpose.
 */
using Billable.Engine.Timing;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Dialogs.Scripts;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Dialogs;

public sealed class ScriptRunnerTests : DialogTest
{
    [Fact]
    public void APlayerIsTalkedThroughOpeningAMenu()
    {
        var finished = 0;
        Firm.LaunchDialog(
            "[BOSS]|FIRST|{WAIT_CLICK UI Hud_Staff ui/open/employeesmenu}|{POINT UI HIDE}|"
                + "{CENTER_EMPLOYEE_SCROLL receptionist}|[NONE]|LAST",
            () => finished++
        );

        Game.Wait(1);
        Assert.True(Game.Shows("Mr Pemberton"));
        // While a line is up, the lock lets taps through to the popup. Once it is dismissed, the
        // script moves on to WAIT_CLICK and the lock moves to the button.
        Assert.Equal(DialogPopup.BackgroundButtonName, TapLock);
        Dismiss("FIRST");
        Game.Wait(0.5);
        Assert.Equal("Hud_Staff", TapLock);
        Game.Tap("Hud_Staff");
        // Opening the menu raises the event the script waits for, written there in lower case.
        // [NONE] then takes the speaker's name off before LAST.
        Game.Wait(1);
        Assert.False(Game.Shows("Mr Pemberton"));
        Dismiss("LAST");

        AwaitEnd();
        Assert.Equal(1, finished);
        Assert.True(Firm.Ui.EmployeesMenuController.IsVisible);
    }

    [Fact]
    public void ARoomIsPointedAtAndTapped()
    {
        Firm.LaunchDialog(
            "{DIALOG HIDE}|{CAMERA ZONE MONEY_VAULT_01}|{WAIT_CLICK ZONE MONEY_VAULT_01 UI/OPEN/ANY}|{POINT ZONE HIDE}"
        );
        // The camera needs time to arrive before the room can be pointed at and tapped.
        Game.Wait(2);

        Assert.Equal(Firm.Room("MONEY_VAULT_01").View!.ZoomPoint.Position, Find("WorldPointer").Transform.Position);
        Game.Tap("MONEY_VAULT_01");
        AwaitEnd();
    }

    /// <summary>
    /// The popup is hidden while the characters are named, so they appear along with the line. One
    /// who has left again by then is not brought back.
    /// </summary>
    [Theory]
    [InlineData("{DIALOG HIDE}|LINE", 0)]
    [InlineData("{DIALOG HIDE}|[BOSS]|[LAWYER RIGHT]|LINE", 2)]
    [InlineData("{DIALOG HIDE}|[BOSS]|[EXIT BOSS]|LINE", 0)]
    public void ALineBringsAHiddenPopupBackWithItsCharacters(string script, int characters)
    {
        Firm.LaunchDialog(script);
        Game.Wait(1);

        Assert.Equal(characters, Characters.Count);
        Dismiss("LINE");
        AwaitEnd();
    }

    [Fact]
    public void ScriptsTakeTurnsAlsoWhenOneLaunchesAnother()
    {
        // TWO is queued before ONE ends, and THREE is launched when ONE ends, so THREE goes last.
        Firm.LaunchDialog("ONE", () => Firm.LaunchDialog("THREE"));
        Firm.LaunchDialog("TWO");

        foreach (var line in new[] { "ONE", "TWO", "THREE" })
            Dismiss(line);
        AwaitEnd();
    }

    [Theory]
    [InlineData("{WAIT_CLICK UI Nothing NEVER}")]
    [InlineData("{POINT ZONE Nothing}")]
    public void AMissingTargetEndsTheScriptButItStillCleansUp(string line)
    {
        var finished = 0;
        Firm.LaunchDialog(
            $"{{MAIN_MENU HIDE}}|{{TIME_SPEED 3}}|{line}|UNSAID|{{TIME_SPEED 1}}|{{MAIN_MENU SHOW}}",
            () => finished++
        );

        // UNSAID is never tapped away, so reaching the end proves that the line was skipped. The
        // speed and the menu asserted below show that the commands after it still ran.
        AwaitEnd();
        Assert.Contains("Unable to find", Assert.Single(Game.Log.TakeErrors()));
        Assert.Equal(1, finished);
        Assert.Equal(1f, Game.Get<Clock>().Scale);
        Assert.True(Firm.Ui.MainMenu.IsVisible);
    }

    [Fact]
    public void FailingCommandsAndMissingScriptsLockNobodyOut()
    {
        PlayThrough(
            "{CAMERA ZONE OFFICE_WITH_REQUIREMENT ANY}|{SCROLL_TO_TOP A B}|{TUTORIAL_LOCK true ALL}|{HEADER HIDE}|{HEADER SHOW}"
        );
        // Three of the five commands log an error, yet the script ran to its end and left no lock.
        Assert.Equal(3, Game.Log.TakeErrors().Count);

        var finished = false;
        // The callback must come even without a script, or whoever waits for it would be stuck.
        Runner.Launch("Vod/Dialogs/../../../Missing", () => finished = true);
        AwaitEnd();
        Assert.True(finished);
        Assert.Contains("ERROR LOADING DIALOG FROM FILE", Assert.Single(Game.Log.TakeErrors()));
    }

    [Fact]
    public void AnUninvitedMenuCanBeClosedAndThenTheLockIsBack()
    {
        Firm.LaunchDialog("{DIALOG HIDE}|{WAIT_CLICK UI Hud_Lawyers NEVER}");
        Game.Wait(1);
        // The menu opens without a tap on the locked button, so the lock must give way to its
        // close button and return afterwards.
        Firm.Ui.EmployeesMenuController.ShowMenu();
        Game.Wait(1);

        Game.Tap("EmployeesMenu_Close");
        Game.Wait(1);

        Assert.Equal("Hud_Lawyers", TapLock);
    }

    [Fact]
    public void TravelDropsAScriptAndTheNextOnePlays()
    {
        Firm.LaunchDialog("[BOSS]|{WAIT_EVENT NEVER}", () => Assert.Fail("A dropped script called back."));
        Game.Wait(1);
        Assert.Equal(DialogFromFileSystem.NoTaps, TapLock);

        // Travel must clear the hanging script without its callback, or the next one would wait
        // behind it.
        Firm.Travel(2);

        AwaitEnd();
        Firm.LaunchDialog("[LAWYER]|HELLO");
        Dismiss("HELLO");
        AwaitEnd();
    }
}
