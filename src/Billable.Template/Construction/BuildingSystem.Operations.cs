/*
 * Carries out the player's building operations and reports them to the server. Most go through
 * Run, which refreshes the model, tries the operation and, if the model accepts it, hands the
 * operation's record to a callback. That callback settles the balances and calls Confirm, which
 * sends the matching call and later compares the stored building with what was expected.
 * Collecting skips Run, because it returns an amount instead of an error code. Analytics for a
 * success wait for the reply, while balances and experience change at once.
 */
using Billable.Buildings.Construction;
using Billable.Buildings.Operations;
using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Framework.Services.Analytics;
using static Billable.Framework.Services.Analytics.ResourceEvent.EType;

namespace Billable.Templates.Construction;

// Each operation returns the model's error code, unless it says otherwise.
public partial class BuildingSystem
{
    /// <summary>
    /// Shared by Create and Build; the message of the error event tells them apart.
    /// </summary>
    private const string CreateFailed = "BUILDING_CREATE_FAILED";

    [Inject] private readonly CallFactory _calls = null!;

    public int Create(string id, string templateId, bool spendResources) => Run(() => _model.Create(id, templateId, spendResources), record =>
    {
        // Paying comes first, and AddBuilding must come before anything that looks the building up
        // by id, since RecordOf throws for an id that the player's state lacks.
        Pay(record, spendResources);
        AddBuilding(id);
        // The main building has a call of its own, which is given neither id nor template here.
        CallBuildingsBase call = id == _model.MainBuildingId
            ? _calls.Create<CallCreateMainBuilding>()
            : _calls.Create<CallCreate>(call => {
call.StaticId = templateId;
call.Id = id;
});
        Confirm(call, id, stored => stored.Level == 0 && stored.TemplateId == templateId, () => TrackBuild(record, id),
            CreateFailed, $"create building of type {templateId}");
    });

    public int CreateInstantly(string id, string templateId, bool spendResources) =>
        Run(() => _model.CreateInstantly(id, templateId, spendResources), record =>
        {
            Pay(record, spendResources);
            AddBuilding(id);
            // The lambda fills in the call as the factory creates it; Confirm adds the time.
            Confirm(_calls.Create<CallCreateInstantly>(call => {
call.StaticId = templateId;
call.Id = id;
}), id,
                stored => StandsAt(stored, 0) && stored.TemplateId == templateId, () => TrackBuild(record, id),
                "BUILDING_CREATE_INSTANTLY_FAILED", $"create building of type {templateId} using premium");
            // Without a main character the experience is dropped silently.
            User?.ExperiencePoints += record.Xp;
        });

    /// <param name="level">The building's present level.</param>
    public int Build(string id, int level, bool spendResources) => Run(() => _model.Build(id, level + 1, spendResources), record =>
    {
        Pay(record, spendResources);
        // The reply must show the new level with its build still running. For a building at level
        // 2 that means level 3 and a flag other than 0.
        Confirm(About<CallLevelUp>(id), id, stored => stored.Level == level + 1 && stored.BIsBuilding != 0, () => TrackBuild(record, id),
            CreateFailed, $"upgrade building {Describe(id)} to level {level}");
    });

    /// <inheritdoc cref="Build"/>
    public int BuildInstantly(string id, int level, bool spendResources) =>
        Run(() => _model.BuildInstantly(id, level + 1, spendResources), record =>
        {
            Pay(record, spendResources);
            // An instant build has no running phase, so the reply must show the new level with the
            // flag down.
            Confirm(About<CallLevelUpInstantly>(id), id, stored => StandsAt(stored, level + 1), () => TrackBuild(record, id),
                "BUILDING_BUILD_INSTANTLY_FAILED", $"upgrade building {Describe(id)} to level {level} using premium");
            User?.ExperiencePoints += record.Xp;
        });

    public int CancelBuild(string id)
    {
        // An unknown id throws here instead of giving an error code.
        var building = RecordOf(id);
        // Read before Run, because the model works on this same record and the cancellation may
        // change it.
        var oldLevel = building.Level - 1;
        return building.BIsBuilding == 0 ? ErrorCodes.BuildingStateInvalid : Run(() => _model.CancelBuild(id), record =>
        {
            ApplyResourceRewards(record);
            Confirm(About<CallCancelLevelUp>(id), id, stored => oldLevel >= 0 && StandsAt(stored, oldLevel),
                () => TrackBuildingEvents(Addition, "Cancel", building.TemplateId, record),
                "BUILDING_CANCEL_FAILED", $"cancel construction of building {Describe(id)}");
        });
    }

    public int FinishBuild(string id, bool spendResources)
    {
        // Taken before the model runs, so that the check in the reply does not depend on what the
        // operation does to the record.
        var level = RecordOf(id).Level;
        return Run(() => _model.FinishBuild(id), record =>
        {
            Pay(record, spendResources);
            Confirm(About<CallFinishLevelUp>(id), id, stored => StandsAt(stored, level), null,
                "BUILDING_FINISH_FAILED", $"finish construction of building {Describe(id)}");
            User?.ExperiencePoints += record.Xp;
        });
    }

    public int FinishBuildInstantly(string id, bool spendResources)
    {
        var level = RecordOf(id).Level;
        // The model is told whether resources are spent, as it can refuse on that ground;
        // FinishBuild passes the choice to Pay alone.
        return Run(() => _model.FinishBuildInstantly(id, spendResources), record =>
        {
            Pay(record, spendResources);
            Confirm(About<CallFinishLevelUpInstantly>(id), id, stored => StandsAt(stored, level), () => TrackBuild(record, id),
                "BUILDING_FINISH_INSTANTLY_FAILED", $"finish building {Describe(id)} using premium");
            User?.ExperiencePoints += record.Xp;
        });
    }

    public int BoostProduction(string id) => Run(() => _model.BoostProduction(id), record =>
    {
        // A boost is paid for in every case, so there is no spendResources choice.
        ApplyResourceCosts(record);
        Confirm(About<CallBoost>(id), id, stored => stored.BIsBoosted != 0,
            () => TrackBuildingEvents(Substraction, "Boost", $"BOOST-{TemplateOf(id).Name}", record),
            "BUILDING_BOOST_FAILED", $"boost production of building {Describe(id)}");
    });

    /// <summary>Credits what the building has made and returns the amount. The server is told even when that is nothing.</summary>
    public virtual int CollectResources(string id)
    {
        // Has no refusal path: the model's clock and balances are set, production is brought up to
        // date, and only then is the store emptied. Collecting before producing would leave out
        // what has been made since the last production.
        Update();
        var template = TemplateOf(id);
        if (template.ProduceWhenFull)
            _model.ProduceResources(id);
        else
            _model.ProduceCombinedResources(id);

        var collected = _model.CollectResources(id);
        // Must be read straight after the model's operation, before another one can replace it.
        var record = _model.LastOperation!;
        foreach (var (resource, amount) in AmountsOf(record))
            _userController.AddResourceAmount(resource, amount);
        // There is no stored state to compare, so a successful reply is enough to track the event.
        Confirm(About<CallCollect>(id), id, null, () => TrackBuildingEvents(Addition, "Collect", template.Id, record),
            "BUILDING_COLLECT_FAILED", $"collect resources from building {Describe(id)}");
        return collected;
    }

    /// <inheritdoc cref="CollectResources"/>
    public int ProduceAndCollectResources(string id)
    {
        Update();
        // Sent ahead of the collect call that CollectResources makes, so the two requests go out
        // in the order of their effects.
        Confirm(About<CallProduce>(id), id, null, null, "BUILDING_PRODUCE_FAILED", $"produce resources from building {Describe(id)}");
        return CollectResources(id);
    }

    /// <summary>
    /// Says that no build is running and that the level is the given one.
    /// </summary>
    private static bool StandsAt(BuildingDynamicModel stored, int level) => stored.Level == level && stored.BIsBuilding == 0;

    private BuildingDynamicModel RecordOf(string id) =>
        _dynamicModel.GetBuilding(id) ?? throw new ArgumentException($"The player has no building {id}.");

    private BuildingStaticModel TemplateOf(string id) => _model.BuildingsTemplates[RecordOf(id).TemplateId];

    private string Describe(string id) => $"{id}({RecordOf(id).TemplateId})";

    /// <summary>
    /// For calls that need no more than the building's id.
    /// </summary>
    private T About<T>(string id) where T : CallBuildingsBase => _calls.Create<T>(call => call.Id = id);

    private void TrackBuild(BuildingOperationRecord record, string id) =>
        TrackBuildingEvents(Substraction, "Build", TemplateOf(id).Name, record);

    private void Pay(BuildingOperationRecord record, bool spendResources)
    {
        if (spendResources)
            ApplyResourceCosts(record);
    }

    /// <summary>
    /// Refreshes first, so that the model judges the operation by the present time and balances. On
    /// refusal the model's own error code is returned if its last record is a failed one, and
    /// BuildingStateInvalid otherwise. On success the callback runs before the return, so by then
    /// the balances have changed and the call is on its way.
    /// </summary>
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
        CallBuildingsBase call, string id, Func<BuildingDynamicModel, bool>? agrees, Action? track, string failureName, string attempt)
    {
        // The server gets the time at which the model ran the operation, not the time of sending.
        call.Time = _model.Time;
        call.Call(
            _ =>
            {
                // Looks the building up when the reply comes. A missing record counts as a
                // disagreement, unless no test was given.
                if (agrees is null || (_dynamicModel.GetBuilding(id) is { } stored && agrees(stored)))
                    track?.Invoke();
                else
                    SendSyncErrorEvent();
            },
            _ =>
            {
                // The error code belongs to the reply, so this message is put together here,
                // whereas the attempt text was fixed when the call was sent.
                _analytics.SendEvent(
                    new ErrorEvent(failureName, ErrorEvent.ESeverity.Error, $"Failed to {attempt} with error code {call.ErrorCode}"));
                SendSyncErrorEvent();
            });
    }
}
