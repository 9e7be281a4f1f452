using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Dialogs.Machines;

namespace Billable.Firm.Dialogs;

/// <summary>The way to the one dialog popup, for scripts and state machines alike.</summary>
public interface IDialogService
{
    /// <summary>Also true while the popup comes, goes or changes its line.</summary>
    bool IsVisible { get; }

    void Initialize();

    void Tick(float deltaTime);

    void Dispose();

    void StepReached();

    /// <summary>The disabled machine of that name; null, with an error logged, when there is none.</summary>
    DialogFsm? LoadDialog(string id);

    void StartDialog(DialogFsm dialog, IDialogEventsListener? listener);

    /// <summary>Tells the last listener, whether or not its machine still runs.</summary>
    void FinishCurrentDialog();

    void ShowPopup(Action? onComplete = null);

    void HidePopup(Action? onComplete = null);

    void ShowExtraImage(string? imageName);

    void HideExtraImage();

    /// <summary>Types a line into the popup, which must be shown. Every dismissing tap calls back, until the next line.</summary>
    void ShowMessage(DialogMessageData message, DialogTitleData? title, Action? onLineDispatched);

    DialogCharacterData? GetActiveCharacterData(string characterId);

    /// <summary>Shows the popup first, if need be.</summary>
    void ShowCharacter(DialogCharacterData data);

    void HideCharacter(string characterId, eCharacterAlignment exitPoint);
}

/// <summary>Whoever starts a state-machine dialog.</summary>
public interface IDialogEventsListener
{
    void OnDialogFinished();

    void OnDialogStepReached();
}
