using Autofac;
using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Templates.Clans;

namespace Billable.Templates.Example;

/// <summary>Gives the example a player, design data and a server of its own, so that it never touches a real account.</summary>
public sealed class ExampleDataInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(new DICoreServerInstaller());
        builder.Single<GameStaticModel>();
        builder.Single<ClansGameDynamicModel>();
        builder.Single<ExampleServer>();
    }
}

/// <summary>Fills the models from <c>content/example</c>, as a login would from the server.</summary>
public sealed class TaskLoadExampleData : InstantTask
{
    [Inject] private readonly ContentFolder _content = null!;
    [Inject] private readonly IJsonSystem _json = null!;
    [Inject] private readonly IGameStaticModel _staticModel = null!;
    [Inject] private readonly IGameDynamicModel _dynamicModel = null!;
    [Inject] private readonly UserModel _user = null!;

    protected override void Run()
    {
        _json.PopulateObject(_content.ReadText("example/design.json"), _staticModel);
        _json.PopulateObject(_content.ReadText("example/state.json"), _dynamicModel);
        _json.PopulateObject(_content.ReadText("example/account.json"), _user);
    }
}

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
