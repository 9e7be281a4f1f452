/*
 * Puts a pointer on a target and lets the script go on without waiting for a tap. The finding and
 * showing are done by the base class; this class adds the hiding and the wording of the complaint.
 */
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Scripts;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>POINT: shows a pointer, or hides it when the target is HIDE, and goes on.</summary>
public sealed class DialogCommandPoint : DialogCommandPointing
{
    public override IEnumerable<Wait> Process()
    {
        // Handled before the wait for the menu, so hiding takes effect at once. Any type but UI
        // hides the world pointer.
        if (TargetName.Equals("HIDE", StringComparison.OrdinalIgnoreCase))
        {
            if (TargetType == UI_TARGET_TYPE)
                ScreenPointer.HideScreenPointer();
            else
                WorldPointer.HideWorldPointer();
            yield break;
        }

        yield return Wait.For(WaitForMenu());
        var kind = TargetType switch
        {
            UI_TARGET_TYPE => "UI element",
            WORLD_TARGET_TYPE => "world element",
            _ => "zone",
        };
        if (HasTarget)
            PointAtTarget(isStatic: true, $"Unable to find {kind} with name {TargetName} to point over.");
    }

    protected override void Read(CommandLine line)
    {
        TargetType = line.Word(1);
        TargetName = line.Text(2);
        Offset = line.Offset(3);
    }
}
