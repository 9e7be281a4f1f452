/*
 * Runs one desk of a storage room: it says whether its worker may start a document, how long the
 * job takes, and where the finished document is to land. The document goes to the parent room,
 * which sends it off in a box. When the room's stock is refreshed, the room calls back here, and
 * the station passes the news to its worker as events and to its view as a fuller or emptier rack.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.Views;

namespace Billable.Firm.Rooms.StorageRooms;

/// <summary>What a station saves.</summary>
public sealed class GeneratorPersistentModel : ImprovementZonePersistentModel;

/// <summary>A desk in a storage room, whose worker makes that room's documents until it is full.</summary>
public sealed class GeneratorZoneController : VendrelEmployeeZoneController, IZodJobDurationZone
{
    public const string STORAGE_UPDATED_EVENT = "STORAGE_UPDATED";
    public const string STORAGE_FULL = "STORAGE_FULL";

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly VendrelZoneSettings _settings = null!;

    [Inject]
    private readonly Dice _dice = null!;

    public StorageRoomController? ParentStorage => Hierarchy.ParentZone as StorageRoomController;

    public string DocumentId => ZodModel.ZodStaticModel.DocumentId;

    /// <summary>
    /// Without a storage room as parent the pattern fails and the answer is false. The worker must
    /// also be free of a current job.
    /// </summary>
    public bool CanGenerateElements =>
        IsBuilt && ParentStorage is { IsFull: false } && Employee.AssociatedEmployee is { ZoneTimedJob.CurrentJob: null };

    private WarehouseStationZoneView? StationView => View as WarehouseStationZoneView;

    public float GetJobDuration() => GetGenerationDuration(includeInstantChance: true);

    /// <summary>
    /// With the flag set, each call rolls the dice anew, so two calls may differ and a hit gives 0.
    /// Without it no dice are rolled, which gives the figures a steady value: 10 seconds at a
    /// multiplier of 0.5 make 5.
    /// </summary>
    public float GetGenerationDuration(bool includeInstantChance) =>
        includeInstantChance && _dice.Chance(_bonuses.GetInstantaneousProductionBonus(Model.Id))
            ? 0
            : Model.GetJobDuration(Model.Level) * _bonuses.GetProductionWorkSpeedMultiplier(Model.Id, DocumentId);

    public void GenerateElement() =>
        ParentStorage?.TrySpawnSuppliesBox(DocumentId, StationView?.SuppliesBoxDropTransform.Position ?? Vector3.Zero);

    public void UpdateShelvesVisuals(float ratio) =>
        StationView?.LoadShelves(_settings.GetWarehouseShelvesLookSufix(DocumentId, ratio));

    public void OnStoredElementsUpdated()
    {
        // A full room sends both events, the update first. A vacant desk sends neither.
        Employee.AssociatedEmployee?.SendEvent(STORAGE_UPDATED_EVENT);
        if (ParentStorage is { IsFull: true })
            Employee.AssociatedEmployee?.SendEvent(STORAGE_FULL);
    }

    // A station adds to its room's capacity.
    protected override void RefreshZoneLogicInternal()
    {
        // The station refreshes itself first, so that the room works from its new state.
        base.RefreshZoneLogicInternal();
        ParentStorage?.RefreshZoneLogic();
    }

    protected override ZodZonePersistentModel GeneratePersistentModel() => new GeneratorPersistentModel();
}
