/*
 * Gives a room its employee post and, one class further down, improvements that travel in its save
 * record. Each Initialize calls its base first, so the post exists before the improvements do, and
 * neither may be used earlier. Saving and loading extend the base steps and touch improvements
 * only when the record is of the improvement kind.
 */
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.Tiers;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Staffing;

/// <summary>A room that is worked by one employee.</summary>
public class ZodEmployeeZoneController : ZodZoneController
{
    /// <summary>
    /// Null until Initialize has run, although its type does not say so.
    /// </summary>
    public ZodZoneEmployeeSubController Employee { get; private set; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        Employee = Injector.Inject(new ZodZoneEmployeeSubController(this));
    }
}

/// <summary>A staffed room with improvements: a booth, a station or a parking spot.</summary>
public abstract class VendrelEmployeeZoneController : ZodEmployeeZoneController, IZodImprovementZone
{
    public ZodZoneImprovementSubController Improvements { get; private set; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        Improvements = Injector.Inject(new ZodZoneImprovementSubController(ZodModel));
        Improvements.Initialize();
    }

    /// <summary>
    /// This choice of record is what lets SaveInternal store improvements; an override has to keep
    /// to this type or a derived one.
    /// </summary>
    protected override ZodZonePersistentModel GeneratePersistentModel() => new ImprovementZonePersistentModel();

    protected override ZoneSaveModel SaveInternal()
    {
        var record = base.SaveInternal();
        (record as ImprovementZonePersistentModel)?.Improvements = Improvements.GeneratePersistentData();
        return record;
    }

    protected override void LoadInternal(ZoneSaveModel saveModel)
    {
        base.LoadInternal(saveModel);
        if (saveModel is ImprovementZonePersistentModel record)
            Improvements.LoadPersistentData(record.Improvements);
    }
}
