using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Applies the stored choice of splash, without waiting for its animation.</summary>
public sealed class TaskSplashAnimation : InstantTask
{
    protected override void Run() =>
        Stage.Root.Find<SplashAnimationsController>()?.SetSplashController(Stage.Get<Preferences>().ActiveSplashID);
}
