using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;

namespace Billable.Firm.Dialogs.Machines;

/// <summary>
/// An action that drives the dialog popup. It finishes at once; its events come later. The game does not use it.
/// </summary>
public abstract class DialogBaseAction : StateAction
{
    [Inject]
    protected IDialogService Dialogs { get; } = null!;

    [Inject]
    protected ISelectService Selection { get; } = null!;

    [Inject]
    protected ICameraService Camera { get; } = null!;
}

/// <summary>Takes taps and the camera from the player, and shows the popup. The game does not use it.</summary>
public sealed class ShowDialogPopup : DialogBaseAction
{
    public MachineEvent FinishedEvent { get; set; }

    protected override void OnEnter()
    {
        Selection.Lock(DialogFromFileSystem.NoTaps);
        Camera.Lock();
        Dialogs.ShowPopup(() => Send(FinishedEvent));
    }
}

/// <summary>Hides the popup, and then gives back what it is told to. The game does not use it.</summary>
public sealed class HideDialogPopup : DialogBaseAction
{
    public bool UnlockInputOnExit { get; set; }

    public bool UnlockCameraOnExit { get; set; }

    public MachineEvent FinishEvent { get; set; }

    protected override void OnEnter() =>
        Dialogs.HidePopup(() =>
        {
            if (UnlockInputOnExit)
                Selection.Unlock();
            if (UnlockCameraOnExit)
                Camera.Unlock();
            Send(FinishEvent);
        });
}

/// <summary>Shows a sprite over the speakers. The game does not use it.</summary>
public sealed class ShowDialogExtraImage : DialogBaseAction
{
    public string ImageName { get; set; } = "";

    protected override void OnEnter() => Dialogs.ShowExtraImage(ImageName);
}

/// <summary>Takes the sprite away again. The game does not use it.</summary>
public sealed class HideDialogExtraImage : DialogBaseAction
{
    protected override void OnEnter() => Dialogs.HideExtraImage();
}

/// <summary>Tells the dialog's listener of its progress. The game does not use it.</summary>
public sealed class DialogStepReached : DialogBaseAction
{
    protected override void OnEnter() => Dialogs.StepReached();
}

/// <summary>Stops the current dialog machine and tells its listener. The game does not use it.</summary>
public sealed class FinishDialog : DialogBaseAction
{
    protected override void OnEnter() => Dialogs.FinishCurrentDialog();
}
