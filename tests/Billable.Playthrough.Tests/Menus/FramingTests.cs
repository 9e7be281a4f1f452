/*
 * Checks that opening and closing menus leaves the picture in order: the camera goes back to the
 * player's zoom with the room in the centre, and a tall popup keeps clear of the top bar. The
 * camera tests play a second first and note the zoom, then compare it after the sheets are closed.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Menus;

public sealed class FramingTests : FirmTest
{
    [Fact]
    public void AClosedSheetLeavesItsRoomInTheCentreAtThePlayersZoom()
    {
        var camera = Get<ICameraService>();
        Firm.Play(1);
        var zoom = camera.ZoomFactor;

        Game.Tap("RECEPTION_01");
        Firm.Play(1);
        Game.Back();
        Firm.Play(1);

        var room = camera.Camera.WorldToScreen(Firm.Room("RECEPTION_01").View!.ZoomPoint.Position).AsVector2();
        // Both points are in screen units, and five of them are allowed as the distance from the
        // middle of the window.
        Assert.InRange(Vector2.Distance(room, Game.Get<Screen>().Size / 2), 0, 5);
        Assert.Equal(zoom, camera.ZoomFactor, precision: 2);
    }

    [Fact]
    public void BeingLedFromOneSheetToAnotherKeepsThePlayersZoom()
    {
        var camera = Get<ICameraService>();
        Firm.Play(1);
        var zoom = camera.ZoomFactor;

        Game.Tap("OFFICEROOM_TRAFFIC_02");
        Firm.Play(1);
        Game.Tap("BuildMenu_Solve");
        Game.Wait(2);
        Assert.True(Firm.Ui.OfficeRoomMenuController.IsVisible);
        Game.Back();
        Firm.Play(1);

        Assert.Equal(zoom, camera.ZoomFactor, precision: 3);
    }

    [Fact]
    public void InANarrowWindowAFullPopupsMedalStaysBelowTheTopBar()
    {
        Game.Get<Screen>().Resize(450, 800);
        var ui = Firm.Ui;

        Game.Tap("Hud_Lawyers");
        Firm.Play(1);

        var medal = ui.CurrentMenuInStack!.Node.Find("Medal")!.Children[0].Rect().ScreenBox;
        // Screen Y grows upwards, so the medal's upper edge must not pass the lower edge of the
        // token display.
        Assert.True(medal.Max.Y <= ui.Header.TokensWidget.Node.Rect().ScreenBox.Min.Y);
    }
}
