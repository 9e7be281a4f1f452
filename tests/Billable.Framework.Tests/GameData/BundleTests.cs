/*
 * Follows bundles from the files published on the OnlineGame server, through download and cache,
 * to look-ups by IAssetProvider. The constructor publishes three bundles and logs in; most tests
 * then call LoadBundles before they ask for an asset. Opened shows which bundles are held open and
 * how many assets are held from each. Some tests bypass this path and fill a BundleRepositories
 * entry straight from an address, where a wrong checksum or a missing file has to be reported.
 */
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Web;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Bundles;
using Billable.Framework.Tests.Server;
using Billable.Framework.Ui.Assets;
using Billable.Framework.Ui.Assets.Authoring;

namespace Billable.Framework.Tests.GameData;

/// <summary>Bundles all the way from the local server's content to a look-up by name.</summary>
public sealed class BundleTests : IDisposable
{
    private const string Drawing = "<svg>snow</svg>";

    /// <summary>
    /// "packed" comes from an atlas given in the settings, while Spring is a bundle used as an
    /// atlas. That bundle stays open after loading, so the tests find "spring" in Opened even when
    /// nothing else is held.
    /// </summary>
    private readonly OnlineGame _game = new(builder =>
        builder.Install(
            new DIBundleInstaller(
                new CustomAtlasSettings
                {
                    BuildAtlases = [new SpriteAtlas(new Dictionary<string, Sprite> { ["packed"] = "from_pack" })],
                    BundleAtlasesNames = ["Spring"],
                }
            )
        )
    );

    public BundleTests()
    {
        _game.Publish("bundles/winter/Icon_Money.svg", Drawing);
        _game.Publish("bundles/winter/lpid.txt", "not an account");
        _game.Publish("bundles/grove/grove.yaml", "{ model: tree, children: [{ model: bench, position: [2, 0, 0] }] }");
        _game.Publish("bundles/spring/spring.atlas", "bud");
        _game.Publish("bundles/spring/bud.svg", "<svg/>");
        _game.LogIn();
    }

    private IAssetProvider Assets => _game.Get<IAssetProvider>();

    private IReadOnlyDictionary<string, BundleData> Opened => _game.Get<FromBundleProvider>().OpenedBundles;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ABundleIsDownloadedOnceForEachVersionAndComesBeforeWhatShips()
    {
        var account = _game.Get<IGameStaticModel>().LocalUserId;
        LoadBundles();
        // The file was published as Icon_Money, so names match whatever their case. A sprite of
        // that name also ships with the game, and the bundle's drawing has to win over it.
        Assert.Equal(Drawing, Assets.ProvideResourceByName<Sprite>("ICON_MONEY")?.Drawing);
        // The winter bundle holds a text named lpid; loading the bundle must leave the account id
        // as it was.
        Assert.Equal(account, _game.Get<IGameStaticModel>().LocalUserId);

        _game.Publish("bundles/winter/Icon_Money.svg", "<svg>slush</svg>");
        _game.Restart();
        _game.LogIn();
        LoadBundles();

        // Only winter changed, so one storage request is enough after the restart and the other
        // two bundles come from the cache.
        Assert.Equal(1, _game.RequestsTo("storage/bundles/"));
        Assert.Equal("<svg>slush</svg>", Assets.ProvideResourceByName<Sprite>("icon_money")?.Drawing);
    }

    [Fact]
    public void ADamagedDownloadIsNotUsedAndADamagedCacheIsFetchedAgain()
    {
        // This reply is well formed but does not match the published bundle. It must be rejected,
        // and the look-up falls back to the sprite that ships with the game.
        _game.Tampered["bundles/winter"] = new WebReply(200, """{"icon_money.svg":"<svg>forged</svg>"}""");
        LoadBundles();
        Assert.Equal(new Sprite("icon_money"), Assets.ProvideResourceByName<Sprite>("icon_money"));

        // One added space is enough to damage each cached bundle, so grove cannot be opened until
        // LoadBundles has fetched it again.
        foreach (var file in Directory.GetFiles(_game.Get<DataFolder>().PathOf("Bundles")))
            File.AppendAllText(file, " ");
        Assert.Null(Assets.ProvideResourceByName<Template>("grove"));

        LoadBundles();
        Assert.NotNull(Assets.ProvideResourceByName<Template>("grove"));
    }

    [Fact]
    public void ABundleStaysOpenUntilItsLastHoldIsGivenBack()
    {
        LoadBundles();
        // With closeBundle the bundle is given up as soon as the text is read, so winter is
        // already missing from Opened on the next line.
        Assert.NotNull(Assets.ProvideResourceByName<string>("lpid", closeBundle: true));
        Assert.Equal(["spring"], Opened.Keys);

        var tester = _game.Stage.Root.AddChild("Tester").Add(new AtlasBundleTester("Grove"));
        // This takes a second hold on grove next to the tester's. MANUAL means that it stays until
        // UnloadResource is called for it.
        Assets.ProvideResourceByName<Template>("grove", cleanType: CleanType.MANUAL);
        _game.Stage.RunUntil(() => tester.Node.Children.Count == 1);
        // The instance has two meshes, the tree and its child bench.
        Assert.Equal(2, tester.Node.FindAll<MeshView>().Count());
        Assert.Equal(2, Opened["grove"].AssetsCount);

        // Leaving a second scene must not take the hold that was asked to stay.
        Press(Key.Digit1);
        Press(Key.Digit1);
        // The first press gave back the tester's hold and the second found nothing more to
        // release: 2 - 1 = 1.
        Assert.Equal(1, Opened["grove"].AssetsCount);

        // The name may be that of an instance: the case and the "(Clone)" ending do not matter.
        // This was the last hold, so grove closes.
        Assert.True(Assets.UnloadResource("Grove(Clone)"));
        Assert.False(Assets.UnloadResource("bud"));
        Assert.Equal(["spring"], Opened.Keys);
    }

    [Fact]
    public void ASpriteInAnAtlasEndsTheSearchAndTheHandMadeOneCanBeAskedAlone()
    {
        var resources = _game.Get<Resources>();
        // A template of the same name waits in the resources. It must stay hidden, because the
        // search ends at the atlas sprite even when a Template is asked for.
        resources.Add("packed", new Template(() => new Node("Shadowed")));
        resources.Add(
            Atlas.ResourceName,
            new Template(() =>
            {
                var atlas = new Node("Atlas").Add(new Atlas(new SpriteData("packed", "by_hand")));
                // Adding a name that the atlas already has changes nothing, so "by_hand" stays.
                atlas.AddSprite("packed", "ignored");
                return atlas.Node;
            })
        );
        LoadBundles();

        Assert.Equal("from_pack", Assets.ProvideResourceByName<Sprite>("packed")?.Name);
        Assert.Null(Assets.ProvideResourceByName<Template>("packed"));
        // The published spring.atlas lists "bud" and bud.svg supplies its drawing; the atlas
        // itself is found under the bundle's name.
        Assert.NotNull(Assets.ProvideResourceByName<SpriteAtlas>("spring")?.GetSprite("bud"));
        Assert.Equal("by_hand", _game.Get<IProvideFromAtlas>().ProvideSpriteFromAtlasByName("packed")?.Name);
        // This provider looks only in the hand-made atlas, so a sprite that the spring atlas does
        // have is not found.
        Assert.Null(_game.Get<IProvideFromAtlas>().ProvideSpriteFromAtlasByName("bud"));
    }

    /// <summary>
    /// The third path climbs above the resources before it names Sales/Starter again, and is
    /// refused although that asset exists. A null name simply finds nothing.
    /// </summary>
    [Theory]
    [InlineData("Sales/Starter", true)]
    [InlineData("../README.md", false)]
    [InlineData("Sales/../../Sales/Starter", false)]
    [InlineData("/etc/hostname", false)]
    [InlineData(null, false)]
    public void AnAssetNameMayHaveFoldersButCannotLeaveTheResources(string? name, bool isFound)
    {
        _game.Get<Resources>().Add("Sales/Starter", new Template(() => new Node("Starter")));

        // Asking for object lets an asset of whatever type count as found, so a refused path
        // cannot pass merely because its type differs.
        Assert.Equal(isFound, Assets.ProvideResourceByName<object>(name) is not null);
    }

    [Fact]
    public void AShippedSpriteIsFoundByNameButNotAsAnotherType()
    {
        Assert.Equal(new Sprite("icon_money"), Assets.ProvideResourceByName<Sprite>("icon_money"));
        Assert.Null(Assets.ProvideResourceByName<Template>("icon_money"));
    }

    [Fact]
    public void ARepositoryGivesItsAssetsFromTheirArrivalUntilTheyAreFreed()
    {
        var bundles = _game.Get<BundleRepositories>();
        var heard = Fetch("grove", _game.Get<IGameStaticModel>().GetBundleModel("grove")!.Address);
        // Fetch only starts the work, so the asset is still missing until the stage ticks.
        Assert.Null(bundles.GetResourceFromBundle("grove", "Grove"));

        _game.Stage.Tick(5);
        Assert.Equal(["done"], heard);
        // The search by component returns the grove template once; the bench is a child inside it
        // and not an asset of its own.
        Assert.Equal(
            [bundles.GetResourceFromBundle("grove", "Grove")!],
            bundles.GetResourcesFromBundleWithComponent<MeshView>("grove")
        );

        bundles.FreeBundlesResources();
        Assert.Null(bundles.GetResourceFromBundle("grove", "Grove"));
    }

    /// <summary>
    /// Summer was never published, so the server answers 404. Winter does exist, but its content
    /// does not match the checksum 2 passed below.
    /// </summary>
    [Theory]
    [InlineData("bundles/summer", "HTTP 404")]
    [InlineData("bundles/winter", "CRC mismatch")]
    public void ARepositoryThatCannotBeFilledSaysWhyAndRunsNoFollowUp(string url, string reason)
    {
        var heard = Fetch("bundle", new BundleAddress(url, Hash: 1, Crc: 2));
        _game.Stage.Tick(5);

        Assert.Equal([$"WWW download had an error:{reason} (url:{url})"], heard);
        Assert.False(_game.Get<BundleRepositories>().IsRepositoryInitializated("bundle"));
    }

    [Fact]
    public void TheAuthorsCatalogueSavesWhatIsLeftInIt()
    {
        var catalogue = new SpritesDB();
        catalogue.Add("old", "quill", "1");
        catalogue.Add("hud", "coin", "2");
        catalogue.Add("hud", "coin", "3");
        catalogue.Add("hud", "gem", "4");
        // Removing index 0 drops "old" and moves "hud" down to 0, which is why index 1 is empty
        // afterwards. The second "coin" was ignored, so the saved value is still "2".
        catalogue.DeleteAtlas(0);
        catalogue.GetAtlasAt(0)!.Delete("gem");
        catalogue.Save(_game.Get<DataFolder>());

        Assert.Null(catalogue.GetAtlasAt(1));
        Assert.Equal(
            """{"atlases":{"hud":{"Name":"hud","spriteAtlas":{"coin":"2"}}}}""",
            File.ReadAllText(_game.Get<DataFolder>().PathOf(SpritesDB.FileName))
        );
    }

    /// <summary>
    /// Builds a new list on each call, so a test can load again after it has changed the cache or
    /// restarted the game. It returns only once the load task has completed.
    /// </summary>
    private void LoadBundles()
    {
        var list = _game.Stage.Root.AddChild("Bundles").Add<TaskManager>();
        list.Add<TaskLoadBundles>();
        list.StartTasks();
        _game.Stage.RunUntil(() => list.BootCompleted);
    }

    /// <summary>
    /// The key is only queued here; the ticks give the components in the tree time to react before
    /// the caller checks.
    /// </summary>
    private void Press(Key key)
    {
        _game.Get<InputState>().PushKey(key);
        _game.Stage.Tick(3);
    }

    /// <summary>
    /// Returns before anything has arrived, and the list fills while the caller ticks the stage.
    /// "done" and the error text go into the same list, so one comparison shows both what happened
    /// and what did not.
    /// </summary>
    private List<string> Fetch(string name, BundleAddress address)
    {
        var heard = new List<string>();
        var config = new RepositoryConfig(_game.Stage.Root.AddChild("Host").Add<Button>(), name, address.Url)
        {
            Hash = address.Hash,
            Crc = address.Crc,
            TaskOnError = error => heard.Add(error.Message),
        };
        var repository = _game.Get<BundleRepositories>().CreateNewBundleRepositoryWithConfig(config)!;
        repository.InitializeRepositoryTask().Then(() => heard.Add("done")).Run();
        return heard;
    }
}
