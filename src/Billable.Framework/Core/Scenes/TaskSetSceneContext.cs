using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Scenes;

/// <summary>
/// Makes the container of this task's scene the one that <see cref="InjectionSystem"/> hands out. The game does not use it.
/// </summary>
public sealed class TaskSetSceneContext : InstantTask
{
    [Inject]
    private readonly InjectionSystem _injection = null!;

    protected override void Run() => _injection.UpdateContext(Node);
}
