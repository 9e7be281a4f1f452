/*
 * Checks a chest locally, then asks the server to open it, and applies the answer to the player's
 * state. The public open methods differ in the check and the call type they hand to Send, directly
 * or through Finish. Finish adds what a completed opening needs: it removes the chest and hands
 * over the prizes. Checks return an error code, with ChestsNone meaning that the call may go out.
 * Price and time left are worked out from the same server clock.
 */
using Billable.Buildings.Construction;
using Billable.Buildings.Resources;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using static Billable.Framework.Server.ErrorCodes;

namespace Billable.Templates.Chests;

/// <summary>
/// Opens chests through the server, which also takes their price. A chest's index is the key under which the player's state
/// lists it. Every refusal and failure goes to the error callback.
/// </summary>
public sealed class ChestSystem(
    IGameStaticModel staticModel,
    IGameDynamicModel dynamicModel,
    UserController user,
    IWarehouse<ChestModel> chests,
    ServerTimeController serverTime,
    BuildingsController buildings,
    CallFactory calls
)
{
    /// <summary>
    /// Read afresh at each use, so two comparisons within one check may see slightly different
    /// moments.
    /// </summary>
    private DateTime Now => serverTime.GetServerTime();

    public static void CallChestErrorCallback(int errorCode, Action<int>? errorCallback) => errorCallback?.Invoke(errorCode);

    /// <summary>
    /// Needs a chest that isn't opening yet. No price is checked and the chest is not removed,
    /// since it has still to be finished.
    /// </summary>
    public void StartOpen(string chestId, Action? successCallback, Action<int>? errorCallback) =>
        Send<CallStartOpen>(
            chestId,
            chest => chest.IsOpening ? ChestsInvalidState : ChestsNone,
            _ => successCallback?.Invoke(),
            errorCallback
        );

    /// <summary>
    /// For a chest that was never started. Its time left is the whole duration, so the price covers
    /// all of it.
    /// </summary>
    public void OpenInstantly(
        string chestId,
        string chestInventoryIndex,
        Action<GachaPrizesModel[]>? successCallback,
        Action<int>? errorCallback
    ) =>
        Finish<CallOpenInstantly>(
            chestId,
            chestInventoryIndex,
            chest => chest.IsOpening ? ChestsInvalidState : CheckPrice(chest),
            successCallback,
            errorCallback
        );

    public void FinishOpen(
        string chestId,
        string chestInventoryIndex,
        Action<GachaPrizesModel[]>? successCallback,
        Action<int>? errorCallback
    ) => Finish<CallFinishOpen>(chestId, chestInventoryIndex, CheckTimeIsUp, successCallback, errorCallback);

    /// <summary>
    /// The chest's id serves also as the key under which it is removed.
    /// </summary>
    public void FinishOpenFree(string chestId, Action<GachaPrizesModel[]>? successCallback, Action<int>? errorCallback) =>
        Finish<CallFinishOpenFree>(chestId, chestId, CheckTimeIsUp, successCallback, errorCallback);

    public void FinishOpenInstantly(
        string chestId,
        string chestInventoryIndex,
        Action<GachaPrizesModel[]>? successCallback,
        Action<int>? errorCallback
    ) => Finish<CallFinishOpenInstantly>(chestId, chestInventoryIndex, CheckCanBeHurried, successCallback, errorCallback);

    /// <summary>Negative once the time is up. A closed chest has no end time yet, and its whole duration still to go.</summary>
    public TimeSpan GetOpenTimeLeft(ChestDynamicModel chest) =>
        chest.IsOpening ? chest.FinishOpenTime - Now : TimeSpan.FromSeconds(TemplateOf(chest)?.TimeToOpen ?? 0);

    /// <summary>
    /// Takes the duration from the model's own template, where the overload above looks it up and
    /// counts an unknown one as zero.
    /// </summary>
    public TimeSpan GetOpenTimeLeft(ChestModel chest) =>
        chest.Data.IsOpening ? GetOpenTimeLeft(chest.Data) : TimeSpan.FromSeconds(chest.Template.TimeToOpen);

    /// <summary>
    /// Hands back the time that the price was computed from, so that a caller showing both gets a
    /// matching pair.
    /// </summary>
    public int GetOpenInstantlyPriceQuantity(ChestDynamicModel chest, out TimeSpan timeLeft)
    {
        timeLeft = GetOpenTimeLeft(chest);
        return GetOpenInstantlyPriceQuantity(timeLeft);
    }

    public int GetOpenInstantlyPriceQuantity(ChestModel chest, out TimeSpan timeLeft)
    {
        timeLeft = GetOpenTimeLeft(chest);
        return GetOpenInstantlyPriceQuantity(timeLeft);
    }

    /// <summary>
    /// Whole seconds are converted as an amount of the time resource: 90.7 seconds count as 90.
    /// Floor goes downwards for negative times too, so -0.5 becomes -1.
    /// </summary>
    public int GetOpenInstantlyPriceQuantity(TimeSpan timeLeft) =>
        buildings.Resources.CalculateConversionToPremium(ResourcesWarehouse.Time, (int)Math.Floor(timeLeft.TotalSeconds));

    public string GetOpenInstantlyPriceResource() => buildings.Resources.GetPremiumId();

    /// <summary>Whether the player can pay to skip the wait. A chest without a definition has no price to pay.</summary>
    public bool ValidateResources(ChestDynamicModel chest) =>
        TemplateOf(chest) is not null
        && user.GetResourceAmount(GetOpenInstantlyPriceResource()) >= GetOpenInstantlyPriceQuantity(chest, out _);

    /// <summary>
    /// Free chests are searched first, so one hides a player's chest with the same id.
    /// </summary>
    public ChestDynamicModel? GetChest(string chestId, out bool isFreeChest)
    {
        var free = dynamicModel.GetFreeChest(chestId);
        isFreeChest = free is not null;
        return free ?? chests.Find(chestId)?.Data;
    }

    /// <summary>
    /// Two keys are needed: the index removes the chest from the player's state, the id from the
    /// warehouse.
    /// </summary>
    public void RemoveChest(string chestId, string chestInventoryIndex, bool isFreeChest)
    {
        (isFreeChest ? dynamicModel.FreeChests : dynamicModel.PlayerChests).Remove(chestInventoryIndex);
        chests.Unregister(chestId);
    }

    private ChestStaticModel? TemplateOf(ChestDynamicModel chest) => staticModel.GetChest(chest.TemplateId ?? "");

    private int CheckPrice(ChestDynamicModel chest) => ValidateResources(chest) ? ChestsNone : ChestsNotEnoughResources;

    /// <summary>
    /// The end itself counts as up: with an end at 12:00:00, a chest can be finished at exactly
    /// that time.
    /// </summary>
    private int CheckTimeIsUp(ChestDynamicModel chest) =>
        !chest.IsOpening ? ChestsInvalidState
        : Now < chest.FinishOpenTime ? ChestsInvalidTime
        : ChestsNone;

    /// <summary>
    /// Accepts times from the start up to, but not including, the end. From the end on,
    /// CheckTimeIsUp accepts instead, so the two never both allow a chest at the same moment.
    /// </summary>
    private int CheckCanBeHurried(ChestDynamicModel chest) =>
        !chest.IsOpening ? ChestsInvalidState
        : Now < chest.StartOpenTime || Now >= chest.FinishOpenTime ? ChestsInvalidTime
        : CheckPrice(chest);

    private void Finish<T>(
        string chestId,
        string index,
        Func<ChestDynamicModel, int> check,
        Action<GachaPrizesModel[]>? onPrizes,
        Action<int>? onError
    )
        where T : CallChestPrizesBase
    {
        // Settled before the call goes out, so the answer removes the chest from the collection in
        // which it was found then.
        GetChest(chestId, out var isFree);
        Send<T>(chestId, check, Open, onError);

        void Open(T call)
        {
            // Removed before the callback runs, so the receiver of the prizes sees a state without
            // the chest. Missing prizes arrive as an empty array.
            RemoveChest(chestId, index, isFree);
            onPrizes?.Invoke(call.Prizes ?? []);
        }
    }

    private void Send<T>(string chestId, Func<ChestDynamicModel, int> check, Action<T> onOk, Action<int>? onError)
        where T : CallChestsBase
    {
        // A chest that isn't found gives ChestsInvalidInstanceId without running the check. Any
        // code but ChestsNone is caught as the refusal and reported, and no call is made.
        if ((GetChest(chestId, out _) is { } chest ? check(chest) : ChestsInvalidInstanceId) is not ChestsNone and var refusal)
            CallChestErrorCallback(refusal, onError);
        else
            calls
                .Create<T>(call =>
                {
                    call.Id = chestId;
                    call.Time = serverTime.Time;
                })
                .Call(onOk, _ => CallChestErrorCallback(ResultCallError, onError));
    }
}
