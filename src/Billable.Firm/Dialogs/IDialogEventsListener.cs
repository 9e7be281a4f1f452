namespace Billable.Firm.Dialogs;

/// <summary>Whoever starts a state-machine dialog.</summary>
public interface IDialogEventsListener
{
    void OnDialogFinished();

    void OnDialogStepReached();
}
