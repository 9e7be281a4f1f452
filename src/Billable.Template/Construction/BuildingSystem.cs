/*
 * Lets the player create, upgrade, cancel, finish, boost and harvest buildings, and keeps the
 * model, the account and the server in step. Init must run first, to load designs and records into
 * the model. An operation then follows one path: Update sets clock and balances, the model accepts
 * or refuses, the account pays or is credited, workers are taken or freed, and Confirm sends the
 * call. When the reply comes, a Validate method compares the player's record with the expected
 * outcome; agreement is tracked, and anything else ends in SendSyncErrorEvent.
 */
using Billable.Buildings.Construction;
using Billable.Buildings.Operations;
using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;
using Billable.Templates.Characters;
using static Billable.Framework.Services.Analytics.ResourceEvent.EType;

namespace Billable.Templates.Construction;

/// <summary>
/// Runs the buildings model on server time and the player's balances. An operation is carried out and paid at once, and
/// then sent to the server; nothing is rolled back. The model and the player's state share their building records.
/// </summary>
public class BuildingSystem : IPremiumPrices
{
    /// <summary>
    /// Create and Build share this event name; the message tells them apart.
    /// </summary>
    private const string CreateFailed = "BUILDING_CREATE_FAILED";
    private const string BuildItemType = "Build";

    [Inject]
    private readonly BuildingsController _model = null!;

    [Inject]
    private readonly IWarehouse<Building> _buildingWarehouse = null!;

    [Inject]
    private readonly IWarehouse<Character> _charactersWarehouse = null!;

    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly UserController _userController = null!;

    [Inject]
    private readonly ServerTimeController _serverTime = null!;

    [Inject]
    private readonly RandomIdGenerator _ids = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    /// <summary>
    /// Kept in step with the player's records and the warehouse by AddBuilding and RemoveBuilding,
    /// and refilled by Init.
    /// </summary>
    private readonly List<Building> _buildings = [];

    public IReadOnlyList<Building> Buildings => _buildings;

    /// <summary>The main character, who earns the experience.</summary>
    protected Character? User => _charactersWarehouse.Find(_dynamicModel.GetMainCharacter()?.Id);

    /// <summary>
    /// Meant to be read right after the model has refused, while LastOperation still belongs to
    /// that attempt. Falls back to BuildingStateInvalid when the model left no failed record.
    /// </summary>
    private int Refusal => _model.LastOperation is { Success: false } record ? record.ErrorCode : ErrorCodes.BuildingStateInvalid;

    public void Init()
    {
        // The same record objects go to the model below, so what the model changes is changed in
        // the player's state too.
        var records = _dynamicModel.GetBuildingsArray();
        _model.Clear();
        // OfType drops designs that are missing or of another type.
        _model.SetTemplates(_staticModel.Buildings.Select(_staticModel.GetBuilding).OfType<BuildingStaticModel>());
        _model.SetData(records);
        _buildings.Clear();
        // Takes the live buildings that the warehouse already holds instead of wrapping the
        // records again. A record without one there is left out of the list.
        _buildings.AddRange(records.Select(record => _buildingWarehouse.Find(record.Id)).OfType<Building>());
        _model.Resources.InitWithArray(_staticModel.GetResourcesArray());
    }

    /// <summary>Only sets the clock and the balances: it finishes nothing and produces nothing.</summary>
    public void Update()
    {
        UpdateTime();
        UpdateResources();
    }

    /// <summary>
    /// The model has no clock of its own and keeps this time until the next call.
    /// </summary>
    public void UpdateTime() => _model.UpdateTime(_serverTime.Time);

    /// <summary>
    /// Overwrites the model's amounts from the account, which is the one that counts. Whatever the
    /// model has deducted itself is lost here, so the account must have been charged by then.
    /// </summary>
    public void UpdateResources()
    {
        foreach (var resource in _staticModel.Resources)
            _model.Resources.Set(resource, _userController.GetResourceAmount(resource));
    }

    /// <summary>
    /// The main building uses its template id as its own id, which is how CreationCall recognises
    /// it. Others get a generated id, so there can be several of one template.
    /// </summary>
    public string GetNewBuildingId(string templateId) => templateId == _model.MainBuildingId ? templateId : _ids.GenerateNewId();

    /// <summary>
    /// Takes the larger value, not the sum: buildings that hold 300 and a minimum of 500 give 500.
    /// A resource without a definition has a minimum of 0.
    /// </summary>
    public int GetMaxCapacity(string resourceName) =>
        Math.Max(
            _model.CalculateMaxCapacity(resourceName),
            _model.Resources.GetDefinition(resourceName)?.MinWarehouseCapacity ?? 0
        );

    public int GetPremiumForResource(string resourceName, int amount) =>
        _model.Resources.CalculateConversionToPremium(resourceName, amount);

    int IPremiumPrices.GetPremiumPrice(string resourceName, int amount) => GetPremiumForResource(resourceName, amount);

    /// <summary>By the clock as it was last set.</summary>
    public bool CheckBuildCompletion(string id) => _model.CheckBuildCompletion(id);

    /// <param name="level">The level that is being built: one above the building's own.</param>
    public int CalculateBuildRemainingTime(string id, int level)
    {
        // The time left depends on the clock, so the balances are not refreshed.
        UpdateTime();
        return _model.CalculateBuildRemainingTime(id, level);
    }

    public int CalculateRemainingBoostTime(string id)
    {
        UpdateTime();
        return _model.CalculateRemainingBoostTime(id);
    }

    public bool UpdateBoostState(string id)
    {
        Update();
        return _model.UpdateBoostState(id);
    }

    public int Create(string id, string templateId, bool spendResources)
    {
        Update();
        if (!_model.Create(id, templateId, spendResources))
            return Refusal;

        // Comes right after the operation, because Pay reads the model's last record.
        var record = Pay(spendResources);
        // Must come before OccupyWorker and Confirm, which look the building up in the player's
        // state and would throw without it.
        AddBuilding(id);
        OccupyWorker(id);
        Confirm(
            CreationCall(id, templateId),
            () => ValidateCreate(id, templateId),
            () => TrackBuildEvents(BuildItemType, record, id),
            new Failure(CreateFailed, $"create building of type {templateId}")
        );
        // The accepted operation's own code; a refusal has returned earlier.
        return record.ErrorCode;
    }

    public int CreateInstantly(string id, string templateId, bool spendResources)
    {
        Update();
        if (!_model.CreateInstantly(id, templateId, spendResources))
            return Refusal;

        // No worker is taken, as an instant creation leaves no build running.
        var record = Pay(spendResources);
        AddBuilding(id);
        var call = _calls.Create<CallCreateInstantly>();
        call.StaticId = templateId;
        call.Id = id;
        Confirm(
            call,
            () => ValidateCreateInstantly(id, templateId),
            () => TrackBuildEvents(BuildItemType, record, id),
            new Failure("BUILDING_CREATE_INSTANTLY_FAILED", $"create building of type {templateId} using premium")
        );
        // The experience is credited without waiting for the server, and dropped if there is no
        // main character.
        User?.ExperiencePoints += record.Xp;
        return record.ErrorCode;
    }

    /// <param name="level">The building's present level.</param>
    public int Build(string id, int level, bool spendResources)
    {
        Update();
        // The model wants the level to be reached, so a building at level 2 asks for 3.
        if (!_model.Build(id, level + 1, spendResources))
            return Refusal;

        var record = Pay(spendResources);
        OccupyWorker(id);
        // The check accepts a build still under way as well as one that had no duration and is
        // finished.
        Confirm(
            About<CallLevelUp>(id),
            () => ValidateBuild(id, level + 1),
            () => TrackBuildEvents(BuildItemType, record, id),
            new Failure(CreateFailed, $"upgrade building {Describe(id)} to level {level}")
        );
        return record.ErrorCode;
    }

    /// <inheritdoc cref="Build"/>
    public int BuildInstantly(string id, int level, bool spendResources)
    {
        Update();
        if (!_model.BuildInstantly(id, level + 1, spendResources))
            return Refusal;

        var record = Pay(spendResources);
        // Unlike after Build, the reply must show the building standing at the new level.
        Confirm(
            About<CallLevelUpInstantly>(id),
            () => ValidateBuildInstantly(id, level + 1),
            () => TrackBuildEvents(BuildItemType, record, id),
            new Failure("BUILDING_BUILD_INSTANTLY_FAILED", $"upgrade building {Describe(id)} to level {level} using premium")
        );
        User?.ExperiencePoints += record.Xp;
        return record.ErrorCode;
    }

    /// <summary>Refunds the running build. A building whose first construction it was is gone.</summary>
    public int CancelBuild(string id)
    {
        var building = RecordOf(id);
        // The level has not risen while the build runs, so this is the level to fall back to, and
        // -1 means a first construction. It is kept because the record is shared with the model.
        var oldLevel = building.Level;
        // Checked before the clock or the model is touched; with no build running there is nothing
        // to refund.
        if (building.BIsBuilding == 0)
            return ErrorCodes.BuildingStateInvalid;
        Update();
        if (!_model.CancelBuild(id))
            return Refusal;

        var record = _model.LastOperation!;
        ApplyResourceRewards(record);
        // Goes through the building's record to learn its kind of worker, so it must happen before
        // RemoveBuilding.
        FreeWorker(id);
        // Sent before the removal below, since Describe needs the record. The tracking uses the
        // record captured above, because the building may be gone when the reply comes.
        Confirm(
            About<CallCancelLevelUp>(id),
            () => ValidateCancelBuild(id, oldLevel),
            () => TrackBuildingEvents(Addition, "Cancel", building.TemplateId, record),
            new Failure("BUILDING_CANCEL_FAILED", $"cancel construction of building {Describe(id)}")
        );
        // Only a first construction takes the building away; a cancelled upgrade leaves it
        // standing at its old level.
        if (oldLevel < 0)
            RemoveBuilding(id);
        return record.ErrorCode;
    }

    public int FinishBuild(string id, bool spendResources)
    {
        // Worked out before the model runs, because finishing raises the level in this same
        // record. Level 2 gives 3, and a first construction at -1 gives 0; read afterwards, the
        // result would be one too high.
        var newLevel = RecordOf(id).Level + 1;
        Update();
        if (!_model.FinishBuild(id))
            return Refusal;

        var record = Pay(spendResources);
        // Gives back the worker that was taken when the build began.
        FreeWorker(id);
        Confirm(
            About<CallFinishLevelUp>(id),
            () => ValidateFinishBuild(id, newLevel),
            track: null,
            new Failure("BUILDING_FINISH_FAILED", $"finish construction of building {Describe(id)}")
        );
        User?.ExperiencePoints += record.Xp;
        return record.ErrorCode;
    }

    public int FinishBuildInstantly(string id, bool spendResources)
    {
        var newLevel = RecordOf(id).Level + 1;
        Update();
        // The model takes spendResources into account here, whereas FinishBuild uses it for the
        // payment alone.
        if (!_model.FinishBuildInstantly(id, spendResources))
            return Refusal;

        // The price of finishing early is charged and tracked as a Build expense, like that of any
        // other build.
        var record = Pay(spendResources);
        FreeWorker(id);
        Confirm(
            About<CallFinishLevelUpInstantly>(id),
            () => ValidateFinishBuildInstantly(id, newLevel),
            () => TrackBuildEvents(BuildItemType, record, id),
            new Failure("BUILDING_FINISH_INSTANTLY_FAILED", $"finish building {Describe(id)} using premium")
        );
        User?.ExperiencePoints += record.Xp;
        return record.ErrorCode;
    }

    public int BoostProduction(string id)
    {
        Update();
        if (!_model.BoostProduction(id))
            return Refusal;

        // A boost cannot be had for free, so the caller gets no choice.
        var record = Pay(spendResources: true);
        Confirm(
            About<CallBoost>(id),
            () => ValidateBoostProduction(id),
            () => TrackBuildingEvents(Substraction, "Boost", $"BOOST-{TemplateOf(id).Name}", record),
            new Failure("BUILDING_BOOST_FAILED", $"boost production of building {Describe(id)}")
        );
        return record.ErrorCode;
    }

    /// <summary>Credits what the building has made and returns the amount. The server is told even when that is nothing.</summary>
    public virtual int CollectResources(string id)
    {
        Update();
        var template = TemplateOf(id);
        // The design decides which of the model's two ways of producing applies. Either must run
        // before the collection, or what has been made since the last production would be missing
        // from it.
        if (template.ProduceWhenFull)
            _model.ProduceResources(id);
        else
            _model.ProduceCombinedResources(id);

        var collected = _model.CollectResources(id);
        // Belongs to the collection just made; production has run before it.
        var record = _model.LastOperation!;
        // The whole amount is credited, without the limit that ApplyResourceRewards sets on
        // refunds.
        foreach (var (resource, amount) in AmountsOf(record))
            _userController.AddResourceAmount(resource, amount);
        // Without a test, any successful reply is tracked as it is.
        Confirm(
            About<CallCollect>(id),
            validate: null,
            () => TrackBuildingEvents(Addition, "Collect", template.Id, record),
            new Failure("BUILDING_COLLECT_FAILED", $"collect resources from building {Describe(id)}")
        );
        return collected;
    }

    /// <inheritdoc cref="CollectResources"/>
    public int ProduceAndCollectResources(string id)
    {
        Update();
        // The produce call goes out before the collect call that follows from CollectResources,
        // and its success is neither tested nor tracked.
        Confirm(
            About<CallProduce>(id),
            validate: null,
            track: null,
            new Failure("BUILDING_PRODUCE_FAILED", $"produce resources from building {Describe(id)}")
        );
        return CollectResources(id);
    }

    /// <summary>
    /// A missing record fails, and so does one of another template.
    /// </summary>
    protected static bool CommonValidateCallCreate(BuildingDynamicModel? record, string templateId) =>
        record?.TemplateId == templateId && IsBoundFor(record, 0);

    protected bool ValidateCreate(string id, string templateId) => CommonValidateCallCreate(Stored(id), templateId);

    /// <summary>
    /// Stricter than ValidateCreate, which also accepts a first construction still running at level
    /// -1.
    /// </summary>
    protected bool ValidateCreateInstantly(string id, string templateId) =>
        ValidateCreate(id, templateId) && StandsAt(Stored(id), 0);

    /// <summary>
    /// For a new level of 3 this accepts level 2 with the build running, or level 3 with it ended.
    /// </summary>
    protected bool ValidateBuild(string id, int newLevel) => IsBoundFor(Stored(id), newLevel);

    protected bool ValidateBuildInstantly(string id, int newLevel) => StandsAt(Stored(id), newLevel);

    /// <summary>
    /// After a cancelled first construction the right outcome is that the player has no such
    /// building. Otherwise it must stand at its old level with no build running.
    /// </summary>
    protected bool ValidateCancelBuild(string id, int oldLevel) =>
        oldLevel < 0 ? Stored(id) is null : StandsAt(Stored(id), oldLevel);

    protected bool ValidateFinishBuild(string id, int level) => StandsAt(Stored(id), level);

    protected bool ValidateFinishBuildInstantly(string id, int level) => StandsAt(Stored(id), level);

    /// <summary>
    /// A missing record fails the pattern as well.
    /// </summary>
    protected bool ValidateBoostProduction(string id) => Stored(id) is { BIsBoosted: not 0 };

    /// <summary>The server failed or disagreed. What to do about it is up to the game.</summary>
    protected virtual void SendSyncErrorEvent() { }

    /// <summary>
    /// Expects the model to hold the new record already. The same object goes into the player's
    /// state and into the live building, so all of them see later changes by the model.
    /// </summary>
    protected void AddBuilding(string id)
    {
        var record = _model.BuildingsData[id];
        var building = new Building(_model.BuildingsTemplates[record.TemplateId], record);
        _dynamicModel.Buildings.Set(id, record);
        // Registered before it joins the list, so a building seen in Buildings can also be found
        // in the warehouse.
        _buildingWarehouse.RegisterAndResolve(id, building);
        _buildings.Add(building);
    }

    protected void ApplyResourceCosts(BuildingOperationRecord record)
    {
        foreach (var (resource, amount) in AmountsOf(record))
            _userController.SpendResource(resource, amount);
    }

    /// <summary>Credits as much as there is room for. A balance that is already above its capacity stays as it is.</summary>
    protected void ApplyResourceRewards(BuildingOperationRecord record)
    {
        foreach (var (resource, amount) in AmountsOf(record))
        {
            // With a capacity of 500 and a balance of 450, a refund of 100 credits 50. At a
            // balance of 520 the room is 0, and Math.Max keeps it from turning into a deduction.
            var room = Math.Max(0, GetMaxCapacity(resource) - _userController.GetResourceAmount(resource));
            _userController.AddResourceAmount(resource, Math.Min(amount, room));
        }
    }

    /// <summary>
    /// Runs when the reply comes and looks the template up then, so the building must still be
    /// there.
    /// </summary>
    protected void TrackBuildEvents(string itemType, BuildingOperationRecord record, string buildingId) =>
        TrackBuildingEvents(Substraction, itemType, TemplateOf(buildingId).Name, record);

    protected void TrackBuildingEvents(
        ResourceEvent.EType eventType,
        string itemType,
        string itemId,
        BuildingOperationRecord record
    )
    {
        foreach (var (resource, amount) in AmountsOf(record))
            _analytics.SendEvent(new ResourceEvent(eventType, itemType, itemId, amount, resource));
    }

    /// <summary>
    /// Pairs resources with amounts by position, stopping at the shorter list. Zero amounts are
    /// skipped, so free items neither touch the account nor send an event.
    /// </summary>
    private static IEnumerable<(string Resource, int Amount)> AmountsOf(BuildingOperationRecord record) =>
        record.Resources.Zip(record.Amounts).Where(entry => entry.Second != 0);

    /// <summary>
    /// No record fails, and neither does a running build pass, whatever its level.
    /// </summary>
    private static bool StandsAt(BuildingDynamicModel? stored, int level) =>
        stored is { BIsBuilding: 0 } && stored.Level == level;

    // The level rises only when a build ends, and a build without a duration has ended already.
    private static bool IsBoundFor(BuildingDynamicModel? stored, int level) =>
        stored is not null && stored.Level == (stored.BIsBuilding != 0 ? level - 1 : level);

    /// <summary>
    /// Looks the record up anew on each call, so the Validate methods see the state that the reply
    /// has left.
    /// </summary>
    private BuildingDynamicModel? Stored(string id) => _dynamicModel.Buildings.Find(id);

    /// <summary>
    /// For steps that cannot go on without the building. Validate methods use Stored instead,
    /// because a missing record is an answer to them.
    /// </summary>
    private BuildingDynamicModel RecordOf(string id) =>
        Stored(id) ?? throw new ArgumentException($"The player has no building {id}.");

    private BuildingStaticModel TemplateOf(string id) => _model.BuildingsTemplates[RecordOf(id).TemplateId];

    private string Describe(string id) => $"{id}({RecordOf(id).TemplateId})";

    /// <summary>
    /// Serves the calls that need no more than the id; Confirm sets the time on them.
    /// </summary>
    private T About<T>(string id)
        where T : CallBuildingsBase => _calls.Create<T>(call => call.Id = id);

    private CallBuildingsBase CreationCall(string id, string templateId)
    {
        // The main building's call gets no id or template here.
        if (id == _model.MainBuildingId)
            return _calls.Create<CallCreateMainBuilding>();
        var call = _calls.Create<CallCreate>();
        call.StaticId = templateId;
        call.Id = id;
        return call;
    }

    /// <summary>
    /// Undoes the three registrations that AddBuilding makes. It leaves the model's own data alone,
    /// so the model must have cancelled the construction first.
    /// </summary>
    private void RemoveBuilding(string id)
    {
        _dynamicModel.Buildings.Remove(id);
        _buildingWarehouse.Unregister(id);
        // Matches by id, so it does no harm if the building was not in the list.
        _buildings.RemoveAll(building => building.Id == id);
    }

    /// <summary>Pays for the model's last operation, and returns its record.</summary>
    private BuildingOperationRecord Pay(bool spendResources)
    {
        // Valid only directly after an accepted operation. The record is returned so that later
        // steps need not read LastOperation again.
        var record = _model.LastOperation!;
        if (spendResources)
            ApplyResourceCosts(record);
        return record;
    }

    // The model's records leave workers out, and its own amounts are overwritten from the account before each operation.
    private void OccupyWorker(string id)
    {
        // A build without a duration has already ended here and never ties up a worker. Workers
        // are counted in the account like any other resource.
        if (RecordOf(id).BIsBuilding != 0)
            _userController.SpendResource(TemplateOf(id).WorkerRequired, 1);
    }

    /// <summary>
    /// The counterpart of OccupyWorker: call it once for a build that was running and has now been
    /// finished or cancelled, or the count of workers drifts.
    /// </summary>
    private void FreeWorker(string id) => _userController.AddResourceAmount(TemplateOf(id).WorkerRequired, 1);

    /// <param name="validate">Tests the player's record as it is when the reply comes.</param>
    private void Confirm(CallBuildingsBase call, Func<bool>? validate, Action? track, Failure failure)
    {
        // The server is told the time by which the model judged the operation, so both can reckon
        // from the same moment.
        call.Time = _model.Time;
        call.Call(
            _ =>
            {
                // Evaluated in the reply, not when the call is sent. Success alone is not enough:
                // a record that differs from the expected one is treated like a failure, though
                // without an error event.
                if (validate is null || validate())
                    track?.Invoke();
                else
                    SendSyncErrorEvent();
            },
            _ =>
            {
                // Put together here because the error code is known only once the call has failed.
                var message = $"Failed to {failure.Attempt} with error code {call.ErrorCode}";
                _analytics.SendEvent(new ErrorEvent(failure.EventName, ErrorEvent.ESeverity.Error, message));
                SendSyncErrorEvent();
            }
        );
    }

    /// <summary>
    /// What to report if the call fails: the name of the event, and words that complete the
    /// sentence "Failed to". The words are built before sending, while the building can still be
    /// described.
    /// </summary>
    private readonly record struct Failure(string EventName, string Attempt);
}
