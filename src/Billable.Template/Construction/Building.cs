/*
 * Joins a building's design, shared by its kind, with the player's own record of it. Nothing is
 * cached: BuildingSystem hands in the very record that the buildings model works on, so a level or
 * flag changed there shows here at once. Costs, durations and yields come from the design's
 * columns, with the level as index.
 */
using Billable.Buildings.Construction;
using Billable.Buildings.Resources;
using Billable.Templates.Collections;

namespace Billable.Templates.Construction;

/// <summary>One of the player's buildings. A look-up by level gives the nearest level that the definition has.</summary>
public class Building(BuildingStaticModel template, BuildingDynamicModel data)
{
    public BuildingStaticModel Template => template;

    public BuildingDynamicModel Data => data;

    public string Id => data.Id;

    public string TemplateId => template.Id;

    public string Name => template.Name;

    /// <summary>From 0; -1 during its first construction.</summary>
    public int Level => data.Level;

    /// <summary>
    /// Levels start at 0 and each has a build duration, so five durations give a highest level of
    /// 4.
    /// </summary>
    public int MaxLevel => template.BuildDuration.Length - 1;

    public int Width => template.Width;

    public int Height => template.Height;

    public string Category => template.Category;

    public string WorkerRequired => template.WorkerRequired;

    public int BoostDuration => template.BoostDuration;

    public double BoostFactor => template.BoostFactor;

    public int LastProductionTime => data.LastProductionTime;

    public int StartBuildTime => data.StartBuildTime;

    public int BoostStartTime => data.BoostStartTime;

    public int StoredResources => data.StoredResources;

    /// <summary>
    /// The record keeps its flags as numbers, and anything but 0 means true.
    /// </summary>
    public bool IsBuilding => data.BIsBuilding != 0;

    public bool IsBoosted => data.BIsBoosted != 0;

    /// <summary>
    /// A building costs at most two resources, numbered 0 and 1. Other indexes give None here and 0
    /// in GetBuildCost, so the two can be read side by side.
    /// </summary>
    public string GetBuildResource(int level, int resourceIndex) =>
        resourceIndex switch
        {
            0 => template.BuildResource1.Nearest(level),
            1 => template.BuildResource2.Nearest(level),
            _ => ResourcesWarehouse.None,
        };

    public int GetBuildCost(int level, int resourceIndex) =>
        resourceIndex switch
        {
            0 => template.BuildCost1.Nearest(level),
            1 => template.BuildCost2.Nearest(level),
            _ => 0,
        };

    /// <summary>
    /// With three durations, level 7 reads the last one and level -1 the first.
    /// </summary>
    public int GetBuildDuration(int level) => template.BuildDuration.Nearest(level);

    public int GetExperienceReward(int level) => template.ExperienceReward.Nearest(level);

    /// <summary>
    /// Without the column there is no requirement and the result is 0, but an empty column throws,
    /// as in the other look-ups.
    /// </summary>
    public int GetMainBuildingRequirement(int level) => template.MainBuildingRequeriment?.Nearest(level) ?? 0;

    /// <summary>
    /// The index is the main building's level, not this building's own.
    /// </summary>
    public int GetMaxPerMainBuildingLevel(int mainBuildingLevel) => template.MaxPerMainBuildingLevel.Nearest(mainBuildingLevel);

    public string GetResourceProduced(int level) => template.ResourceProduced.Nearest(level);

    public int GetResourceProduction(int level) => template.ResourceProduction.Nearest(level);

    public int GetResourceStorage(int level) => template.ResourceStorage.Nearest(level);

    public int GetBoostCost(int level) => template.BoostCost.Nearest(level);
}
