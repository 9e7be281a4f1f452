using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Saves;

namespace Billable.Firm.Data.Saves;

/// <summary>Loads the saved building and restores every system from the root.</summary>
public sealed class TaskLoadPersistents : AsyncTask
{
    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly VendrelPersistentModelService _models = null!;

    protected override Future Run() => _models.LoadPersistentData(_saves.Root);
}
