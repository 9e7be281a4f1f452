/*
 * Holds back the success of a login or registration until the design data is in place.
 * OnTerminatedOk stores the session and the server time, then tries the cached bundle, a download
 * and finally CallGameDataRefresh, each only if the one before failed. Every successful route ends
 * in Finish; if all three fail, the call ends as a fatal error although the server accepted it.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.Rankings;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Accounts;

/// <summary>A call that opens a session. It succeeds only once the design data that its reply names has been read.</summary>
public abstract class CallUserRegisterLoginBase(string command) : CallBase(command)
{
    private const int DownloadTries = 3;

    [Inject]
    private readonly CoreServerSettings _settings = null!;

    [Inject]
    private readonly IGenericDownloader _downloader = null!;

    [Inject]
    private readonly CallFactory _callFactory = null!;

    /// <summary>The chat channels to join.</summary>
    public string[] Chats
    {
        set => AddParameter("chats", value);
    }

    [JsonProperty("session")]
    public string Session { get; private set; } = "";

    [JsonProperty("time_reference")]
    public int TimeReference { get; private set; }

    [JsonProperty("gameDataBundle")]
    public BundleReference GameDataBundle { get; } = new();

    /// <summary>
    /// Injected and without a setter: the reply is read into the shared model itself, so other
    /// holders of it see the new values.
    /// </summary>
    [Inject, JsonProperty("player")]
    public UserModel Player { get; } = null!;

    [Inject, JsonProperty("dynamicData")]
    public IGameDynamicModel DynamicData { get; } = null!;

    [Inject, JsonProperty("gameData")]
    public IGameStaticModel GameData { get; } = null!;

    [Inject(Optional = true), JsonProperty("rankingData")]
    public IRankingController? RankingData { get; }

    private string BundleAddress => _settings.S3URL + GameDataBundle.BundleName;

    protected sealed override void OnTerminatedOk()
    {
        // Both are set before the search for design data, since the fallback is a call of its own
        // and Start works out its time difference from ServerTime. They stay set even if the
        // search fails.
        _settings.Session = Session;
        ServerTime.ServerReferenceTime = TimeReference;
        if (GameData.UseBundleInCache(this, GameDataBundle.BundleName, GameDataBundle.Crc))
            Finish();
        else
            _downloader.DownloadText(BundleAddress, DownloadTries, OnDownloaded, AskServerForGameData);
    }

    /// <summary>Runs when everything has arrived, before the caller hears of it.</summary>
    protected abstract void OnSessionOpened();

    private void OnDownloaded(string text)
    {
        // Text that arrives but is not accepted is handled like a failed download.
        if (GameData.SetAndSave(this, GameDataBundle.BundleName, text))
            Finish();
        else
            AskServerForGameData(ErrorCodes.ErrorDownloadingGameData);
    }

    private void AskServerForGameData(int downloadError) =>
        _callFactory
            .Create<CallGameDataRefresh>()
            .Call(
                _ => Finish(),
                _ =>
                {
                    Log.Error(
                        $"FATAL ERROR: Unable to download gameData bundle {BundleAddress} error code {downloadError} "
                            + "and unable to get from server"
                    );
                    // Result still says OK from the server's reply, so it is overwritten before
                    // the failure callback reads it. ProcessResult has already taken its success
                    // branch, so OnTerminatedFail is called directly.
                    Result = (int)eResult.RESULT_FATAL_ERROR;
                    ErrorCode = ErrorCodes.ErrorDownloadingGameData;
                    OnTerminatedFail();
                }
            );

    private void Finish()
    {
        // The subclass updates the player and the stored id first, because the base method
        // notifies the bus and runs the caller's callback, which may rely on them.
        OnSessionOpened();
        base.OnTerminatedOk();
    }

    /// <summary>The bundle's file name at the storage address, and the MD5 of its text.</summary>
    public sealed class BundleReference
    {
        [JsonProperty("bundleName")]
        public string BundleName { get; private set; } = "";

        [JsonProperty("crc")]
        public string Crc { get; private set; } = "";
    }
}
