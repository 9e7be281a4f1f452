/*
 * Decides whether a room may be built or raised to its next level. AreAllDependenciesMet joins the
 * special rules for emergencies, the ICU and the meeting room with the tutorial, room and
 * investigation checks; the vault's capacity is a separate question, as is the build indicator.
 * Most fixed ids are mapped to the current building through _ids before they are compared or
 * looked up. Nothing is changed here: every answer is worked out afresh from the injected
 * services.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Tutorials;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Server;
using Billable.Framework.Services.ServerStatistics;
using Billable.Modules.Cities;
using Billable.Modules.Zones;
using static Billable.Firm.Rooms.ZodZonesConstants;

namespace Billable.Firm.Rooms.Construction;

/// <summary>What must be there before a room's next level can be built.</summary>
public interface IZoneDependenciesService
{
    /// <summary>Whether the vault can hold the price of the room's first level.</summary>
    /// <param name="zone">A room that is not built yet.</param>
    /// <param name="requiredVaultLevel">The first level that would hold it; 0 when it fits already.</param>
    bool IsVaultCapacityEnough(ZodZoneController zone, out int requiredVaultLevel);

    bool AreAllDependenciesMet(ZodZoneController zone);

    bool AreZoneDependenciesMet(ZodZoneController zone);

    bool AreTutorialDependenciesMet(ZodZoneController zone);

    bool AreInvestigationDependenciesMet(ZodZoneController zone);

    bool CanBuildMeetingRoomZone();

    bool CanBuildICUZone();

    bool CanBuildEmergenciesZone();

    /// <summary>False while a skill is being aimed.</summary>
    bool CanShowBuildIndicator();
}

/// <inheritdoc/>
public sealed class ZodZoneDependenciesService : IZoneDependenciesService
{
    /// <summary>The counter that keeps the session in which a building's first divorce office was finished.</summary>
    public const string DivorceOfficeSession = "XRAY_BUILT_SESSION";

    public const string SessionsStatistic = "NUM_SESSIONS";

    private const string FirstDivorceOfficeId = "OFFICEROOM_DIVORCE_01";
    private const string RadiologyId = "RADIOLOGY_01";

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly ISessionService _session = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly IStatisticsSystem _counters = null!;

    [Inject]
    private readonly IStatisticsProvider _statistics = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly GameSettings _settings = null!;

    [Inject(Optional = true)]
    private readonly ISkillAiming? _aiming = null;

    public bool IsVaultCapacityEnough(ZodZoneController zone, out int requiredVaultLevel)
    {
        requiredVaultLevel = 0;
        var price = zone.GetBuildMoneyCost(1);
        var capacity = _currencies.MoneyController.CapacityService;
        // The vault itself is exempt, and where no vault is found there is no level to ask for, so
        // both count as enough.
        if (zone.ZoneType == VAULT_TYPE || price <= capacity.CurrencyCapacity || Find(VAULT_ID) is not { Model: var vault })
            return true;

        // The search starts one level above the present one. With the vault at level 2, a price of
        // 1000 and capacities of 800 at level 3 and 1200 at level 4, it gives 4. If no level up to
        // MaxLevel will do, it ends at MaxLevel + 1.
        requiredVaultLevel = vault.Level + 1;
        while (requiredVaultLevel <= vault.Template.MaxLevel && capacity.GetVaultCapacity(requiredVaultLevel) <= price)
            requiredVaultLevel++;
        return false;
    }

    public bool AreAllDependenciesMet(ZodZoneController zone) =>
        (!Is(zone, EMERGENCIES_ID) || CanBuildEmergenciesZone())
        && (!Is(zone, ICU_ID) || CanBuildICUZone())
        && (!Is(zone, MEETINGROOM_ID) || CanBuildMeetingRoomZone())
        && AreTutorialDependenciesMet(zone)
        && AreZoneDependenciesMet(zone)
        && AreInvestigationDependenciesMet(zone);

    /// <summary>
    /// Requirements are read for the level to come: a room at level 1 is tested against those of
    /// level 2. Without a required id the answer is yes; a required room that is not found compares
    /// as null, which gives no.
    /// </summary>
    public bool AreZoneDependenciesMet(ZodZoneController zone) =>
        zone.ZodModel.GetZoneRequired(zone.Model.Level + 1) is not { Length: > 0 } id
        || _zones.Find(id)?.Model.Level >= zone.ZodModel.GetZoneLevelRequired(zone.Model.Level + 1);

    /// <summary>
    /// Like the room check, it asks about the next level and passes when no investigation is named.
    /// </summary>
    public bool AreInvestigationDependenciesMet(ZodZoneController zone) =>
        zone.ZodModel.GetInvestigationRequired(zone.Model.Level + 1) is not { Length: > 0 } id
        || _investigations.IsInvestigationUnlocked(id);

    public bool AreTutorialDependenciesMet(ZodZoneController zone)
    {
        // A firm that was played without lessons may have the room already.
        if (zone.IsBuilt)
            return true;
        // Emergencies and the heliport wait for the emergency tutorial to start, the ICU and the
        // meeting room for the ICU one. Other rooms wait for neither.
        if (Is(zone, EMERGENCIES_ID) || Is(zone, HELIPORT_ID))
            return WasIntroduced(TutorialCounters.EmergencyTutorialStarted);
        return !(Is(zone, ICU_ID) || Is(zone, MEETINGROOM_ID)) || WasIntroduced(TutorialCounters.IcuTutorialStarted);
    }

    /// <summary>
    /// A room that is already built keeps passing after the season ends, so its later levels do not
    /// depend on an active season. The ICU follows the same rule.
    /// </summary>
    public bool CanBuildMeetingRoomZone() => Find(MEETINGROOM_ID) is { IsBuilt: true } || _seasons.IsSeasonActive;

    public bool CanBuildICUZone() => Find(ICU_ID) is { IsBuilt: true } || _seasons.IsSeasonActive;

    public bool CanBuildEmergenciesZone()
    {
        if (Find(EMERGENCIES_ID) is { IsBuilt: true })
            return true;
        // From city level 2 the radiology room only has to be found, not built. With no city
        // loaded the comparison is false, and the rules below decide.
        if (_cities.CurrentLoadedCity?.Model.Level >= 2)
            return Find(RadiologyId) is not null;
        // The session must be later than the recorded one: if the office was finished in session
        // 3, session 3 fails and session 4 passes.
        var isLaterSession =
            _statistics.GetProgressValue(SessionsStatistic) > _counters.GetInt(_ids.GetIdByCurrentVendrel(DivorceOfficeSession));
        // Either way is enough: the office built and a later session begun, or enough days gone
        // by. Without a configuration the day comparison is false, so only the office counts.
        return (_zones.Find(FirstDivorceOfficeId) is { IsBuilt: true } && isLaterSession)
            || _session.GetDaysSinceFirstSession() >= _design.GetConfiguration()?.EmergencyUnlockDay;
    }

    /// <summary>
    /// The aiming service is optional; when it is not bound, the indicator may show.
    /// </summary>
    public bool CanShowBuildIndicator() => _aiming is not { IsAiming: true };

    // Only tutorials set these counters.
    private bool WasIntroduced(string counter) => _settings.TUTORIAL_DISABLED || _counters.GetInt(counter) > 0;

    /// <summary>
    /// Takes the unmapped id, so callers must not map it first. Null means that no such room was
    /// found.
    /// </summary>
    private ZoneController? Find(string id) => _zones.Find(_ids.GetIdByCurrentVendrel(id));

    private bool Is(ZoneController zone, string id) => zone.Model.Id == _ids.GetIdByCurrentVendrel(id);
}
