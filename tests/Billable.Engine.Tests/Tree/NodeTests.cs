/*
 * Checks the life of nodes and components: the order of hooks, searches, reparenting, failing
 * hooks, scenes and templates. Each test builds a small tree under the stage's root, ticks the
 * stage and looks at the outcome. Probe records its hooks by name, Thrower fails in its update,
 * and Room is a scene that registers its root node under its own name. Two such rooms are given to
 * the container before the stage is built, so that the scene loader can find them.
 */
using System.Numerics;
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Testing;

namespace Billable.Engine.Tests.Tree;

public sealed class NodeTests : IDisposable
{
    private readonly TestStage _game = new(builder =>
    {
        builder.Instance<ISceneDefinition>(new Room("Lobby"));
        builder.Instance<ISceneDefinition>(new Room("Annex"));
    });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void HooksRunInOrderAndADestroyedNodeLastsOutTheFrame()
    {
        var node = new Template(() => new Node("Desk").Add<Probe>().Node).Instantiate(_game.Root);
        var probe = node.Require<Probe>();
        Assert.NotNull(probe.Clock);

        // Destroying only marks the node here. It still gets its start, update and late update in
        // the first tick and is gone before the second, so each hook appears once.
        node.Destroy();
        Assert.True(node.IsAlive);
        _game.Tick(2);

        Assert.False(node.IsAlive);
        Assert.Equal(["created", "enabled", "start", "update", "late", "disabled", "destroyed"], probe.Calls);
    }

    [Fact]
    public void SearchesFollowSceneOrderAndSkipInactiveBranches()
    {
        var hidden = _game.Root.AddChild(new Node("Hidden") { Active = false });
        // This chair matches both searches but must not be found, since its parent is inactive.
        hidden.AddChild(new Node("Chair") { Tag = "Seat" });
        var late = _game.Root.AddChild(new Node("Chair") { Tag = "Seat" });
        var early = _game.Root.AddChild(new Node("Chair") { Tag = "Seat" });
        // Moving the node created last to the front shows that a search goes by the order of
        // siblings and not by age.
        early.SiblingIndex = 0;

        Assert.Same(early, _game.Root.Find("Chair"));
        Assert.Equal([early, late], _game.Root.FindTagged("Seat"));
    }

    [Fact]
    public void ReparentingCanKeepTheWorldPlacement()
    {
        var table = _game.Root.AddChild("Table");
        var cup = _game.Root.AddChild("Cup");
        table.Transform.Position = new Vector3(5, 0, 0);
        table.Transform.Yaw = 90;
        cup.Transform.Position = new Vector3(6, 0, 0);

        // In world space the cup is one unit along X from the table. Seen from a table turned by
        // 90 degrees that is (0, 0, 1), so once the table is turned back to 0 the cup stands at
        // (5, 0, 1).
        cup.SetParent(table, keepWorldPlacement: true);
        table.Transform.Yaw = 0;

        Assert.True(Vector3.Distance(new Vector3(5, 0, 1), cup.Transform.Position) < 1e-4f);
    }

    [Fact]
    public void AThrowingHookIsLoggedAndStopsNoOtherComponent()
    {
        _game.Root.AddChild("Broken").Add<Thrower>();
        // The probe is added after the thrower, so its update shows that the failure did not end
        // the pass over the components.
        var probe = _game.Root.AddChild("Sound").Add<Probe>();
        _game.Tick();

        Assert.Contains("update", probe.Calls);
        Assert.Contains(nameof(Thrower), Assert.Single(_game.Log.TakeErrors()));
    }

    [Theory]
    [InlineData(SceneLoadMode.Add, true)]
    [InlineData(SceneLoadMode.Replace, false)]
    public void ASceneLoadsWithProgressAndItsOwnContainer(SceneLoadMode mode, bool lobbyStays)
    {
        var scenes = _game.Get<SceneLoader>();
        var lobby = scenes.Load("Lobby", SceneLoadMode.Replace);
        var progress = new List<float>();

        var annex = scenes.LoadAsync("Annex", mode, progress.Add);
        _game.RunUntil(() => annex.IsDone);

        // The callback gets just these three values: loading stops at 0.9 until the scene is in
        // place and 1 marks the end.
        Assert.Equal([0f, 0.9f, 1f], progress);
        Assert.Equal(lobbyStays, lobby.IsAlive);
        // The lobby's root is registered under its name, so the annex can resolve it only while
        // the lobby is still loaded. Adding a scene keeps it within reach; replacing it makes the
        // lookup return null.
        Assert.Equal(lobbyStays, annex.Result.Node.Injector.ResolveOptional<Node>("Lobby") is not null);
    }

    [Fact]
    public void EachCopyOfATemplateIsItsOwnAndIsFoundByTypeDepthFirst()
    {
        var template = new Template(() => new Node("Desk").Add<Probe>().Node);
        var first = template.Instantiate(_game.Root);
        var last = template.Instantiate(_game.Root);
        var inner = template.Instantiate(first);
        // The inactive copy must be missing from the result. The one inside the first copy comes
        // before the last, although it was made later.
        template.Instantiate(first, active: false);

        Assert.Equal([first, inner, last], _game.Root.FindAll<Probe>().Select(probe => probe.Node));
    }

    private sealed record Room(string Name) : ISceneDefinition
    {
        public void Build(Node root, ContainerBuilder builder) => builder.Instance(root, Name);
    }

    private sealed class Thrower : Component
    {
        protected override void OnUpdate(float deltaTime) => throw new InvalidOperationException();
    }

    private sealed class Probe : Component
    {
        /// <summary>
        /// The property has no setter and starts as null, so a value found here proves that
        /// injection took place.
        /// </summary>
        [Inject]
        public Clock Clock { get; } = null!;

        public List<string> Calls { get; } = [];

        protected override void OnCreated() => Calls.Add("created");

        protected override void OnEnabled() => Calls.Add("enabled");

        protected override void OnStart() => Calls.Add("start");

        protected override void OnUpdate(float deltaTime) => Calls.Add("update");

        protected override void OnLateUpdate() => Calls.Add("late");

        protected override void OnDisabled() => Calls.Add("disabled");

        protected override void OnDestroyed() => Calls.Add("destroyed");
    }
}
