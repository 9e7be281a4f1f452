/*
 * Exercises the injector on cyclic graphs, child containers and missing bindings. Small private
 * classes with Inject members are resolved from child injectors, and the tests then look at which
 * objects ended up in those members.
 */
using Billable.Engine.Injection;

namespace Billable.Engine.Tests.Injection;

public sealed class InjectorTests
{
    [Fact]
    public void CyclesAreWholeBeforeAnyListenerIsTold()
    {
        using var injector = Injector
            .Build()
            .CreateChild(builder =>
            {
                builder.Single<Hen>();
                builder.Single<Egg>();
            });

        var hen = injector.Resolve<Hen>();

        Assert.Same(hen, hen.Egg.Hen);
        // OnInjected recorded whether Egg.Hen was filled when it ran, so this fails if Hen is told
        // before Egg has its members.
        Assert.True(hen.SawWholeGraph);
    }

    [Fact]
    public void AChildReplacesBindingsForItsOwnObjectsOnly()
    {
        using var parent = Injector
            .Build()
            .CreateChild(builder =>
            {
                builder.Instance("Ada", "partner");
                builder.Single<Plaque>();
            });
        using var child = parent.CreateChild(builder => builder.Instance("Grace", "partner"));

        // Plaque is a single of the parent and is built with the parent's partner, even when asked
        // for through the child. Create builds a new one from the child's bindings, hence Grace.
        Assert.Equal("Ada", child.Resolve<Plaque>().Partner);
        Assert.Equal("Grace", child.Create<Plaque>().Partner);
        Assert.Null(child.Create<Plaque>().Pet);
    }

    [Fact]
    public void AMissingBindingNamesTheMemberThatWantedIt()
    {
        // No Hen is bound here, and the member is not optional, so injection throws instead of
        // leaving null.
        var error = Assert.Throws<InvalidOperationException>(() => Injector.Build().Inject(new Egg()));
        Assert.Contains("Egg.Hen", error.Message);
    }

    private sealed class Hen : IInjectionListener
    {
        [Inject]
        public readonly Egg Egg = null!;

        public bool SawWholeGraph { get; private set; }

        public void OnInjected() => SawWholeGraph = Egg.Hen is not null;
    }

    private sealed class Egg
    {
        [Inject]
        public Hen Hen { get; } = null!;
    }

    private sealed class Plaque
    {
        [Inject(Id = "partner")]
        public string Partner { get; } = null!;

        [Inject(Optional = true)]
        public Hen? Pet { get; }
    }
}
