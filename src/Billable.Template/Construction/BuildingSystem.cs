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
    private const string CreateFailed = "BUILDING_CREATE_FAILED";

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

    private readonly List<Building> _buildings = [];

    public IReadOnlyList<Building> Buildings => _buildings;

    /// <summary>The main character, who earns the experience.</summary>
    protected Character? User => _charactersWarehouse.Find(_dynamicModel.GetMainCharacter()?.Id);

    public void Init()
    {
        var records = _dynamicModel.GetBuildingsArray();
        _model.Clear();
        _model.SetTemplates(_staticModel.Buildings.Select(_staticModel.GetBuilding).OfType<BuildingStaticModel>());
        _model.SetData(records);
        _buildings.Clear();
        _buildings.AddRange(records.Select(record => _buildingWarehouse.Find(record.Id)).OfType<Building>());
        _model.Resources.InitWithArray(_staticModel.GetResourcesArray());
    }

    /// <summary>Only sets the clock and the balances: it finishes nothing and produces nothing.</summary>
    public void Update()
    {
        UpdateTime();
        UpdateResources();
    }

    public void UpdateTime() => _model.UpdateTime(_serverTime.Time);

    public void UpdateResources()
    {
        foreach (var resource in _staticModel.Resources)
            _model.Resources.Set(resource, _userController.GetResourceAmount(resource));
    }

    public string GetNewBuildingId(string templateId) => templateId == _model.MainBuildingId ? templateId : _ids.GenerateNewId();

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

    public int CalculateBuildRemainingTime(string id, int level)
    {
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

    /// <summary>The server failed or disagreed. What to do about it is up to the game.</summary>
    protected virtual void SendSyncErrorEvent() { }

    protected void AddBuilding(string id)
    {
        var record = _model.BuildingsData[id];
        var building = new Building(_model.BuildingsTemplates[record.TemplateId], record);
        _dynamicModel.Buildings.Set(id, record);
        _buildingWarehouse.RegisterAndResolve(id, building);
        _buildings.Add(building);
    }

    protected void ApplyResourceCosts(BuildingOperationRecord record)
    {
        foreach (var (resource, amount) in AmountsOf(record))
            _userController.SpendResource(resource, amount);
    }

    /// <summary>Leaves no balance above its capacity, even one that was there before.</summary>
    protected void ApplyResourceRewards(BuildingOperationRecord record)
    {
        foreach (var (resource, amount) in AmountsOf(record))
            _userController.AddResourceAmount(
                resource,
                Math.Min(amount, GetMaxCapacity(resource) - _userController.GetResourceAmount(resource))
            );
    }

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

    private static IEnumerable<(string Resource, int Amount)> AmountsOf(BuildingOperationRecord record) =>
        record.Resources.Zip(record.Amounts).Where(entry => entry.Second != 0);

    public int Create(string id, string templateId, bool spendResources) =>
        Run(
            () => _model.Create(id, templateId, spendResources),
            record =>
            {
                Pay(record, spendResources);
                AddBuilding(id);
                CallBuildingsBase call =
                    id == _model.MainBuildingId
                        ? _calls.Create<CallCreateMainBuilding>()
                        : _calls.Create<CallCreate>(call =>
                        {
                            call.StaticId = templateId;
                            call.Id = id;
                        });
                Confirm(
                    call,
                    id,
                    stored => stored.Level == 0 && stored.TemplateId == templateId,
                    () => TrackBuild(record, id),
                    CreateFailed,
                    $"create building of type {templateId}"
                );
            }
        );

    public int CreateInstantly(string id, string templateId, bool spendResources) =>
        Run(
            () => _model.CreateInstantly(id, templateId, spendResources),
            record =>
            {
                Pay(record, spendResources);
                AddBuilding(id);
                Confirm(
                    _calls.Create<CallCreateInstantly>(call =>
                    {
                        call.StaticId = templateId;
                        call.Id = id;
                    }),
                    id,
                    stored => StandsAt(stored, 0) && stored.TemplateId == templateId,
                    () => TrackBuild(record, id),
                    "BUILDING_CREATE_INSTANTLY_FAILED",
                    $"create building of type {templateId} using premium"
                );
                User?.ExperiencePoints += record.Xp;
            }
        );

    /// <param name="level">The building's present level.</param>
    public int Build(string id, int level, bool spendResources) =>
        Run(
            () => _model.Build(id, level + 1, spendResources),
            record =>
            {
                Pay(record, spendResources);
                Confirm(
                    About<CallLevelUp>(id),
                    id,
                    stored => stored.Level == level + 1 && stored.BIsBuilding != 0,
                    () => TrackBuild(record, id),
                    CreateFailed,
                    $"upgrade building {Describe(id)} to level {level}"
                );
            }
        );

    /// <inheritdoc cref="Build"/>
    public int BuildInstantly(string id, int level, bool spendResources) =>
        Run(
            () => _model.BuildInstantly(id, level + 1, spendResources),
            record =>
            {
                Pay(record, spendResources);
                Confirm(
                    About<CallLevelUpInstantly>(id),
                    id,
                    stored => StandsAt(stored, level + 1),
                    () => TrackBuild(record, id),
                    "BUILDING_BUILD_INSTANTLY_FAILED",
                    $"upgrade building {Describe(id)} to level {level} using premium"
                );
                User?.ExperiencePoints += record.Xp;
            }
        );

    public int CancelBuild(string id)
    {
        var building = RecordOf(id);
        var oldLevel = building.Level - 1;
        return building.BIsBuilding == 0
            ? ErrorCodes.BuildingStateInvalid
            : Run(
                () => _model.CancelBuild(id),
                record =>
                {
                    ApplyResourceRewards(record);
                    Confirm(
                        About<CallCancelLevelUp>(id),
                        id,
                        stored => oldLevel >= 0 && StandsAt(stored, oldLevel),
                        () => TrackBuildingEvents(Addition, "Cancel", building.TemplateId, record),
                        "BUILDING_CANCEL_FAILED",
                        $"cancel construction of building {Describe(id)}"
                    );
                }
            );
    }

    public int FinishBuild(string id, bool spendResources)
    {
        var level = RecordOf(id).Level;
        return Run(
            () => _model.FinishBuild(id),
            record =>
            {
                Pay(record, spendResources);
                Confirm(
                    About<CallFinishLevelUp>(id),
                    id,
                    stored => StandsAt(stored, level),
                    null,
                    "BUILDING_FINISH_FAILED",
                    $"finish construction of building {Describe(id)}"
                );
                User?.ExperiencePoints += record.Xp;
            }
        );
    }

    public int FinishBuildInstantly(string id, bool spendResources)
    {
        var level = RecordOf(id).Level;
        return Run(
            () => _model.FinishBuildInstantly(id, spendResources),
            record =>
            {
                Pay(record, spendResources);
                Confirm(
                    About<CallFinishLevelUpInstantly>(id),
                    id,
                    stored => StandsAt(stored, level),
                    () => TrackBuild(record, id),
                    "BUILDING_FINISH_INSTANTLY_FAILED",
                    $"finish building {Describe(id)} using premium"
                );
                User?.ExperiencePoints += record.Xp;
            }
        );
    }

    public int BoostProduction(string id) =>
        Run(
            () => _model.BoostProduction(id),
            record =>
            {
                ApplyResourceCosts(record);
                Confirm(
                    About<CallBoost>(id),
                    id,
                    stored => stored.BIsBoosted != 0,
                    () => TrackBuildingEvents(Substraction, "Boost", $"BOOST-{TemplateOf(id).Name}", record),
                    "BUILDING_BOOST_FAILED",
                    $"boost production of building {Describe(id)}"
                );
            }
        );

    /// <summary>Credits what the building has made and returns the amount. The server is told even when that is nothing.</summary>
    public virtual int CollectResources(string id)
    {
        Update();
        var template = TemplateOf(id);
        if (template.ProduceWhenFull)
            _model.ProduceResources(id);
        else
            _model.ProduceCombinedResources(id);

        var collected = _model.CollectResources(id);
        var record = _model.LastOperation!;
        foreach (var (resource, amount) in AmountsOf(record))
            _userController.AddResourceAmount(resource, amount);
        Confirm(
            About<CallCollect>(id),
            id,
            null,
            () => TrackBuildingEvents(Addition, "Collect", template.Id, record),
            "BUILDING_COLLECT_FAILED",
            $"collect resources from building {Describe(id)}"
        );
        return collected;
    }

    /// <inheritdoc cref="CollectResources"/>
    public int ProduceAndCollectResources(string id)
    {
        Update();
        Confirm(
            About<CallProduce>(id),
            id,
            null,
            null,
            "BUILDING_PRODUCE_FAILED",
            $"produce resources from building {Describe(id)}"
        );
        return CollectResources(id);
    }

    private static bool StandsAt(BuildingDynamicModel stored, int level) => stored.Level == level && stored.BIsBuilding == 0;

    private BuildingDynamicModel RecordOf(string id) =>
        _dynamicModel.GetBuilding(id) ?? throw new ArgumentException($"The player has no building {id}.");

    private BuildingStaticModel TemplateOf(string id) => _model.BuildingsTemplates[RecordOf(id).TemplateId];

    private string Describe(string id) => $"{id}({RecordOf(id).TemplateId})";

    private T About<T>(string id)
        where T : CallBuildingsBase => _calls.Create<T>(call => call.Id = id);

    private void TrackBuild(BuildingOperationRecord record, string id) =>
        TrackBuildingEvents(Substraction, "Build", TemplateOf(id).Name, record);

    private void Pay(BuildingOperationRecord record, bool spendResources)
    {
        if (spendResources)
            ApplyResourceCosts(record);
    }

    private int Run(Func<bool> operation, Action<BuildingOperationRecord> onAccepted)
    {
        Update();
        var accepted = operation();
        var record = _model.LastOperation;
        if (!accepted)
            return record is { Success: false } ? record.ErrorCode : ErrorCodes.BuildingStateInvalid;
        onAccepted(record!);
        return ErrorCodes.BuildingsNone;
    }

    /// <param name="agrees">Tests the building's record as the reply leaves it.</param>
    private void Confirm(
        CallBuildingsBase call,
        string id,
        Func<BuildingDynamicModel, bool>? agrees,
        Action? track,
        string failureName,
        string attempt
    )
    {
        call.Time = _model.Time;
        call.Call(
            _ =>
            {
                if (agrees is null || (_dynamicModel.GetBuilding(id) is { } stored && agrees(stored)))
                    track?.Invoke();
                else
                    SendSyncErrorEvent();
            },
            _ =>
            {
                _analytics.SendEvent(
                    new ErrorEvent(
                        failureName,
                        ErrorEvent.ESeverity.Error,
                        $"Failed to {attempt} with error code {call.ErrorCode}"
                    )
                );
                SendSyncErrorEvent();
            }
        );
    }
}
