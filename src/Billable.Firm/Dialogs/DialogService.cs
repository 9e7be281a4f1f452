using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Dialogs.Machines;
using Billable.Firm.Dialogs.Popups;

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

/// <inheritdoc/>
public sealed class DialogService(DialogPopup popup, DialogFsmController fsmController) : IDialogService
{
    private readonly Dictionary<string, DialogCharacterData> _activeCharacters = [];
    private Action? _onDialogLineDismissed;
    private IDialogEventsListener? _listener;

    public bool IsVisible => popup.IsVisible || popup.IsChangingVisibility;

    public void Initialize()
    {
        popup.Initialize();
        fsmController.Initialize();
        popup.LineDismissed -= OnLineDismissed;
        popup.LineDismissed += OnLineDismissed;
    }

    public void Tick(float deltaTime) => fsmController.Tick(deltaTime);

    public void Dispose()
    {
        popup.LineDismissed -= OnLineDismissed;
        _onDialogLineDismissed = null;
        _listener = null;
        _activeCharacters.Clear();
        popup.Dispose();
        fsmController.FinishCurrentDialog();
    }

    public void StepReached() => _listener?.OnDialogStepReached();

    public DialogFsm? LoadDialog(string id) => fsmController.LoadDialog(id);

    public void StartDialog(DialogFsm dialog, IDialogEventsListener? listener)
    {
        _listener = listener;
        fsmController.StartDialog(dialog);
    }

    public void FinishCurrentDialog()
    {
        fsmController.FinishCurrentDialog();
        _listener?.OnDialogFinished();
    }

    public void ShowPopup(Action? onComplete = null) => popup.Show(onComplete);

    public void HidePopup(Action? onComplete = null) => popup.Hide(onComplete);

    public void ShowExtraImage(string? imageName) => popup.ExtraImage.ShowExtraImage(imageName);

    public void HideExtraImage() => popup.ExtraImage.HideExtraImage();

    public void ShowMessage(DialogMessageData message, DialogTitleData? title, Action? onLineDispatched)
    {
        _onDialogLineDismissed = onLineDispatched;
        popup.ShowMessage(message, title);
    }

    public DialogCharacterData? GetActiveCharacterData(string characterId) => _activeCharacters.GetValueOrDefault(characterId);

    public void ShowCharacter(DialogCharacterData data)
    {
        _activeCharacters[data.CharacterId] = data;
        popup.Show(() =>
        {
            // The character may have been sent off again while the popup was appearing.
            if (_activeCharacters.ContainsKey(data.CharacterId))
                popup.Characters.ShowCharacter(data);
        });
    }

    public void HideCharacter(string characterId, eCharacterAlignment exitPoint)
    {
        popup.Characters.HideCharacter(characterId, exitPoint);
        _activeCharacters.Remove(characterId);
    }

    private void OnLineDismissed() => _onDialogLineDismissed?.Invoke();
}
