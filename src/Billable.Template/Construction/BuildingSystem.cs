using Billable.Buildings.Construction;
using Billable.Buildings.Operations;
using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Templates.Characters;

namespace Billable.Templates.Construction;

/// <summary>
/// Runs the buildings model on server time and the player's balances. An operation is carried out and paid at once, and
/// then sent to the server; nothing is rolled back. The model and the player's state share their building records.
/// </summary>
public partial class BuildingSystem : IPremiumPrices
{
    [Inject] private readonly BuildingsController _model = null!;
    [Inject] private readonly IWarehouse<Building> _buildingWarehouse = null!;
    [Inject] private readonly IWarehouse<Character> _charactersWarehouse = null!;
    [Inject] private readonly IGameStaticModel _staticModel = null!;
    [Inject] private readonly IGameDynamicModel _dynamicModel = null!;
    [Inject] private readonly IAnalyticsProvider _analytics = null!;
    [Inject] private readonly UserController _userController = null!;
    [Inject] private readonly ServerTimeController _serverTime = null!;
    [Inject] private readonly RandomIdGenerator _ids = null!;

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
        Math.Max(_model.CalculateMaxCapacity(resourceName), _model.Resources.GetDefinition(resourceName)?.MinWarehouseCapacity ?? 0);

    public int GetPremiumForResource(string resourceName, int amount) => _model.Resources.CalculateConversionToPremium(resourceName, amount);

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
            _userController.AddResourceAmount(resource,
                Math.Min(amount, GetMaxCapacity(resource) - _userController.GetResourceAmount(resource)));
    }

    protected void TrackBuildingEvents(ResourceEvent.EType eventType, string itemType, string itemId, BuildingOperationRecord record)
    {
        foreach (var (resource, amount) in AmountsOf(record))
            _analytics.SendEvent(new ResourceEvent(eventType, itemType, itemId, amount, resource));
    }

    private static IEnumerable<(string Resource, int Amount)> AmountsOf(BuildingOperationRecord record) =>
        record.Resources.Zip(record.Amounts).Where(entry => entry.Second != 0);
}
