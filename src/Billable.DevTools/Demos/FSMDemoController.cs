/*
 * Feeds a state machine from the scene: OnStart prepares it and hands it its variables, then each
 * update ticks it and turns mouse releases into named events. The graph must use the same event
 * and variable names.
 */
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;

namespace Billable.DevTools.Demos;

/// <summary>Drives a machine by hand: initialise, enable, set variables, then tick and send events.</summary>
public sealed class FSMDemoController(Node fsmObject, Node childObject, Node cube) : Component
{
    private const float DegreesPerTick = 5;

    [Inject]
    private readonly InputState _input = null!;

    private IFsm FsmUnit => field ??= fsmObject.Require<IFsm>();

    public void Dispose() => FsmUnit.Dispose();

    protected override void OnStart()
    {
        // Initialised and enabled before any variable is set.
        FsmUnit.Initialize();
        FsmUnit.Enable();
        FsmUnit.SetGlobalFloat("Speed", DegreesPerTick);
        FsmUnit.SetGameObject("cube", cube);
        FsmUnit.SetGameObject("child", childObject);
        // The child machine gets its own node, under the name "self".
        childObject.Require<IFsm>().SetGameObject("self", childObject);
    }

    protected override void OnUpdate(float deltaTime)
    {
        // The tick comes first, so a click is sent after this frame's tick.
        FsmUnit.Tick(deltaTime);
        if (_input.PointerReleased)
            FsmUnit.SendEvent("LeftClick");
        if (_input.WasReleased(Key.MouseMiddle))
            FsmUnit.SendEvent("MiddleClick");
        if (_input.WasReleased(Key.MouseRight))
            FsmUnit.SendEvent("RightClick");
    }
}
