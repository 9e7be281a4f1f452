using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Templates.Example;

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
