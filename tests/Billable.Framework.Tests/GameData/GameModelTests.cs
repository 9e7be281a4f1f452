/*
 * Checks how server replies and hand-made changes alter the game-data models, the player's
 * balances and a sale warehouse. Receive plants a crafted reply, sends a CallQuestsRefresh and
 * ticks the stage, after which the tests read the merged result through State and User. Both
 * properties look their object up in the OnlineGame that the test instance owns. xUnit builds a
 * new instance for each test, so no records or balances carry over between them.
 */
using Billable.Engine.Injection;
using Billable.Engine.Web;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Tests.Server;

namespace Billable.Framework.Tests.GameData;

public sealed class GameModelTests : IDisposable
{
    private readonly OnlineGame _game = new(builder => builder.Single<OneForOne>());

    private IGameDynamicModel State => _game.Get<IGameDynamicModel>();

    private UserController User => _game.Get<UserController>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AReplyMergesRecordsInPlaceButReplacesSales()
    {
        Receive(
            """
            "dynamicData":{"items":{"a":{"templateId":"pen","level":3},"b":{}},"sales":{"x":{},"y":{}},"quests":{"q":{}}}
            """
        );
        // These references are taken before the second reply, so what they show afterwards tells a
        // merge into the same object from a replacement.
        var item = State.GetItem("a")!;
        var sale = State.GetSale("x");
        var quest = State.GetQuest("q")!;
        Receive(
            """
            "dynamicData":{"items":{"c":{},"a":{"quantity":2}},"sales":{"x":{}},
                "quests":{"q":{"is_claimed":true}},"main_player":{"xp":4}}
            """
        );

        Assert.Equal(["a", "b", "c"], State.Items);
        Assert.Equal("pen", item.TemplateId);
        // The second reply gives "a" only a quantity. The template id survives while the level
        // falls from 3 to 0, so a merged item does not keep every member that a reply leaves out.
        Assert.Equal(0, item.Level);
        Assert.Equal(2, item.Quantity);
        // Items keep the unmentioned "b", but the sales become just what the last reply listed:
        // "y" is gone and "x" is a new object.
        Assert.Equal(["x"], State.Sales);
        Assert.NotSame(sale, State.GetSale("x"));
        Assert.True(quest.Claimed.Value);
        Assert.Equal(4, State.GetMainCharacter()!.Xp.Value);
    }

    [Fact]
    public void RecordsCanBeSetRemovedAndWrittenOutByHand()
    {
        var design = _game.Get<IGameStaticModel>();
        design.SetInGame("pen", new InGameStaticModel { Amount = 3 });
        State.SetProgress("a", new ProgressDynamicModel { Id = "a" });
        State.SetProgress("b", new ProgressDynamicModel { Id = "b", CurrentLevel = 2 });
        State.RemoveProgress("a");

        Assert.Contains("\"amount\":3", design.GetSerializedInGameData());
        Assert.Equal(1, State.GetProgressCount());
        Assert.Equal("""{"b":{"id":"b","currentLevel":2}}""", State.GetSerializedProgressData());
    }

    [Fact]
    public void ATableRefusesARecordThatIsNotOfTheGamesOwnClass() =>
        Assert.Throws<InvalidCastException>(() => new GameDynamicModel<OwnSale>().SetSale("s", new SaleDynamicModel()));

    [Fact]
    public void AReplyReachesExistingSubscribersAndLeavesOtherBalancesAlone()
    {
        Receive(""" "player":{"resources":{"gems":5,"tokens":2}} """);
        var seen = new List<int>();
        // Subscribing reports the current 5 at once and the reply adds 9. The subscription ends
        // before the spending, so 8 must not appear.
        var subscription = User.SubscribeLocal("gems", seen.Add);
        Receive(""" "player":{"resources":{"gems":9}} """);
        User.UnSubscribeLocal(subscription);
        User.SpendResource("gems", 1);

        Assert.Equal([5, 9], seen);
        Assert.Equal(2, User.GetResourceAmount("tokens"));
    }

    [Theory]
    [InlineData(5, true, 0, 5)]
    [InlineData(6, false, 5, 0)]
    public void AConversionMayTakeTheLastGem(int amount, bool converted, int gems, int tokens)
    {
        Receive(""" "player":{"resources":{"gems":5,"tokens":0}} """);

        Assert.Equal(converted, User.ConvertResourcesFromPremium("gems", "tokens", amount));
        Assert.Equal(gems, User.GetResourceAmount("gems"));
        Assert.Equal(tokens, User.GetResourceAmount("tokens"));
    }

    [Fact]
    public void ASaleStaysPendingAndIsReportedUntilItsPackExists()
    {
        var design = _game.Get<GameStaticModel>();
        var warehouse = new SalesWarehouse(design);
        var sale = new Sale();
        sale.AssociateWith(new SaleDynamicModel { Id = "spring", InApp = "pack" });
        warehouse.Register(sale.Id, sale);
        // A second sale under the same id does not displace the first: the one found at the end
        // has the price of the pack named by the first.
        warehouse.Register(sale.Id, new Sale());

        Assert.False(warehouse.ResolvePending());
        Assert.Equal(
            2,
            _game.Analytics.OfType<ErrorEvent>().Count(e => e.Message == "Missing static of type InApp with id pack")
        );
        Assert.Equal(2, _game.Stage.Log.TakeErrors().Count);

        design.InApps["pack"] = new InAppStaticModel { Pseudoprice = 3 };
        // The pack now exists, so the retry succeeds and the sale takes its price, 3, from the
        // pack's Pseudoprice.
        Assert.True(warehouse.ResolveFailed());
        Assert.Equal(3f, Assert.Single(warehouse).Price);
    }

    /// <summary>
    /// Takes bare JSON members without outer braces, since they are spliced in behind the result
    /// member. The reply takes effect during the ticks, so assertions must come after this returns.
    /// </summary>
    private void Receive(string members)
    {
        _game.Tampered["Quests"] = new WebReply(200, $$"""{"result":1,{{members}} }""");
        _game.Get<CallFactory>().Create<CallQuestsRefresh>().Call(null, null);
        _game.Stage.Tick(2);
    }

    private sealed class OneForOne : IPremiumPrices
    {
        public int GetPremiumPrice(string resourceName, int amount) => amount;
    }

    private sealed class OwnSale : SaleDynamicModel;
}
