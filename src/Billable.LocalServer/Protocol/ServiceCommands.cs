using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Protocol;

/// <summary>Says back what it was told.</summary>
internal sealed class Echo : ICommand
{
    public string Name => "echo";

    public bool NeedsSession => false;

    public JObject Run(Request request) => new() { ["message"] = request.Parameters.OptionalText("voice") ?? "" };
}

/// <summary>The design data, for a client that could not download the bundle.</summary>
internal sealed class RefreshGameData : ICommand
{
    public string Name => "GameData/Refresh";

    public bool OnlyReads => true;

    public JObject Run(Request request) => new() { ["gameData"] = request.Design.Tables.DeepClone() };
}
