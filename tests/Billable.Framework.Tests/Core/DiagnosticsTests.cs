/*
 * Checks what reaches the stage's log when code writes through Debug or asks for a native alert,
 * by making the calls first and then reading the lines the TestStage collected.
 */
using Billable.Engine.Localisation;
using Billable.Framework.Core.Diagnostics;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class DiagnosticsTests : IDisposable
{
    private readonly TestStage _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OnlyTheInternalMembersWriteAndOnlyWhileTheLogIsOn()
    {
        Debug.LogError("compiled out");
        Debug.DisableLogs();
        _game.Tick();
        Debug.InternalLogError("switched off");
        Debug.EnableLogs();
        Debug.InternalLog("late", sender: "Clerk");
        Debug.InternalLogWarningFormat("{0} is late", sender: "Clerk");

        // Neither the plain LogError nor the InternalLogError made between DisableLogs and
        // EnableLogs may appear, so exactly two lines remain.
        Assert.Equal(["late (Clerk)", "Clerk is late"], _game.Log.Lines);
    }

    [Fact]
    public void ANativeAlertIsOnlyNotedInTheLog()
    {
        NativeAlert.ShowQuitAlert(_game.Get<Localizer>(), _ => Assert.Fail("No alert is ever answered."));
        _game.Tick();

        Assert.Single(_game.Log.Lines, "ShowAlert");
    }
}
