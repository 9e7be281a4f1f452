/*
 * Picks the group for the next emergency in three steps, each tried only when the one before gives
 * null: the season's group, the first group in table order that applies, and the last group of the
 * table whatever its city or stars. The result is null only when no season group is drawn and the
 * table is empty.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.World.Buildings;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Chooses the group from which the next emergency is drawn.</summary>
public interface IEmergenciesGroupSelector
{
    EmergenciesGroupStaticModel? SelectGroup();
}

/// <summary>By chance the season's group; else the building's first that has a one-off left or suits its stars.</summary>
public sealed class EmergenciesGroupSelector : IEmergenciesGroupSelector
{
    [Inject]
    private readonly IEmergenciesStaticProvider _statics = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    [Inject]
    private readonly Dice _dice = null!;

    public EmergenciesGroupStaticModel? SelectGroup() =>
        DrawSeasonGroup()
        ?? _statics.GetEmergenciesGroups().FirstOrDefault(Applies)
        ?? _statics.GetEmergenciesGroups().LastOrDefault();

    private EmergenciesGroupStaticModel? DrawSeasonGroup()
    {
        // The tests run in order, so the dice are rolled only while a season is active.
        if (
            _seasons is not { IsSeasonActive: true, CurrentSeason: { } season }
            || !_dice.Chance(_globals.GetFloat("SEASONAL_EMERGENCY_CHANCE"))
            || !_cities.IsCurrentCity(season.VendrelRelatedLevel)
        )
        {
            return null;
        }

        var id = season.Model.StaticModel.EmergenciesGroup;
        var group = _statics.GetGroup(id);
        // The null that follows sends SelectGroup on to the building's own groups.
        if (group is null)
            Log.Error($"Could not find group {id} associated to season {season.Id}, defaulting to base behaviour");
        return group;
    }

    /// <summary>
    /// A one-off still to be won keeps its group in play outside its range of stars: with MaxStars
    /// at 5 and 7 stars, Suits is false but the group still applies.
    /// </summary>
    private bool Applies(EmergenciesGroupStaticModel group) =>
        group.Vendrel == _cities.CurrentCityId
        && (group.Emergencies.Exists(IsOneOffToWin) || group.Suits(_prestige.CurrentPrestige));

    private bool IsOneOffToWin(string id) =>
        _emergencies.Find(id)?.Model is { IsOpenOneOff: true } model && !model.HasLockedRewards();
}
