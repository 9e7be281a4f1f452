/*
 * Drives ChestSystem inside the running example game, with gift chests that a test puts into
 * FreeChests and with the player's own chest, "chest". A test scripts the server's answer with
 * PayOut or Refuse, calls the chest system and lets AwaitReplies deliver the answer. The callbacks
 * gather prizes in _won and error codes in _errors, which the assertions then read.
 */
using Billable.Framework.GameData;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Templates.Chests;
using Billable.Templates.Construction;

namespace Billable.Templates.Tests;

/// <summary>An oak chest takes 600 seconds to open, or 60 gems. The player starts with 50.</summary>
public sealed class ChestTests : ExampleTest
{
    private readonly List<int> _errors = [];
    private readonly List<GachaPrizesModel> _won = [];

    private ChestSystem Chests => Get<ChestSystem>();

    [Fact]
    public void AFreeChestThatArrivesLaterCostsItsWholeTimeOutOfTheBalanceAsItIsNow()
    {
        var gift = Give(new ChestDynamicModel { Id = "gift", TemplateId = "oak" });
        Assert.Equal(60, Chests.GetOpenInstantlyPriceQuantity(gift, out _));

        // The balance goes 50, 60, 59. It covers the price of 60 while BuildingSystem updates, so
        // a balance remembered from then would let the chest open; the present one is a gem short.
        Get<UserController>().AddResourceAmount("gems", 10);
        Get<BuildingSystem>().Update();
        Get<UserController>().SpendResource("gems", 1);
        Chests.OpenInstantly("gift", "gift", _won.AddRange, _errors.Add);
        // The error is here without AwaitReplies, so the refusal comes straight from the call.
        Assert.Equal([ErrorCodes.ChestsNotEnoughResources], _errors);

        Get<UserController>().AddResourceAmount("gems", 1);
        PayOut("/ChestsService/OpenInstantly");
        Chests.OpenInstantly("gift", "gift", _won.AddRange, _errors.Add);
        AwaitReplies();
        Assert.Single(_won);
        Assert.Null(Chests.GetChest("gift", out _));
    }

    [Fact]
    public void AStartedChestCanBeHurriedAndStaysIfTheServerFails()
    {
        var isStarted = false;
        Chests.StartOpen("chest", () => isStarted = true, _errors.Add);
        AwaitReplies();
        Assert.True(isStarted);
        Open(Live<ChestModel>("chest").Data, secondsLeft: 60);

        // A failed finish must leave the chest in place, or the same call made again would have
        // nothing to pay out. The caller hears ResultCallError, not the code that the server sent.
        Refuse("/ChestsService/FinishOpenInstantly", ErrorCodes.ChestsInvalidState);
        Chests.FinishOpenInstantly("chest", "0", _won.AddRange, _errors.Add);
        AwaitReplies();
        PayOut("/ChestsService/FinishOpenInstantly");
        Chests.FinishOpenInstantly("chest", "0", _won.AddRange, _errors.Add);
        AwaitReplies();

        Assert.Equal([ErrorCodes.ResultCallError], _errors);
        Assert.Single(_won);
        Assert.Empty(Get<IGameDynamicModel>().PlayerChests);
    }

    [Fact]
    public void AFreeChestIsFinishedUnderItsOwnId()
    {
        // Zero seconds left puts the finish time at the present server time, which is already
        // enough to finish.
        Open(Give(new ChestDynamicModel { Id = "gift", TemplateId = "oak" }), secondsLeft: 0);
        PayOut("/FreeChestsService/FinishOpen");

        Chests.FinishOpenFree("gift", _won.AddRange, _errors.Add);
        AwaitReplies();

        Assert.Single(_won);
        Assert.Empty(Get<IGameDynamicModel>().FreeChests);
    }

    private ChestDynamicModel Give(ChestDynamicModel chest)
    {
        Get<IGameDynamicModel>().FreeChests.Set(chest.Id, chest);
        return chest;
    }

    private void Open(ChestDynamicModel chest, int secondsLeft)
    {
        chest.IsOpening = true;
        chest.FinishOpenTime = Get<ServerTimeController>().GetServerTime().AddSeconds(secondsLeft);
    }

    private void PayOut(string command) => Reply(command, """{ "prizes": [{ "value": 7 }] }""");
}
