using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;

namespace Billable.Framework.Ui.Assets.Authoring;

/// <summary>
/// Tries bundles out by hand: it places a copy of a template every few seconds. The key 1 acts as if the scene were left, and
/// 2 gives the last copy's asset back. The game does not use it.
/// </summary>
public sealed class AtlasBundleTester(string assetName) : Component
{
    [Inject]
    private readonly IAssetProvider _assets = null!;

    [Inject]
    private readonly IMessageBus _bus = null!;

    [Inject]
    private readonly InputState _input = null!;

    private readonly Stack<Node> _copies = new();
    private float _time;

    /// <summary>Seconds between two copies.</summary>
    public float MaxTime { get; init; } = 5f;

    protected override void OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        if (_time >= MaxTime)
        {
            _time = 0f;
            if (_assets.ProvideResourceByName<Template>(assetName) is { } template)
                _copies.Push(template.Instantiate(Node));
        }

        if (_input.WasPressed(Key.Digit1))
            _bus.Notify(new ExitSceneEvent());
        if (_input.WasPressed(Key.Digit2) && _copies.TryPop(out var copy))
            _assets.UnloadResource(copy.Name);
    }
}
