using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Views;

/// <summary>Fills a scene's view pools ahead of their first use, once. The game does not use it.</summary>
public sealed class TaskInitControllers(PooledByTypeController pooledByTypeController) : InstantTask
{
    protected override void Run()
    {
        DontRunAgain = true;
        pooledByTypeController.Initialize();
    }
}
