/*
 * Drives the developer overlay of a development build with presses, taps and typed keys, and
 * checks what reaches the screen, the server and the firm. One test settles which press opens the
 * overlay, and another walks its menus through Click and Type. The last leaves the menus out and
 * calls the shortcut classes directly, then looks at the firm they leave behind.
 */
using System.Numerics;
using Billable.DevTools.Editor;
using Billable.DevTools.Shortcuts;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Rooms.Offices;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Development;

public sealed class OverlayTests() : FirmTest(setup => setup with { IsDevelopmentBuild = true })
{
    // The pointer is not released. The rows put the needed hold between 0.8 and 2.5 seconds, and
    // the drift that spoils it between 1 and 3 units.
    [Theory]
    [InlineData(0.8, 0, false)]
    [InlineData(2.5, 1, true)]
    [InlineData(2.5, 3, false)]
    public void OnlyALongStillPressShowsIt(double seconds, float drift, bool isShown)
    {
        var input = Get<InputState>();
        var spot = new Vector2(20, 400);
        input.Push(InputEvent.PointerDown(spot));
        Game.Tick(2);
        input.Push(InputEvent.PointerMoved(spot + new Vector2(drift, 0)));
        Game.Wait(seconds);
        Assert.Equal(isShown, Get<GameEditor>().IsShown);
    }

    [Fact]
    public void MenusKeepTheirValuesAndReachTheServerAndTheFirm()
    {
        Get<GameEditor>().Toggle();
        Click("TestUI", "IntField");
        // The backspace clears a character first and the letter is not kept, so these five keys
        // leave 123.
        Type("\b12a3");
        Click("TestUI2", "Back");
        Assert.Contains("123", UiProbe.Texts(Game.Stage));

        Click("CoreServer", "Echo");
        Assert.Contains("echo success", UiProbe.Texts(Game.Stage));

        var before = Firm.Money;
        Click("Shortcuts", "Argument");
        Type("7");
        Click("CurrencyShortcuts", "AddMoney(money)");
        Assert.Equal(before + 7, Firm.Money);
    }

    [Fact]
    public void TheShortcutsBuildAndStaffAFirm()
    {
        var game = Get<Injector>();
        game.Create<InvestigationShortcuts>().FinishAllInvestigations();
        game.Create<BuildShortcuts>().LevelUpMaxAllZones();
        game.Create<HireShortcuts>().HireAllPossibleLawyers();
        game.Create<SkillsShortcuts>().UnlockAllSkills();
        game.Create<CurrencyShortcuts>().AddBuilder();
        Firm.Play(5);

        var office = Firm.Room<OfficeRoomController>("OFFICEROOM_HACKING_02");
        Assert.Equal(office.Model.Template.MaxLevel, office.Model.Level);
        Assert.True(office.IsLawyerAvailable);
    }

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            // Taps go to nodes by name, and the pause gives a menu time to open before the next
            // name is looked for.
            Game.Tap($"Editor_{name}");
            Game.Wait(0.2);
        }
    }

    private void Type(string text)
    {
        foreach (var character in text)
            Get<InputState>().Push(InputEvent.Typed(character));
        Game.Tick(2);
    }
}
