using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Firm.World.Buildings;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>The firm is ready for emergencies.</summary>
public sealed class FirstEmergency_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    [Inject]
    private readonly IZoneDependenciesService _dependencies = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    // Its start opens the emergencies' room, which is of no use while the design has none.
    public override bool ShouldStart() =>
        _design.Emergencies.Count > 0
        && IsOnMainMenu()
        && !IsNextVendrelUnlocked(FIRST_VENDREL_LEVEL)
        && !HasHappened(EmergenciesEventsListener.GeneratedCounter)
        && !IsZoneBuilt(ZodZonesConstants.EMERGENCIES_ID)
        && _dependencies.CanBuildEmergenciesZone();

    public override bool ShouldBeCompleted() => HasHappened(EmergenciesEventsListener.GeneratedCounter);
}

/// <summary>The first emergency is over and its rewards are waiting.</summary>
public sealed class FirstEmergencyCompleted_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    // The lesson waits for the widget to open the menu, which it does not while a vehicle is missing.
    public override bool ShouldStart() =>
        IsOnMainMenu()
        && _emergencies.CurrentEmergency is { State: eEmergencyState.FINISHED, CanBeDispatched: true }
        && !HasHappened(EmergenciesEventsListener.CollectedCounter);

    public override bool ShouldBeCompleted() => HasHappened(EmergenciesEventsListener.CollectedCounter);
}

/// <summary>Introduces the seasons, and opens their two rooms.</summary>
public sealed class Season01Start_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    // Nothing else opens the rooms, so a player who missed the first season is taught in a later one.
    // The lesson points at the season's banner, which shows only in the season's building.
    public override bool ShouldStart() =>
        _season.IsSeasonActive()
        && _season.IsSeasonOnCurrentCityRelated()
        && (_season.GetCurrentSeason()?.Id == "SEASON_01" || !HasHappened(TutorialCounters.IcuTutorialStarted))
        && IsOnMainMenu();

    public override bool ShouldBeCompleted() => IsZoneBuilt(_ids.GetIdByCurrentVendrel(ZodZonesConstants.ICU_ID));
}

/// <summary>Announces the second season, where its clients come.</summary>
public sealed class Season02Start_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    public override bool ShouldStart() =>
        _season.IsSeasonActive()
        && _season.IsSeasonOnCurrentCityRelated()
        && _season.GetCurrentSeason()?.Id == "SEASON_02"
        && IsOnMainMenu();

    public override bool ShouldBeCompleted() => HasHappened(TutorialCounters.SecondSeasonTutorialStarted);
}
