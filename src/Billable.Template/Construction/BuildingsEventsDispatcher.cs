using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;

namespace Billable.Templates.Construction;

public readonly record struct BuildingCreatedEvent(Building Building) : IMessageBusEvent;

public readonly record struct BuildingFinishedEvent(Building Building) : IMessageBusEvent;

/// <summary>Once enabled, announces new and finished buildings, and finishes those whose time is up.</summary>
public sealed class BuildingsEventsDispatcher(IWarehouse<Building> buildings, IMessageBus bus, BuildingSystem system) : Component
{
    private readonly Dictionary<string, bool> _wasBuilding = [];
    private bool _isEnabled;
    private float _timeElapsed;

    /// <summary>Seconds between two checks.</summary>
    public float CheckCycle { get; set; } = 1;

    public void Enable()
    {
        _isEnabled = true;
        _timeElapsed = 0;
    }

    public void Disable() => _isEnabled = false;

    public void CheckForEvents()
    {
        foreach (var building in buildings.ToList())
        {
            if (!_wasBuilding.TryGetValue(building.Id, out var wasBuilding))
                bus.Notify(new BuildingCreatedEvent(building));
            else if (building.IsBuilding ? TryFinish(building) : wasBuilding)
                bus.Notify(new BuildingFinishedEvent(building));
        }

        Remember();
    }

    // Buildings that stand from the start are not news.
    protected override void OnStart() => Remember();

    protected override void OnUpdate(float deltaTime)
    {
        if (!_isEnabled)
            return;
        if (_timeElapsed < CheckCycle)
        {
            _timeElapsed += deltaTime;
            return;
        }

        _timeElapsed = 0;
        CheckForEvents();
    }

    private bool TryFinish(Building building) =>
        system.CalculateBuildRemainingTime(building.Id, building.Level) <= 0
        && system.FinishBuild(building.Id, spendResources: true) == ErrorCodes.BuildingsNone;

    private void Remember()
    {
        foreach (var building in buildings)
            _wasBuilding[building.Id] = building.IsBuilding;
    }
}
