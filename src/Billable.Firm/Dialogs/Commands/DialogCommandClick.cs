using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Modules.Cameras;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>WAIT_CLICK: points, lets taps reach only the target, and waits for the event that the tap causes.</summary>
public sealed class DialogCommandClick(IGameplayEventsListener events, ICameraService camera) : DialogCommandPointing
{
    private string _event = "";

    public override bool IsTutorialStep => true;

    public override IEnumerable<Wait> Process()
    {
        // A menu that the tap has opened would otherwise be free until the next command, and could be closed again.
        using var awaited = new AwaitedEvent(events, _event) { OnArrived = () => Runner.LockTaps(DialogFromFileSystem.NoTaps) };
        camera.Lock();
        yield return Wait.For(WaitForMenu());
        if (HasTarget)
        {
            var kind = TargetType == UI_TARGET_TYPE ? TargetType : TargetType.ToLowerInvariant();
            var complaint = $"Unable to find object with name {TargetName} to lock {kind} input into it.";
            if (PointAtTarget(isStatic: false, complaint) is not { } target)
                yield break;
            Runner.LockTaps(target.Name);
            Log.Info($"#Tutorial# Waiting for a click on {target.Name}.");
        }

        yield return awaited.Arrival;
    }

    protected override void Read(CommandLine line)
    {
        TargetType = line.Word(1);
        TargetName = line.Text(2);
        _event = line.Word(3);
        Offset = line.Offset(4);
    }
}
