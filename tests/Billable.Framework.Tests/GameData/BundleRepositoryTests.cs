/*
 * Checks BundleRepositories with bundles whose assets come from Resources. Fetch creates a
 * repository, chains a follow-up that writes "done" and runs the task; Config sends errors to the
 * same list, so _heard shows which way a fetch ended. Nothing arrives until the stage ticks.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.GameData.Bundles;
using Billable.Framework.Ui.Assets;
using Billable.Testing;

namespace Billable.Framework.Tests.GameData;

public sealed class BundleRepositoryTests : IDisposable
{
    private readonly TestStage _game = new(builder => builder.Install(new DIBundleInstaller()));
    private readonly List<string> _heard = [];

    private BundleRepositories Bundles => _game.Get<BundleRepositories>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ABundleGivesItsAssetsFromItsArrivalUntilItIsFreed()
    {
        var plain = new Template(() => new Node("Tree"));
        var button = new Template(() => new Node("Bell").Add<Button>().Node);
        // The part before the slash names the bundle, and the rest is the name the asset is asked
        // for by.
        _game.Get<Resources>().Add("Winter/Tree", plain);
        _game.Get<Resources>().Add("Winter/Bell", button);

        Fetch("Winter");
        Assert.Null(Bundles.GetResourceFromBundle("Winter", "Tree"));
        _game.Tick(5);

        Assert.Equal(["done"], _heard);
        Assert.Same(plain, Bundles.GetResourceFromBundle("Winter", "Tree"));
        Assert.Equal([button], Bundles.GetResourcesFromBundleWithComponent<Button>("Winter"));
        // A second repository under a name already in use is refused with null.
        Assert.Null(Bundles.CreateNewBundleRepositoryWithConfig(Config("Winter")));
        Bundles.FreeBundlesResources();
        Assert.Null(Bundles.GetResourceFromBundle("Winter", "Tree"));
    }

    [Fact]
    public void ABundleThatCannotBeHadReportsWhyAndRunsNoFollowUp()
    {
        Fetch("Summer");
        _game.Tick(5);

        // The error is the only entry: a failed fetch must not reach the follow-up that writes
        // "done".
        Assert.Equal(["WWW download had an error:No bundle is named 'Summer'. (url:there)"], _heard);
        Assert.False(Bundles.IsRepositoryInitializated("Summer"));
    }

    private RepositoryConfig Config(string name) =>
        new(_game.Root.AddChild("Host").Add<Button>(), name, "there") { TaskOnError = error => _heard.Add(error.Message) };

    /// <summary>
    /// The null check is waived because a test fetches a name only once; a second call with the
    /// same name would get null here.
    /// </summary>
    private void Fetch(string name) =>
        Bundles
            .CreateNewBundleRepositoryWithConfig(Config(name))!
            .InitializeRepositoryTask()
            .Then(() => _heard.Add("done"))
            .Run();
}
