/*
 * Checks where menus, the camera and a dialog's speaker end up when they share the window. Most
 * tests take a position or zoom, run through some menus and compare with a second reading. Time
 * has to be played between the two, because sheets and camera move gradually. Screen boxes are
 * measured with heights growing upwards, so a larger Y is higher in the window.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Dialogs;
using Billable.Firm.Ui.Kit;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

public sealed class FramingTests : FirmTest
{
    [Fact]
    public void ASheetDocksBesideItsRoomAndGoesToTheBottomWhenTheWindowNarrows()
    {
        var screen = Game.Get<Screen>();
        var camera = Get<ICameraService>().Camera;
        var focus = Firm.Room("OFFICEROOM_TRAFFIC_01").View!.ZoomPoint.Position;
        Game.Tap("OFFICEROOM_TRAFFIC_01");
        Firm.Play(1);
        var window = Firm.Ui.CurrentMenuInStack!.Node.Find("Window")!.Rect();

        var room = camera.WorldToScreen(focus).AsVector2();
        Assert.InRange(window.ScreenBox.Max.X, screen.Width - 15, screen.Width);
        Assert.InRange(window.ScreenBox.Size.Y, 700, 740);
        // The room stands in the middle of the space the sheet leaves free: with the sheet's left
        // edge at 800 it belongs at 400.
        Assert.Equal(window.ScreenBox.Min.X / 2, room.X, tolerance: 5);
        Assert.InRange(room.Y, 360, 480);

        screen.Resize(450, 800);
        Firm.Play(1);

        // Projected again because the camera reframes the room after the resize. It is now centred
        // at half of 450, above the sheet.
        room = camera.WorldToScreen(focus).AsVector2();
        Assert.Equal(225, room.X, tolerance: 5);
        Assert.True(room.Y > window.ScreenBox.Max.Y);
    }

    [Fact]
    public void StackedPopupsDimTheWorldNoMoreThanOneDoes()
    {
        Firm.Play(1);
        Game.Tap("Hud_Settings");
        Game.Tap("SettingsMenu_Help");
        Game.Wait(1);
        Assert.Equal(2, Firm.Ui.MenusStack.Count);
        Assert.Equal(1 - Theme.Dim.A, Light(), tolerance: 0.001);

        Game.Back();
        Game.Wait(1);
        Assert.Equal(1 - Theme.Dim.A, Light(), tolerance: 0.001);

        // Multiplies what each backdrop lets through. Two backdrops of 0.5 each would leave 0.25
        // where one leaves 0.5, so the result matches a single dimming only if the stack does not
        // add up.
        float Light() =>
            Game.Get<DrawList>()
                .Items.ToArray()
                .Where(item => item.Graphic.Node.Name == "Backdrop")
                .Aggregate(1f, (light, item) => light * (1 - (item.Alpha * item.Graphic.Alpha)));
    }

    [Theory]
    [InlineData(1280, "Hud_Research")]
    [InlineData(1280, "Hud_Settings")]
    [InlineData(1280, "Hud_Statistics")]
    [InlineData(1066, "Hud_Lawyers")]
    [InlineData(1066, "Hud_Settings")]
    public void ASpeakerCoversNoMenuInAWideWindow(int width, string button)
    {
        Game.Get<Screen>().Resize(width, 800);
        Firm.Play(1);
        Game.Tap(button);
        Game.Wait(1);

        // The long wait keeps the speaker on screen while the audits run.
        Firm.LaunchDialog("[BOSS RIGHT SMILE]|{WAIT 9}");
        Game.Wait(1);

        // With no speaker visible the first audit would have nothing to find and would prove
        // nothing.
        Assert.True(Get<IDialogService>().IsVisible);
        Assert.Empty(SpeakerAudit.Inspect(Game.Stage));
        Assert.Empty(UiAudit.Inspect(Game.Stage));
    }

    [Fact]
    public void AMenuThatMadeWayForASpeakerStaysAsideUntilItCloses()
    {
        var window = OpenSettings();
        var middle = window.ScreenBox.Center.X;

        Firm.LaunchDialog("[BOSS RIGHT SMILE]|{WAIT 1}");
        Game.Wait(1);
        var aside = window.ScreenBox.Center.X;
        // The menu has to keep its place after the speaker has gone, and also while another popup
        // opens and closes over it.
        Firm.PlayUntil(() => !Get<IDialogService>().IsVisible);
        Game.Tap("SettingsMenu_Help");
        Game.Wait(1);
        Game.Back();
        Game.Wait(1);
        Assert.True(aside > middle);
        Assert.Equal(aside, window.ScreenBox.Center.X);

        Game.Back();
        Game.Wait(1);
        Game.Tap("Hud_Settings");
        Game.Wait(1);
        // Only closing the settings ends the shift, so the reopened menu is back in the middle.
        Assert.Equal(middle, window.ScreenBox.Center.X);
    }

    [Fact]
    public void AScriptThatOnlyPointsMovesNoMenu()
    {
        var window = OpenSettings();
        var middle = window.ScreenBox.Center.X;

        // The dialog is hidden while the script runs, so there is no speaker to make way for.
        Firm.LaunchDialog("{DIALOG HIDE}|{WAIT 1}");
        Game.Wait(2);

        Assert.Equal(middle, window.ScreenBox.Center.X);
    }

    [Fact]
    public void AClosedSheetGivesThePlayerTheirViewBack()
    {
        var camera = Get<ICameraService>();
        Firm.Play(1);
        // Zoom and focus are taken before the first sheet, as the view that must return after
        // both.
        var zoom = camera.ZoomFactor;
        var focus = camera.ViewportToWorldPoint(camera.Camera.Axis);

        Game.Tap("RECEPTION_01");
        Firm.Play(1);
        Game.Back();
        // A short pause, so the second sheet can open before the view has fully returned. What it
        // then gives back must still be the player's own view, not one caught on the way.
        Game.Wait(0.3);
        Game.Tap("OFFICEROOM_TRAFFIC_01");
        Firm.Play(1);
        Game.Back();
        Firm.Play(1);

        Assert.InRange(Vector3.Distance(focus, camera.ViewportToWorldPoint(camera.Camera.Axis)), 0, 0.1f);
        Assert.Equal(zoom, camera.ZoomFactor, tolerance: 0.01);
    }

    [Fact]
    public void BeingLedFromOneSheetToAnotherKeepsThePlayersZoom()
    {
        var camera = Get<ICameraService>();
        Firm.Play(1);
        var zoom = camera.ZoomFactor;

        Game.Tap("OFFICEROOM_TRAFFIC_02");
        Firm.Play(1);
        // Leads from the build menu straight to the office's sheet, with no step back to the firm
        // between them. The single step back afterwards must restore the zoom from before the
        // first sheet.
        Game.Tap("BuildMenu_Solve");
        Game.Wait(2);
        Assert.True(Firm.Ui.OfficeRoomMenuController.IsVisible);
        Game.Back();
        Firm.Play(1);

        Assert.Equal(zoom, camera.ZoomFactor, tolerance: 0.001);
    }

    [Fact]
    public void InANarrowWindowAFullPopupsMedalStaysBelowTheTopBar()
    {
        Game.Get<Screen>().Resize(450, 800);
        var ui = Firm.Ui;

        Game.Tap("Hud_Lawyers");
        Firm.Play(1);

        var medal = ui.CurrentMenuInStack!.Node.Find("Medal")!.Children[0].Rect().ScreenBox;
        // The medal's top edge may touch the lower edge of the token counter but not rise above
        // it.
        Assert.True(medal.Max.Y <= ui.Header.TokensWidget.Node.Rect().ScreenBox.Min.Y);
    }

    /// <summary>
    /// Callers keep the returned rectangle and read its screen box again later to see whether the
    /// window has moved.
    /// </summary>
    private UiRect OpenSettings()
    {
        Firm.Play(1);
        Game.Tap("Hud_Settings");
        Game.Wait(1);
        return Firm.Ui.CurrentMenuInStack!.Node.Find("Window")!.Rect();
    }
}
