using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Firm.World.Travel;

/// <summary>Completes as soon as no travel is under way. It runs outside the game scene, which may not be loaded.</summary>
public sealed class TaskWaitForTravel : RoutineTask
{
    [Inject]
    private readonly SceneLoader _scenes = null!;

    protected override IEnumerable<Wait> Run()
    {
        if (_scenes.Main?.Node.Injector.ResolveOptional<ITravelService>() is { } travel)
            yield return Wait.Until(() => !travel.IsTraveling);
    }
}
