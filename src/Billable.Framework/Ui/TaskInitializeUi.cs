using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Ui;

/// <summary>Initialises the UI system, for a scene that has no game loop to do it.</summary>
public sealed class TaskInitializeUi : InstantTask
{
    [Inject]
    private readonly UISystem _uiSystem = null!;

    protected override void Run() => _uiSystem.Initialize();
}
