namespace Billable.Modules.Behaviours;

/// <summary>A wrapper that also loads sub-machines by name, from the graphs <c>FolderPath/PrefixName</c>.</summary>
public class AsyncLoadedFsm : Fsm
{
    /// <summary>The folder of its sub-machines under <c>content/behaviours/</c>.</summary>
    public string FolderPath { get; set; } = "";

    public string Prefix { get; set; } = "";

    /// <summary>The name this machine was loaded by; null for a top machine.</summary>
    public string? SubFsmName { get; private set; }

    protected object? Controller { get; private set; }

    private SubFSMLoader Loader => field ??= new SubFSMLoader(FolderPath, Prefix, Node, CreateSubFsm);

    public override void SetReferences(object? controller) => Controller = controller;

    /// <summary>Hands the ticks and events to a sub-machine, until that is disabled.</summary>
    public void EnableSubFsm(string subFsmName)
    {
        if (Loader.Load(subFsmName) is not { } subFsm)
            return;
        Adopt(subFsm);
        subFsm.SetReferences(Controller);
        subFsm.Node.Active = true;
        subFsm.Enable();
    }

    // Of this very class, so that a sub-machine treats its actions as its parent does.
    private AsyncLoadedFsm CreateSubFsm(string name)
    {
        var subFsm = (AsyncLoadedFsm)Activator.CreateInstance(GetType())!;
        subFsm.FolderPath = FolderPath;
        subFsm.Prefix = Prefix;
        subFsm.IsManualUpdate = IsManualUpdate;
        subFsm.SubFsmName = name;
        return subFsm;
    }
}
