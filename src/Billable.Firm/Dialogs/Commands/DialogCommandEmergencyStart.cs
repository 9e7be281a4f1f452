/*
 * Starts or stops an emergency from a script line. Read turns the words into an operation and an
 * id, and Process passes them to the emergencies system, then waits a frame if it did anything.
 */
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Emergencies;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>EMERGENCY: "start" and an id, or "finish". Any other word does nothing.</summary>
public sealed class DialogCommandEmergencyStart(IEmergenciesSystem emergencies) : DialogCommandBase
{
    public enum EOperation
    {
        None,
        Start,
        Stop,
    }

    public EOperation Operation { get; set; }

    public string ID { get; set; } = "";

    public override IEnumerable<Wait> Process()
    {
        // A start without an id fails this test and the next, so it ends at once without waiting.
        if (Operation == EOperation.Start && ID.Length > 0)
            emergencies.StartEmergency(ID);
        else if (Operation == EOperation.Stop)
            emergencies.StopEmergency();
        else
            yield break;
        yield return Wait.NextFrame;
    }

    protected override void Read(CommandLine line) =>
        (Operation, ID) = line.Text(1) switch
        {
            "start" => (EOperation.Start, line.Optional(2) ?? ""),
            "finish" => (EOperation.Stop, ""),
            _ => (EOperation.None, ""),
        };
}
