/*
 * Checks how script text becomes commands, mostly without playing them. ParseDialog splits the
 * text at each pipe, turns what it can into commands and logs a complaint for what it cannot. One
 * test does play a command, to see a number take effect, and the last hands the parsed script to
 * the content check.
 */
using System.Globalization;
using Billable.Engine.Timing;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Commands;
using Billable.Simulation;
using Billable.Simulation.Checks;

namespace Billable.Playthrough.Tests.Dialogs;

public sealed class ScriptParsingTests : DialogTest
{
    /// <summary>
    /// An unknown command, or one with a blank after its brace, is not recognized. A known one with
    /// arguments it cannot use fails in parsing.
    /// </summary>
    [Fact]
    public void ABadLineIsReportedAndDroppedAndTheRestIsKept()
    {
        (string Line, string Complaint)[] cases =
        [
            ("{ WAIT 1}", "Not recognized"),
            ("{DANCE}", "Not recognized"),
            ("{WAIT_CLICK UI Hud_Staff}", "Error parsing"),
            ("{POINT WORLD Desk (0--1-0)}", "Error parsing"),
            ("{POINT WORLD Desk (0-1)}", "Error parsing"),
            ("{TUTORIAL_LOCK yes MAIN_MENU}", "Error parsing"),
            ("{ADD_MONEY ZONE X lots}", "Error parsing"),
            ("{TIME_SPEED fast}", "Error parsing"),
            ("{HEADER MAYBE}", "Error parsing"),
            ("[ENTER]", "Error parsing"),
        ];
        foreach (var (line, complaint) in cases)
        {
            // The note, the blank and the bad line leave no command. The wait stays, and its odd
            // time adds no second complaint.
            Assert.IsType<DialogCommandWait>(Assert.Single(Firm.ParseDialog($"# note|  |{line}|{{wait soon}}")));
            Assert.Contains(complaint, Assert.Single(Game.Log.TakeErrors()));
        }
    }

    [Fact]
    public void ACharacterKeepsAllButItsFocusFromLineToLine()
    {
        // The second line names just BOSS, so it keeps side, mood and flip but regains the focus.
        // LAWYER has no earlier line and gets the defaults.
        var lines = Firm.ParseDialog("[enter boss right angry flipped lost_focus]|[BOSS ]|[EXIT LAWYER]")
            .Cast<DialogCommandCharacter>();

        var boss = new DialogCharacterData("BOSS", "ANGRY", false, true, eCharacterAlignment.Right, eCharacterAlignment.Right);
        Assert.Equal(
            [boss, boss with { Focus = true }, new("LAWYER", "TALK_01", Focus: true)],
            lines.Select(line => line.Character)
        );
    }

    [Fact]
    public void NumbersAndWordsReadTheSameInEveryCulture()
    {
        var culture = CultureInfo.CurrentCulture;
        var commas = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        // Here the point groups digits, so a parser that followed the culture would read 1.5 as
        // 15.
        commas.NumberFormat.NumberDecimalSeparator = ",";
        commas.NumberFormat.NumberGroupSeparator = ".";
        CultureInfo.CurrentCulture = commas;
        try
        {
            PlayThrough("{time_speed 1.5}");
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }

        Assert.Equal(1.5f, Game.Get<Clock>().Scale);
    }

    [Fact]
    public void TheContentCheckFindsWhatAScriptLacks()
    {
        var script = Firm.ParseDialog(
            "[NONE]|[BOSS]|[NOBODY]|[BOSS SMUG]|NO_KEY|{IMAGE icon_none}|{TUTORIAL_LOCK true ALL}|{DANCE}"
        );

        // The count alone is compared, so a new finding for one of these eight lines changes the
        // 6.
        Assert.Equal(6, DialogRule.CheckScript(Game, script).Count());
    }
}
