using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Views;

/// <summary>Fills a scene's view pools ahead of their first use, once.</summary>
public sealed class TaskInitControllers(PooledByTypeController pooledByTypeController) : Task
{
    protected override void DoStart()
    {
        DontRunAgain = true;
        pooledByTypeController.Initialize();
        Complete();
    }
}
