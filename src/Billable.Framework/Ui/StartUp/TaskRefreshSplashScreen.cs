using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Sets off for the game scene behind the splash, without waiting to arrive.</summary>
public sealed class TaskRefreshSplashScreen : InstantTask
{
    [Inject]
    private readonly SplashScreen _splashScreen = null!;

    protected override void Run()
    {
        _splashScreen.Open();
        _splashScreen.OnEnterButtonClick();
    }
}
