using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Templates.Example;

/// <summary>Sets the example game up and lets it run.</summary>
public sealed class TaskStartExmapleGameplay : InstantTask
{
    [Inject]
    private readonly ExampleGameplaySystem _gameplaySystem = null!;

    protected override void Run()
    {
        _gameplaySystem.Initialize();
        _gameplaySystem.Resume();
    }
}
