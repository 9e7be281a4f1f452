using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Saves;

namespace Billable.Firm.Data.Saves;

/// <summary>Reads the save and converts it if it is of the older format. With nothing to read, a new firm begins.</summary>
public sealed class TaskLoadData : Task, ISaveDataEventListener
{
    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly VendrelSaveConversorService _conversor = null!;

    [Inject(Id = ZodGamePersistentModel.ServiceId)]
    private readonly ISaveService _oldSaves = null!;

    public void OnSaveDataLoadFinished(GamePersistentModelBase saveModel)
    {
        if (saveModel is VendrelGamePersistentModel { HasBuildings: false })
        {
            // This is a save of the old kind, which has to be read in another way. If that fails too, nobody may play on with
            // what was read here.
            _saves.ResetPersistentModel();
            _oldSaves.Initialize();
            _oldSaves.Load(this);
            return;
        }

        if (saveModel is ZodGamePersistentModel)
            _conversor.GeneratePersistentModelFromOldModel(_oldSaves.GetPersistentModel<ZodGamePersistentModel>()!);
        Complete();
    }

    public void OnSaveDataLoadFailed() => Complete();

    public void OnSaveDataSaveFinished() => Complete();

    public void OnSaveDataSaveFailed() => Complete();

    protected override void DoStart()
    {
        _saves.Initialize();
        _saves.Load(this);
    }
}
