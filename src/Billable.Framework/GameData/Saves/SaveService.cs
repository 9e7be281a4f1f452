using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;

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

    /// <summary>Writes the file, and sends the copy when one is due. Does nothing during a load, or while the <see cref="SaveGate"/> is shut.</summary>
    void Save(ISaveDataEventListener? listener);

    /// <summary>As <see cref="Save"/>, but always sends the copy.</summary>
    void ForceSaveInRemote(ISaveDataEventListener? listener);

    TModel? GetPersistentModel<TModel>()
        where TModel : GamePersistentModelBase;

    TModel? GetLastSerializedModel<TModel>()
        where TModel : GamePersistentModelBase;

    void ResetPersistentModel();
}

/// <inheritdoc/>
public sealed class SaveService<T> : ISaveService
    where T : GamePersistentModelBase, new()
{
    private const string LastRemoteSaveKey = "LAST_SERVER_SAVE_TIME";

    [Inject]
    private readonly SaveSettings _settings = null!;

    [Inject]
    private readonly IPersistentModelGeneratorService<T> _generator = null!;

    [Inject]
    private readonly GameSaveSerializerService<T> _serializer = null!;

    [Inject]
    private readonly LocalSaveFile _file = null!;

    [Inject]
    private readonly ISaveRemoteService _remote = null!;

    [Inject]
    private readonly UserModel _user = null!;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    [Inject]
    private readonly SaveGate _gate = null!;

    private bool _initialized;
    private bool _isRemoteSaveForced;
    private bool _loadingData;

    public T? PersistentModel { get; private set; }

    public T? LastModelSerialized { get; private set; }

    /// <summary>By how many seconds the server's copy is newer than the model held.</summary>
    private int RemoteLead => _user.DataSaveTime - (PersistentModel?.Timestamp ?? 0);

    public void Initialize()
    {
        ResetPersistentModel();
        _initialized = true;
    }

    public void Dispose() => _initialized = false;

    public void Load(ISaveDataEventListener? listener)
    {
        _loadingData = true;
        if (_file.Read(Parse) is { } local)
        {
            KeepNewer(local);
            if (RemoteLead <= 0)
            {
                EndLoad(listener, local);
                return;
            }
        }
        else
        {
            Log.Warning("#Save# Local load failed. Trying to load from remote.");
        }

        LoadS3(listener);
    }

    public void Save(ISaveDataEventListener? listener) => _gate.Pass(() => Write(listener));

    public void ForceSaveInRemote(ISaveDataEventListener? listener)
    {
        _isRemoteSaveForced = true;
        Save(listener);
    }

    public TModel? GetPersistentModel<TModel>()
        where TModel : GamePersistentModelBase => PersistentModel as TModel;

    public TModel? GetLastSerializedModel<TModel>()
        where TModel : GamePersistentModelBase => GetPersistentModel<TModel>();

    public void ResetPersistentModel() => PersistentModel = _generator.CreateNewPersistentModel();

    private void Write(ISaveDataEventListener? listener)
    {
        var forceRemoteSave = _isRemoteSaveForced;
        _isRemoteSaveForced = false;
        if (_loadingData || !_initialized)
            return;
        // The newest stamp wins a load, so a clock that was set back must not make this save look older than the last.
        var earliest = PersistentModel?.Timestamp ?? 0;
        LastModelSerialized = _generator.GeneratePersistentModel();
        LastModelSerialized.Timestamp = Math.Max(LastModelSerialized.Timestamp, earliest);
        var text = _serializer.Serialize(LastModelSerialized);
        if (text is not null && _file.Write(text))
            listener?.OnSaveDataSaveFinished();
        else
            listener?.OnSaveDataSaveFailed();

        var isDue = Math.Abs((long)_clock.Time - _preferences.GetInt(LastRemoteSaveKey)) > _settings.MinSecondsBetweenRemoteSaves;
        if (text is not null && (isDue || forceRemoteSave))
            _remote.Save(_settings.RemoteSaveFilePath, text, OnRemoteSaveSuccess, _ => listener?.OnSaveDataSaveFailed());

        void OnRemoteSaveSuccess()
        {
            _preferences.SetInt(LastRemoteSaveKey, _clock.Time);
            Log.Info("#Save# Saved save data to remote server.");
            listener?.OnSaveDataSaveFinished();
        }
    }

    private void LoadS3(ISaveDataEventListener? listener)
    {
        if (_user.DataSaveTime == 0)
        {
            Log.Warning("Remote load failed with error NO_REMOTE_SAVE");
            EndLoad(listener, null);
        }
        else if (RemoteLead < 0)
        {
            Log.Info($"#Save# Remote save is older than local save by {RemoteLead} seconds. Ignoring S3 load operation.");
            EndLoad(listener, null);
        }
        else
        {
            Log.Info($"#Save# Remote save is newer than local save model by {RemoteLead} seconds. Loading S3 save.");
            _remote.LoadWebRequest(_settings.RemoteSaveFilePath, OnS3LoadSuccess, _ => LoadRemote(listener));
        }

        void OnS3LoadSuccess(string text)
        {
            if (Parse(text) is { } model)
                Accept(listener, model, "remote S3");
            else
                LoadRemote(listener);
        }
    }

    private void LoadRemote(ISaveDataEventListener? listener)
    {
        Log.Info($"#Save# Remote save is newer than local save model by {RemoteLead} seconds. Loading remote save.");
        _remote.LoadServerCall(_settings.RemoteSaveFilePath, OnRemoteLoadSuccess, OnRemoteLoadError);

        void OnRemoteLoadSuccess(string text)
        {
            if (IsFromNewerRelease(text))
                StayInLoad(ErrorCodes.ClientVersionRequireUpdate);
            else
                Accept(listener, Parse(text), "remote server");
        }

        void OnRemoteLoadError(string error)
        {
            Log.Warning($"Remote load failed with error {error}");
            if (RemoteLead > 0)
                StayInLoad(ErrorCodes.ConnectionError);
            else
                EndLoad(listener, null);
        }
    }

    // Playing on would overwrite a newer save that this game cannot have, and nothing is saved while a load is open.
    private void StayInLoad(int errorCode) =>
        _bus.Notify(new LoginErrorEvent((int)CallBase.eResult.RESULT_FATAL_ERROR, errorCode));

    private void Accept(ISaveDataEventListener? listener, T? model, string source)
    {
        if (model is not null)
        {
            // An older file may be a backup that the player has put back.
            _file.SetAside();
            KeepNewer(model);
            Log.Info($"#Save# Loaded save data from {source}.");
        }

        EndLoad(listener, model);
    }

    // Any JSON object reads as a model, an error page included; only a real save has a timestamp.
    private T? Parse(string text) =>
        !IsFromNewerRelease(text) && _serializer.Deserialize(text) is { Timestamp: > 0 } model ? model : null;

    private bool IsFromNewerRelease(string text) => SaveVersion.Of(text) > _settings.NewestVersion;

    private void KeepNewer(T loaded)
    {
        if (PersistentModel is null || PersistentModel.Timestamp < loaded.Timestamp)
            PersistentModel = loaded;
    }

    private void EndLoad(ISaveDataEventListener? listener, T? model)
    {
        _loadingData = false;
        if (model is null)
            listener?.OnSaveDataLoadFailed();
        else
            listener?.OnSaveDataLoadFinished(model);
    }
}
