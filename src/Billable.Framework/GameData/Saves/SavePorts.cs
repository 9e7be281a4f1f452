namespace Billable.Framework.GameData.Saves;

/// <summary>Builds the game's save root.</summary>
public interface IPersistentModelGeneratorService<out T>
    where T : GamePersistentModelBase
{
    /// <summary>The state of every system, stamped with the server time.</summary>
    T GeneratePersistentModel();

    T CreateNewPersistentModel();
}

/// <summary>Told how the load or save that it was passed to ends. A save that also goes to the server reports twice.</summary>
public interface ISaveDataEventListener
{
    /// <param name="saveModel">The model just read, even when the one held before was newer and is kept.</param>
    void OnSaveDataLoadFinished(GamePersistentModelBase saveModel);

    void OnSaveDataLoadFailed();

    void OnSaveDataSaveFinished();

    void OnSaveDataSaveFailed();
}
