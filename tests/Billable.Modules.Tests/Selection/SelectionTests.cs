/*
 * Checks which scene objects a tap selects, from pointer input to the listener's `Selected` list.
 * The stage holds a camera and three boxes in a row: Office and Vault on the Gameplay layer, with
 * Tree between them on none. PointOf projects a box's position to the screen, so taps go through
 * the same camera as the selection. Input is only queued when pushed; the ticks that follow
 * process it.
 */
using System.Numerics;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;
using Billable.Testing;

namespace Billable.Modules.Tests.Selection;

public sealed class SelectionTests : IDisposable
{
    private readonly Node _camera = new("Camera");
    private readonly Listener _listener = new();
    private readonly TestStage _game;
    private readonly ISelectService _select;

    public SelectionTests()
    {
        _camera.Add<Camera>().Aim(Vector3.Zero, pitch: 45, yaw: 0, distance: 30);
        _game = new TestStage(builder =>
        {
            builder.Install(new SelectModuleInstaller(), new CameraModuleInstaller(_camera.Add<CameraBounds3d>(), null));
            builder.Single<FilteredInputModule>();
            builder.Instance<ISelectServiceEventsListener>(_listener);
        });
        _game.Root.AddChild(_camera);
        foreach (var (name, x, layer) in new[] { ("Office", -3, "Gameplay"), ("Vault", 3, "Gameplay"), ("Tree", 0, "") })
        {
            var node = _game.Root.AddChild(new Node(name) { Layer = layer });
            node.Transform.Position = new Vector3(x, 0, 0);
            node.Add(new BoxCollider { Size = new Vector3(2) });
        }

        _select = _game.Get<ISelectService>();
        // The second call is deliberate: initialising twice must not make one tap count as two
        // selections.
        _select.Initialize();
        _select.Initialize();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A null or empty filter lets both Gameplay boxes through, while a name narrows the choice to
    /// that box. Tree is tapped in each case but never expected, because it lacks the layer.
    /// </summary>
    [Theory]
    [InlineData(null, "Office Vault")]
    [InlineData("", "Office Vault")]
    [InlineData("Vault", "Vault")]
    [InlineData("Nothing", "")]
    public void TapsSelectWhatTheFilterAllows(string? filter, string selected)
    {
        _select.Lock(filter);

        foreach (var name in new[] { "Office", "Tree", "Vault" })
            _game.Get<InputState>().PushTap(PointOf(name));
        _game.Tick(10);

        Assert.Equal(selected, string.Join(' ', _listener.Selected));
    }

    [Theory]
    [InlineData(null, "Office")]
    [InlineData("Vault", "Vault")]
    public void ATapOnASignSelectsWhatTheSignBelongsToUnlessTheFilterWantsWhatIsBehindIt(string? filter, string selected)
    {
        var canvas = _game.Root.AddChild("Signs").Add<Canvas>().Node;
        var sign = canvas.AddChild("Sign").Add(new Signboard());
        // The sign belongs to a door inside Office but is drawn over Vault. Without a filter the
        // tap goes from the sign up to Office; when only Vault is allowed, the sign must not block
        // the box behind it.
        sign.StandAt(_game.Root.Find("Office")!.AddChild("Door").Transform);
        sign.Rect.ScreenPosition = PointOf("Vault");
        _select.Lock(filter);

        _game.Get<InputState>().PushTap(PointOf("Vault"));
        _game.Tick(5);

        Assert.Equal([selected], _listener.Selected);
    }

    [Fact]
    public void ADragOrATapOnTheInterfaceSelectsNothing()
    {
        var input = _game.Get<InputState>();
        // The pointer goes down on one box and comes up on another, so this is a drag, and neither
        // end may be selected.
        input.Push(InputEvent.PointerDown(PointOf("Office")));
        input.Push(InputEvent.PointerMoved(PointOf("Vault")));
        input.Push(InputEvent.PointerUp(PointOf("Vault")));
        _game.Tick(5);

        _game.Root.AddChild("Hud").Add<Canvas>().Node.AddChild("Sheet").Add<Panel>();
        // The panel gets a frame of its own before the tap, so that it is already part of the
        // interface when the tap arrives over Vault.
        _game.Tick();
        input.PushTap(PointOf("Vault"));
        _game.Tick(5);

        Assert.Empty(_listener.Selected);
    }

    private Vector2 PointOf(string name) =>
        _camera.Require<Camera>().WorldToScreen(_game.Root.Find(name)!.Transform.Position).AsVector2();

    private sealed class Listener : ISelectServiceEventsListener
    {
        public List<string> Selected { get; } = [];

        public void OnSceneObjectSelected(Node sceneObject) => Selected.Add(sceneObject.Name);
    }
}
