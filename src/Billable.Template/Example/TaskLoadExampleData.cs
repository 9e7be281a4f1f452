/*
 * Reads three JSON documents from the content folder and writes each into an injected model, in
 * the order design, state, account. The models are filled in place rather than replaced, so their
 * other holders need no new reference.
 */
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Users;

namespace Billable.Templates.Example;

/// <summary>Fills the models from <c>content/example</c>, as a login would from the server.</summary>
public sealed class TaskLoadExampleData : InstantTask
{
    [Inject]
    private readonly ContentFolder _content = null!;

    [Inject]
    private readonly IJsonSystem _json = null!;

    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    [Inject]
    private readonly UserModel _user = null!;

    protected override void Run()
    {
        // Each text is read just before it is used, so a failure at a later document leaves the
        // earlier models already filled.
        _json.PopulateObject(_content.ReadText("example/design.json"), _staticModel);
        _json.PopulateObject(_content.ReadText("example/state.json"), _dynamicModel);
        _json.PopulateObject(_content.ReadText("example/account.json"), _user);
    }
}
