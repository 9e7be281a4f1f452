/*
 * Lists what the loaded building can sell at this moment and pairs each item with the menu call
 * that buys it. Offers joins four queries into one list, and IsSoldOut reads that list to tell
 * when the building is finished. Price is not weighed against the money here: SoakRun.TryBuy does
 * that, then runs Buy and records the price in the Ledger, so the price must equal what the
 * purchase takes or the next audit is off by the difference.
 */
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Modules.Zones;

namespace Billable.Simulation.Soaking;

/// <summary>Everything that money buys in the loaded building, asked of and bought through the menus' own adapters.</summary>
public sealed class Market(FirmDriver firm)
{
    public List<ZodZoneController> Rooms => firm.Get<IZonesSystem>().Find<ZodZoneController>(static room => !room.IsTemporary);

    /// <summary>Nothing is left for sale, and nothing is under way.</summary>
    public bool IsSoldOut =>
        !Rooms.Exists(room => room.Build.IsBuilding)
        && firm.Get<UIInvestigationAdapter>().GetFirstInvestigationInProgress() is null
        && Offers().Count == 0;

    /// <summary>Leaves out what would only bring up the popup about busy builders or investigators.</summary>
    public List<Offer> Offers()
    {
        // A room under construction is offered neither a further level nor improvements until the
        // work ends.
        var open = Rooms.FindAll(room => room.IsParentBuilt && !room.Build.IsBuilding);
        // The lazy queries run here. An empty result may only mean that builders or investigators
        // are busy, which is why IsSoldOut also looks for work under way.
        return [.. Staff(), .. Builds(open), .. Research(), .. Improvements(open)];
    }

    /// <summary>
    /// A room at level 2 is offered as level 3, at the cost of level 3. While no builder is idle,
    /// only rooms that need none remain.
    /// </summary>
    private IEnumerable<Offer> Builds(List<ZodZoneController> rooms)
    {
        var zones = firm.Get<UIZonesAdapter>();
        var hasBuilder = firm.Get<IBuildersService>().ThereIsAnyIdle;
        return from room in rooms
            where hasBuilder || !zones.ZoneNeedBuildersToBuild(room)
            where room.CanBuild && zones.CanShowLevelUp(room)
            let level = room.Model.Level + 1
            select new Offer(
                OfferKind.Build,
                $"{room.Model.Id} level {level}",
                room.GetBuildMoneyCost(level),
                room,
                () => zones.LevelUpZone(room)
            );
    }

    private IEnumerable<Offer> Improvements(List<ZodZoneController> rooms)
    {
        var adapter = firm.Get<UIImprovementsAdapter>();
        return from room in rooms
            where room is IZodImprovementZone && room.IsBuilt
            let tier = ((IZodImprovementZone)room).Improvements
            from improvement in tier.GetAllImprovements()
            where !improvement.IsAtMaxLevel
            let id = improvement.StaticModel.Id
            select new Offer(
                OfferKind.Improvement,
                id,
                tier.GetLevelUpPrice(id),
                room,
                () => adapter.ImprovementLevelUp(tier, id)
            );
    }

    private IEnumerable<Offer> Research()
    {
        var research = firm.Get<UIInvestigationAdapter>();
        var popup = firm.Ui.UpgradeInvestigationPopupController;
        // Without a free investigator the query runs over an empty list of types, so no research
        // is offered.
        return from type in research.AreFreeInvestigators() ? Enum.GetValues<eInvestigationType>() : []
            from item in research.GetAvailableInvestigationsOfType(type)
            where item.Model is { IsUnlocked: false, InProgress: false } && research.AreParentsUnlocked(item)
            select new Offer(
                OfferKind.Research,
                item.Model.Id,
                item.GetUnlockCost(),
                null,
                () => popup.OnUpgradeInvestigationButtonClicked(item)
            );
    }

    private IEnumerable<Offer> Staff()
    {
        var staff = firm.Get<UIEmployeesAdapter>();
        // One offer for each type, even when several places are vacant.
        return from type in staff.GetEmployeeTypes()
            where staff.HasVacancy(type)
            select new Offer(OfferKind.Staff, type, staff.GetEmployeeTypeHireCost(type), null, () => staff.HireEmployee(type));
    }
}
