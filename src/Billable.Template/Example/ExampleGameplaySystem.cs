/*
 * Forwards frame updates to the interface only between `Resume` and `Pause`. `Initialize` doesn't
 * start play, so a caller needs both it and `Resume`, in that order, before the interface ticks.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Ui;

namespace Billable.Templates.Example;

/// <summary>Owns the interface, and ticks it while the game is playing.</summary>
public sealed class ExampleGameplaySystem : Component
{
    [Inject]
    private readonly UISystem _uiSystem = null!;

    public bool IsInitialized { get; private set; }

    public bool IsPlaying { get; private set; }

    public void Initialize()
    {
        _uiSystem.Initialize();
        IsInitialized = true;
    }

    public void Pause() => IsPlaying = false;

    public void Resume() => IsPlaying = true;

    protected override void OnUpdate(float deltaTime)
    {
        if (IsPlaying)
            _uiSystem.Tick(deltaTime);
    }
}
