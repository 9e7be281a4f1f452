namespace Billable.Framework.GameData.Saves;

/// <summary>Keeps the player's progress in a local file, with a copy on the server.</summary>
public interface ISaveService
{
    /// <summary>Starts from a new model. Comes before any load or save.</summary>
    void Initialize();

    void Dispose();

    /// <summary>
    /// Takes the newest readable save, local or remote. Needs the login, which says how new the server's copy is.
    /// </summary>
    void Load(ISaveDataEventListener? listener);

    /// <summary>Writes the file, and sends the copy when one is due. Does nothing during a load.</summary>
    void Save(ISaveDataEventListener? listener);

    /// <summary>As <see cref="Save"/>, but always sends the copy.</summary>
    void ForceSaveInRemote(ISaveDataEventListener? listener);

    TModel? GetPersistentModel<TModel>() where TModel : GamePersistentModelBase;

    TModel? GetLastSerializedModel<TModel>() where TModel : GamePersistentModelBase;

    void ResetPersistentModel();
}
