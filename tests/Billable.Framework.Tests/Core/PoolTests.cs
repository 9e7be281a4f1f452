/*
 * Covers the reuse of nodes and views, from the bare InternalPool and the typed Pool to the
 * controllers that show models through pooled views. The tests share the Card template, whose node
 * carries a CardView, and the shelf node under which the copies are kept. They lend a copy, give
 * it back and compare by identity to see whether the same one returns. The Active flag tells a
 * free copy from a lent one.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Pools;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Core.Views;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class PoolTests : IDisposable
{
    private static readonly Template Card = new(() => new Node("Card").Add<CardView>().Node);

    private readonly TestStage _game = new(builder => builder.Install(new DIMessageBusInstaller(), new DITaskManagerInstaller()));
    private readonly Node _shelf;

    public PoolTests() => _shelf = _game.Root.AddChild("Shelf");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AdoptsWhatIsThereTakesCopiesBackAndDestroysThemAll()
    {
        var placed = Card.Instantiate(_shelf);
        // The copy already on the shelf is adopted and counts towards the initial size, so only
        // one more is made and Size is 2, not 3.
        var pool = new InternalPool<CardView>(Card, _shelf, initialSize: 2);
        Assert.Equal(2, pool.Size);
        Assert.False(placed.Active);

        var lent = pool.Spawn();
        // The borrower moves the copy elsewhere; Despawn has to bring it back under the shelf as
        // well as switch it off.
        lent.Node.SetParent(_game.Root);
        pool.Despawn(lent);
        Assert.Equal(placed, lent.Node);
        Assert.Equal(_shelf, placed.Parent);
        Assert.False(placed.Active);

        Assert.Same(lent, pool.Spawn());
        // One copy is lent at this point, and Dispose destroys it along with the free one. The
        // children are counted a tick later.
        pool.Dispose();
        _game.Tick();
        Assert.Empty(_shelf.Children);
    }

    [Fact]
    public void ATypedPoolLendsWhatItMadeAndWhatItWasGiven()
    {
        var pool = _shelf.Add(new Pool<CardView> { Template = Card, InitialElements = 1 });
        var given = Card.Instantiate(_game.Root).Require<CardView>();
        pool.Initialize();
        Assert.True(pool.Register(given));
        Assert.False(pool.Register(given));
        pool.Expand(2);
        // One initial copy, the registered one and two from Expand make four. The registered card
        // was created under the root, so Register has moved it to the shelf.
        Assert.Equal(4, _shelf.Children.Count(card => !card.Active));

        var first = pool.Provide();
        Assert.Same(given, pool.Provide());
        Assert.True(pool.Free(first));
        // The freed copy is lent again ahead of the two made by Expand, so lending follows the
        // order in which copies joined, not the order in which they were freed.
        Assert.Same(first, pool.Provide());

        Assert.True(pool.Unregister(given));
        // The view was unregistered while it was lent, so the pool no longer knows it and refuses
        // to take it back.
        Assert.False(pool.Free(given));
    }

    [Fact]
    public void ADestroyedFreeCopyDoesNotHideThoseBehindIt()
    {
        var pool = new InternalPool<CardView>(Card, _shelf, initialSize: 2);
        _shelf.Children[0].Destroy();
        _game.Tick();

        // If the destroyed copy blocked the search, each round would create another one and Size
        // would climb past 2.
        for (var i = 0; i < 3; i++)
            pool.Despawn(pool.Spawn());

        Assert.Equal(2, pool.Size);
    }

    [Fact]
    public void APooledControllerFreesTheViewOfThatVeryModelAndReusesIt()
    {
        _shelf.Add(new ObjectPool { Template = Card, PooledPosition = Vector3.UnitY });
        var controller = _shelf.Add<PooledController<CardModel, CardView>>();
        var first = new CardModel();
        // CardModel is a record, so these two are equal by value. FreeView has to go by reference:
        // a third equal model frees nothing, and freeing this one leaves the view of the first
        // alone.
        var equal = new CardModel();
        var kept = controller.Show(first);
        var freed = controller.Show(equal, _game.Root);

        Assert.False(controller.FreeView(new CardModel()));
        Assert.True(controller.FreeView(equal));

        Assert.Null(freed.Model);
        Assert.False(freed.Node.Active);
        Assert.Equal(Vector3.UnitY, freed.Transform.Position);
        Assert.Same(first, kept.Model);
        Assert.Same(freed, controller.Show(new CardModel()));
    }

    [Fact]
    public void AMonoControllerKeepsItsOneViewAcrossModels()
    {
        var controller = _shelf.Add(new MonoController<CardModel, CardView> { ViewTemplate = Card });
        var view = controller.Show(new CardModel());
        // Freeing only hides the view. The controller keeps it, and the next Show fills it with
        // the new model and switches it on again.
        controller.FreeView();
        Assert.False(view.Node.Active);

        Assert.Same(view, controller.Show(new CardModel { Id = "second" }));
        Assert.True(view.Node.Active);
        Assert.Equal("second", view.Model!.Id);
    }

    [Fact]
    public void PoolsByTypeServeExactNamesAndFindTheOwnerOfAView()
    {
        var controller = _shelf.Add(new PooledByTypeController { Pools = [PoolFor("case"), PoolFor("client")] });
        var list = _shelf.AddChild("Tasks").Add<TaskManager>();
        list.Add(new TaskInitControllers(controller));
        // The list initialises the controller and its pools, which has to happen before the first
        // Show.
        list.StartTasks();
        var view = controller.Show("client", new CardModel())!;

        // Type names are matched with their case, so "Client" finds no pool and gives null.
        Assert.Null(controller.Show("Client", new CardModel()));
        // Only the view is passed, without its type, so the controller itself has to find the pool
        // that lent it.
        Assert.True(controller.FreeView(view));
        Assert.False(view.ViewObject.Active);

        PoolByTypeNode PoolFor(string type) =>
            new(type, _shelf.AddChild(type).Add(new ObjectPool { Template = Card }).Node.Add<GenericPooledController>());
    }

    private sealed record CardModel : IModel
    {
        public string Id { get; set; } = "card";
    }

    private sealed class CardView : View<CardModel>
    {
        protected override void Show(CardModel? model) { }
    }
}
