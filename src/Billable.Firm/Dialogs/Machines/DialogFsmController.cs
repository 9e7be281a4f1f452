using Billable.Engine.Tree;
using Billable.Modules.Behaviours;

namespace Billable.Firm.Dialogs.Machines;

/// <summary>A dialog written as a graph under <c>content/behaviours/dialogs</c>. The game does not use it.</summary>
public sealed class DialogFsm : AsyncLoadedFsm;

/// <summary>Loads dialog machines by name, and ticks the current one. The game does not use it.</summary>
public sealed class DialogFsmController : Component
{
    private const string FolderPath = "dialogs";

    private SubFSMLoader _fsmLoader = null!;

    public DialogFsm? CurrentFsm { get; private set; }

    public void Initialize() =>
        _fsmLoader = new SubFSMLoader(FolderPath, "", Node, _ => new DialogFsm { FolderPath = FolderPath });

    public void Tick(float deltaTime) => CurrentFsm?.Tick(deltaTime);

    public DialogFsm? LoadDialog(string name)
    {
        var dialog = (DialogFsm?)_fsmLoader.Load(name);
        dialog?.Initialize();
        dialog?.SetReferences(this);
        return dialog;
    }

    public void StartDialog(DialogFsm dialog)
    {
        CurrentFsm = dialog;
        dialog.Node.Active = true;
        dialog.Enable();
    }

    public void FinishCurrentDialog()
    {
        CurrentFsm?.Disable();
        CurrentFsm?.Node.Active = false;
        CurrentFsm = null;
    }
}
