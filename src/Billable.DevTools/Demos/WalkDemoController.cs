/*
 * Lets a tester spawn and control walking units by key while it steps the UnitWalkSystem they
 * share. Each update handles the keys first and then moves the walk system on by one job. Units
 * are kept in order of creation, so removal takes the newest.
 */
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Modules.Walk;

namespace Billable.DevTools.Demos;

/// <summary>Drives a walk system by hand, and adds, removes, pauses and hurries units by key.</summary>
public sealed class WalkDemoController(Template unitTemplate, Node unitsContainer) : Component
{
    private static readonly (Key Key, float Speed)[] Speeds = [(Key.Digit1, 1), (Key.Digit2, 3), (Key.Digit3, 5)];

    [Inject]
    private readonly InputState _input = null!;

    private readonly UnitWalkSystem _walkSystem = new();
    private readonly List<WalkTestUnitController> _unitsInScene = [];

    /// <summary>
    /// The unit that pause and speed keys act on; null until the first spawn and again after a
    /// removal, when those keys do nothing.
    /// </summary>
    private WalkTestUnitController? _latest;

    public IReadOnlyList<WalkTestUnitController> UnitsInScene => _unitsInScene;

    protected override void OnStart() => _walkSystem.Initialize();

    protected override void OnUpdate(float deltaTime)
    {
        // If both keys are pressed in one frame, adding wins.
        if (_input.WasPressed(Key.A))
            Spawn();
        else if (_input.WasPressed(Key.D))
            Remove();

        if (_input.WasPressed(Key.Space))
            _latest?.Toggle();
        foreach (var (key, speed) in Speeds)
        {
            if (_input.WasPressed(key))
                _latest?.ApplySpeed(speed);
        }

        // The order matters: the job started last frame must end before its events are handled,
        // and only then may the next one start.
        _walkSystem.EndJob();
        _walkSystem.ProcessEvents();
        _walkSystem.StartJob(deltaTime);
    }

    private void Spawn()
    {
        if (!_walkSystem.CanCreateMoreUnits)
            return;

        _latest = unitTemplate.Instantiate(unitsContainer).Require<WalkTestUnitController>();
        _unitsInScene.Add(_latest);
        _latest.Initialize(_walkSystem);
    }

    private void Remove()
    {
        if (_unitsInScene is not [.., var last])
            return;

        // Disposed while its node still exists, so that its walk is released before the node goes.
        last.Dispose();
        last.Node.Destroy();
        _unitsInScene.RemoveAt(_unitsInScene.Count - 1);
        _latest = null;
    }
}
