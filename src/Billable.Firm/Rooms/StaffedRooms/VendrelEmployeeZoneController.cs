/*
 * Adds to a one-employee room a set of improvements that is saved with it, and an indicator that
 * shows when the post is vacant. Initialize has to run first, since it creates the Improvements
 * that saving and loading use. Each Tick decides whether the indicator should be visible, and
 * ShowVacancy borrows it from the pool or hands it back.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Saves;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.StaffedRooms;

/// <summary>A staffed room with improvements: a booth, a station or a parking spot.</summary>
public abstract class VendrelEmployeeZoneController : ZodEmployeeZoneController, IZodImprovementZone
{
    [Inject]
    private readonly EmployeeNeededViewPool _vacancies = null!;

    /// <summary>
    /// The indicator on loan from the pool, or null while none is shown.
    /// </summary>
    private EmployeeNeededView? _vacancy;

    public ZodZoneImprovementSubController Improvements { get; private set; } = null!;

    protected virtual bool NeedsEmployee => Employee.AssociatedEmployee is null;

    public override void Initialize()
    {
        base.Initialize();
        Improvements = Injector.Inject(new ZodZoneImprovementSubController(ZodModel));
        Improvements.Initialize();
    }

    public override void Dispose()
    {
        base.Dispose();
        // No later Tick can be relied on to hand the indicator back, so it is returned here.
        ShowVacancy(false);
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        // Building work hides the indicator even in a room that is already built.
        ShowVacancy(NeedsEmployee && IsBuilt && !IsTemporary && !Build.IsBuilding);
    }

    /// <summary>
    /// Overrides must return this type or one derived from it, or SaveInternal leaves the
    /// improvements out.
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
        // Improvements are in place before the base restores the rest of the record.
        if (saveModel is ImprovementZonePersistentModel record)
            Improvements.LoadPersistentData(record.Improvements);
        base.LoadInternal(saveModel);
    }

    private void ShowVacancy(bool isVacant)
    {
        // Called on each tick, so it acts only on a change: true twice in a row spawns one
        // indicator.
        if (isVacant && _vacancy is null)
        {
            _vacancy = _vacancies.Spawn();
            _vacancy.BindView(View?.EmployeeIndicatorPivot, View?.EmployeeIndicatorScale);
        }
        else if (!isVacant && _vacancy is not null)
        {
            _vacancies.Despawn(_vacancy);
            _vacancy = null;
        }
    }
}
