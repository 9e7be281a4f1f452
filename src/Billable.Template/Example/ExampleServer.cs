using Billable.Engine;
using Billable.Framework.GameData.Json;
using Billable.Framework.Server;

namespace Billable.Templates.Example;

/// <summary>Answers every call on the next frame: as it was told to for that command, or else with a plain yes.</summary>
public sealed class ExampleServer(Stage stage, IJsonSystem json) : IWebCallEngine
{
    private readonly Queue<CallBase> _waiting = [];

    public event Action<CallBase>? Called;

    /// <summary>JSON by command.</summary>
    public Dictionary<string, string> Replies { get; } = [];

    public void AddNewCall(CallBase call)
    {
        Called?.Invoke(call);
        _waiting.Enqueue(call);
        stage.Post(Answer);
    }

    public void Stop() => _waiting.Clear();

    private void Answer()
    {
        if (!_waiting.TryDequeue(out var call))
            return;
        call.Result = ErrorCodes.ResultOK;
        json.PopulateObject(Replies.GetValueOrDefault(call.Command, "{}"), call);
        call.ProcessResult();
    }
}
