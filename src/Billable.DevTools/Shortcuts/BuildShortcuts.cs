/*
 * Raises rooms in passes: each pass visits the rooms other than the vault, refills the vault, then
 * tries improvements and, failing those, a level. The Try methods return whether they changed
 * anything, and LevelUpMaxAllZones repeats passes until one reports no change. Levels go through
 * GainLevel, which CurrencyShortcuts also uses to raise the vault.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.DevTools.Shortcuts;

/// <summary>Builds and improves the rooms as far as their rules allow, refilling the vault at every step.</summary>
public sealed class BuildShortcuts(
    IZonesSystem zones,
    IZoneCanLevelUpService rules,
    IPrestigeService prestige,
    IReputationSystem reputation,
    ZodUISystem ui,
    Injector injector
) : IShortcuts
{
    /// <summary>
    /// Bounds the loop should rooms keep reporting changes; a room gains at most one level a pass,
    /// so at most 100 in one call.
    /// </summary>
    private const int MostPasses = 100;

    private readonly CurrencyShortcuts _money = injector.Create<CurrencyShortcuts>();

    public void LevelUpMaxAllZones()
    {
        for (var pass = 0; pass < MostPasses; pass++)
        {
            if (!LevelUpAllZones())
                return;
        }
    }

    /// <summary>One step for each room: its improvements, or else one level. True when anything changed.</summary>
    public bool LevelUpAllZones()
    {
        var changed = false;
        foreach (var room in zones.Find<ZodZoneController>(room => room.ZoneType != ZodZonesConstants.VAULT_TYPE))
        {
            FillVault();
            // The compound assignment still runs the right side once changed is true, so later
            // rooms get their turn. Within a room, an improvement gained skips the level: that
            // waits for the next pass.
            changed |= TryUpgradeImprovements(room) || TryUpgradeZone(room);
        }

        return changed;
    }

    public void LevelUpAllZonesFollowingRestrictions()
    {
        LevelUpAllZones();
        ui.Header.ShowReputation(reputation.GetReputationLevel());
    }

    public void FillVault() => _money.FillVault();

    public bool TryUpgradeImprovements(ZodZoneController zone)
    {
        if (!zone.IsBuilt || zone is not IZodImprovementZone { Improvements: var improvements })
            return false;

        var gained = false;
        var tier = improvements.CurrentTierStaticModel;
        foreach (var improvement in tier.Improvements.Select(improvements.GetImprovement).OfType<ImprovementModel>())
        {
            while (!improvement.IsAtMaxLevel)
            {
                // Refilled before each purchase, since the one before may have spent the money.
                FillVault();
                if (!improvements.LevelUpImprovement(improvement.StaticModel.Id))
                    break;
                gained = true;
                // Checked only after a successful step, so an improvement earns its star once, on
                // reaching the top; one already there never enters the loop.
                if (improvement.IsAtMaxLevel)
                    prestige.AddStar();
            }
        }

        return gained;
    }

    public bool TryUpgradeZone(ZodZoneController zone)
    {
        // A built room must pass both its own check and the requirement rules, an unbuilt one only
        // CanBuild.
        if (!(zone.IsBuilt ? zone.CanLevelUp && rules.ZoneMeetRequirementsToLevelUp(zone) : zone.CanBuild))
            return false;
        GainLevel(zone);
        zone.RefreshRoofAndBuildIndicator();
        return true;
    }

    /// <summary>At once, with no price and no builder.</summary>
    internal static void GainLevel(ZoneController zone)
    {
        if (!zone.Build.IsBuilding)
            zone.Build.LevelUp();
        // Asked again because LevelUp may just have started the building. A room already under
        // construction skips LevelUp and is only finished.
        if (zone.Build.IsBuilding)
            zone.Build.FinishBuildingProcess();
    }
}
