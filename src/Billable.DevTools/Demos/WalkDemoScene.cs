using System.Numerics;
using Autofac;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Modules.Walk;

namespace Billable.DevTools.Demos;

/// <summary>A walled yard in which any number of units wander.</summary>
public sealed class WalkDemoScene : ISceneDefinition
{
    private const float YardSize = 104;

    public string Name => "WalkDemo";

    public void Build(Node root, ContainerBuilder builder)
    {
        DemoSet.Build(
            root, YardSize, viewHeight: 96, "A: add a walker. D: remove one.\nSpace: pause the latest. 1, 2, 3: its speed.");
        root.Add(new NavigationArea { Size = new Vector3(YardSize, 1, YardSize), CellSize = 1, Clearance = 0.5f });

        // Thin enough that a random point inside a wall is within a step of the free floor.
        var size = new Vector3(30, 2, 0.5f);
        for (var quarter = 0; quarter < 4; quarter++)
        {
            var wall = root.AddChild("Wall");
            wall.Transform.LocalRotation = Transform.Euler(0, 90 * quarter, 0);
            wall.Transform.LocalPosition = Vector3.Transform(new Vector3(0, 0, 24), wall.Transform.LocalRotation);
            wall.Add(new MeshView(DemoSet.Block(size, Theme.Slate)) { IsStatic = true });
            wall.Add(new Obstacle { Size = size });
        }

        root.Add(new WalkDemoController(WalkTestUnitController.CreateTemplate(), root.AddChild("Units")));
    }
}

/// <summary>Drives a walk system by hand, and adds, removes, pauses and hurries units by key.</summary>
public sealed class WalkDemoController(Template unitTemplate, Node unitsContainer) : Component
{
    private static readonly (Key Key, float Speed)[] Speeds = [(Key.Digit1, 1), (Key.Digit2, 3), (Key.Digit3, 5)];

    [Inject] private readonly InputState _input = null!;

    private readonly UnitWalkSystem _walkSystem = new();
    private readonly List<WalkTestUnitController> _unitsInScene = [];

    private WalkTestUnitController? _latest;

    public IReadOnlyList<WalkTestUnitController> UnitsInScene => _unitsInScene;

    protected override void OnStart() => _walkSystem.Initialize();

    protected override void OnUpdate(float deltaTime)
    {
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

        last.Dispose();
        last.Node.Destroy();
        _unitsInScene.RemoveAt(_unitsInScene.Count - 1);
        _latest = null;
    }
}
