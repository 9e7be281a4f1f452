/*
 * Sends saves to the server and fetches them back, compressed on the way. Save and LoadServerCall
 * go through the game's own calls, while LoadWebRequest reads from storage, at an address worked
 * out from the user id. Results come back through the callbacks, with the text already unpacked.
 */
using Billable.Engine.Routines;
using Billable.Engine.Web;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Saves;

/// <inheritdoc/>
public sealed class SaveRemoteServiceCore(CallFactory calls, CoreServerSettings settings, UserModel user, WebRequester web)
    : ISaveRemoteService
{
    private const int ShardDepth = 4;

    public void Save(string dataName, string contentToSave, Action onSaved, Action<string> onError)
    {
        var call = calls.Create<CallSaveData>();

        // The clock has moved on since the save was stamped, and its copy must not look newer than its file.
        call.DataTime = JsonConvert.DeserializeObject<GamePersistentModelBase>(contentToSave)!.Timestamp;
        call.DataName = dataName;
        call.Body = ZipWrapper.CompressString(contentToSave);
        call.Call(_ => onSaved(), _ => onError($"#Save# SAVE CALL ERROR CODE: {call.ErrorCode}"));
    }

    public void LoadServerCall(string dataName, Action<string> onLoaded, Action<string> onError)
    {
        var call = calls.Create<CallLoadData>();
        call.DataName = dataName;
        call.Call(
            _ => onLoaded(ZipWrapper.DecompressToString(call.Body ?? "")),
            _ => onError($"#Save# LOAD CALL ERROR CODE: {call.ErrorCode}")
        );
    }

    public void LoadWebRequest(string dataName, Action<string> onLoaded, Action<string> onError) =>
        Fetch(dataName, onLoaded, onError).Forget();

    private async Future Fetch(string dataName, Action<string> onLoaded, Action<string> onError)
    {
        // A user id too short for an address becomes a failed reply, so it ends in onError like a
        // network failure, with no request sent.
        var reply = StorageAddress(dataName) is { } url ? await web.Get(url) : WebReply.Unreachable("The user id is too short.");
        if (reply.Error is { } error)
            onError(error);
        else
            onLoaded(ZipWrapper.DecompressToString(reply.Text));
    }

    private string? StorageAddress(string dataName)
    {
        var skipped = settings.EntryPoint.Length;
        // With an entry point of 2 characters the id needs at least 6, or Substring would run past
        // its end.
        if (user.IdUser.Length < skipped + ShardDepth)
            return null;
        // For an entry point of 2 characters and the id "eu12345", the shards are 1, 12, 123 and
        // 1234, so the path holds 1/12/123/1234/eu12345.
        var shards = Enumerable.Range(1, ShardDepth).Select(length => user.IdUser.Substring(skipped, length));
        string[] path = [settings.IsDevelopmentBuild ? "test_user_data" : "user_data", .. shards, user.IdUser, dataName];
        // Segments are escaped one by one, so a slash inside a name cannot pass for a separator.
        return $"{settings.S3URL}{settings.EntryPoint}/{string.Join('/', path.Select(Uri.EscapeDataString))}";
    }
}
