/*
 * Checks equipment, moving, removing, crafting and improving on the example player's inventories
 * "bag" and "worn". Most item operations here return a numeric code at once and change the local
 * model, and the server's reply is compared afterwards. The tests therefore assert the local
 * result first, tick the stage, and then look for SyncErrorEvent or the caller's callback. The
 * last test goes through the inventory menu instead.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Characters;
using Billable.Templates.Inventories;
using Billable.Templates.Items;
using Billable.Templates.Stats;
using Billable.Testing;

namespace Billable.Templates.Tests;

public sealed class ItemTests : ExampleTest
{
    private ItemSystem Items => Get<ItemSystem>();

    private Inventory Bag => Live<Inventory>("bag");

    [Fact]
    public void ACharacterWearsOnlyItsEquipment()
    {
        var knight = Live<Character>("MAIN_PLAYER-ada");
        Assert.Equal(300, knight.GetStatValue(StatType.MAX_HP));
        Assert.Equal(200, knight.GetStatValue(StatType.HP));
        // The helmet accounts for 100 of the 300 MAX_HP, so taking it off leaves 200.
        knight.UnEquipitem(Live<Item>("helmet"));
        Assert.Equal(200, knight.GetStatValue(StatType.MAX_HP));
        Assert.Equal(3, Get<UserController>().GetUserCurrentLevel());
    }

    [Theory]
    [InlineData("{}", 0)]
    [InlineData("""{ "dynamicData": { "inventories": { "bag": { "id": "bag", "slots": [] } } } }""", 1)]
    [InlineData("""{ "result": 2, "errorCode": 512 }""", 1)]
    public void ASwapThatTheServerContradictsIsASyncError(string reply, int errors)
    {
        var heard = Record<SyncErrorEvent>();
        Reply("/InventoryService/Swap", reply);

        Assert.Equal(300, Items.MoveOrSwap("bag", 0, "bag", 1));
        // The items have already changed places before any tick, so the swap does not wait for the
        // server.
        Assert.Equal(1, Bag.GetSlotPostion("sword"));
        Assert.Equal(0, Bag.GetSlotPostion("iron"));
        Stage.Tick(2);
        Assert.Equal(errors, heard.Count);
    }

    [Theory]
    [InlineData(2, 300, 3)]
    [InlineData(5, 300, null)]
    [InlineData(6, 304, 5)]
    [InlineData(-1, 304, 5)]
    public void RemovingTakesNoMoreThanThereIs(int quantity, int code, int? left)
    {
        Assert.Equal(code, Items.Remove("bag", 1, quantity));
        Assert.Equal(left, Get<IGameDynamicModel>().GetItem("iron")?.Quantity);
    }

    [Fact]
    public void CraftingUsesUpMaterialsAndARefusedCraftMakesNothing()
    {
        Assert.Equal(302, Items.ImproveItem("iron", Bag, null));
        Assert.Equal(300, Items.CraftItem("Helmet", Bag, null, 1));
        Assert.Equal(["Sword", "Helmet"], Bag.GetItems().Select(item => item.TemplateId).OrderDescending());

        // Counted between the two crafts, so that a sword made by the refused craft but given no
        // slot would still show.
        var owned = Get<IGameDynamicModel>().Items.Count;
        Assert.Equal(352, Items.CraftItem("Sword", Live<Inventory>("worn"), null, 1));
        Assert.Equal(420, Money);
        Assert.Equal(owned, Get<IGameDynamicModel>().Items.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnImprovementIsMadeAtOnceAndItsCallerHearsTheReply(bool isAccepted)
    {
        var syncErrors = Record<SyncErrorEvent>();
        var heard = new List<bool>();
        if (!isAccepted)
            Refuse("/ItemService/ImproveItem", 302);

        // The code is 300 even when the server is going to refuse, since it reports the local
        // result. The server's verdict comes later through heard.Add.
        Assert.Equal(300, Items.ImproveItem("sword", Bag, heard.Add));
        Assert.True(Items.ValidateImproveItem("sword", 2, new Dictionary<string, int> { ["iron"] = 2 }, Bag));
        Assert.Equal(351, Items.ImproveItem("sword", Bag, heard.Add));
        AwaitReplies();

        // One entry for two calls: the second improvement is refused locally with 351 and its
        // callback is not run.
        Assert.Equal([isAccepted], heard);
        Assert.Equal(isAccepted ? 0 : 1, syncErrors.Count);
    }

    [Fact]
    public void ACraftIntoAnOwnedItemIsPaidAndConfirmed()
    {
        var heard = new List<bool>();
        // The craft takes 3 of the 5 iron. Validation compares what should be left with these
        // figures, so 450 money agrees and 500 does not.
        var ironLeft = new Dictionary<string, int> { ["iron"] = 2 };

        Assert.Equal(300, Items.CraftItem(Live<Item>("sword"), Bag, heard.Add, 1));
        AwaitReplies();

        Assert.Equal([true], heard);
        Assert.Equal("sword", Assert.Single(Calls).CallParameters["dynamic_id"]);
        Assert.True(Items.ValidateCraftItem("Sword", ironLeft, Bag, newResourceAmount: 450));
        Assert.False(Items.ValidateCraftItem("Sword", ironLeft, Bag, newResourceAmount: 500));
    }

    [Fact]
    public void AMoveAndARemovalThatTheServerAcceptsAreNoSyncErrors()
    {
        var syncErrors = Record<SyncErrorEvent>();

        Assert.Equal(300, Items.Move("bag", 0, "worn", 1));
        Assert.Equal(300, Items.Remove("bag", 1, 2));
        AwaitReplies();

        // The helmet was in the slot that the sword moved to, so the move has swapped the two.
        Assert.Equal("helmet", Bag.GetItemBySlotPosition(0)?.Id);
        Assert.Empty(syncErrors);
    }

    [Theory]
    [InlineData("worn_0", "worn", 1)]
    [InlineData("bag_5", "bag", 1)]
    [InlineData("helmet", "bag", 0)]
    [InlineData("Bin", null, 1)]
    public void DraggingTheSword(string onto, string? endsIn, int calls)
    {
        Stage.ClickOn("ExampleNavigationMenu_Inventory");
        Stage.Run(0.5);
        // DragFrom wants a distance and not a target, so this is the offset between the two
        // centres on screen.
        var way = Centre(onto) - Centre("sword");

        Stage.DragFrom("sword", way.X, way.Y);
        Stage.Run(0.5);

        Assert.Equal(endsIn, Get<IWarehouse<Inventory>>().FirstOrDefault(inventory => inventory.Contains("sword"))?.Id);
        Assert.Equal(calls, Calls.Count);
        // The widget must sit under the same inventory that the model names. After the bin both
        // sides are null.
        Assert.Equal(endsIn, Stage.Root.Find("sword")?.FindAbove<InventoryWidget>()?.Inventory.Id);

        Vector2 Centre(string name) => Stage.Root.Find(name)!.Rect().ScreenBox.Center;
    }
}
