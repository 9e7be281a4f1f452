namespace Billable.Framework.GameData.Saves;

/// <summary>The server's copy of a save. Error callbacks get a text for the log.</summary>
public interface ISaveRemoteService
{
    void Save(string dataName, string contentToSave, Action onSaved, Action<string> onError);

    void LoadServerCall(string dataName, Action<string> onLoaded, Action<string> onError);

    /// <summary>Fetches the copy from the static storage, which spares the game server.</summary>
    void LoadWebRequest(string dataName, Action<string> onLoaded, Action<string> onError);
}
