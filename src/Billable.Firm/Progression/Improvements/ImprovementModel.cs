/*
 * Keeps the level of one improvement and derives its progress, stat gain and price from the static
 * data. LevelUp only raises the level, up to the maximum; charging for it and adding the bonus are
 * left to others.
 */
using Billable.Engine.Localisation;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.Progression.Improvements;

/// <summary>One improvement of one room, at its present level.</summary>
public sealed class ImprovementModel(ImprovementStaticModel staticModel, Localizer texts)
{
    private const string Sheet = "IMPROVEMENTS";

    public ImprovementStaticModel StaticModel => staticModel;

    public int Level { get; internal set; }

    public bool IsAtMaxLevel => Level >= staticModel.MaxLevel;

    public float Progress => (float)Level / staticModel.MaxLevel;

    public eImprovementType Type => staticModel.Type;

    public string StatToImprove => staticModel.StatToImprove;

    public float StatImproveFactor => staticModel.ImproveFactor;

    public string Name => texts.Get($"{staticModel.LocalizationKey}_NAME", Sheet);

    public string Description => texts.Get($"{staticModel.LocalizationKey}_DESC", Sheet);

    /// <summary>
    /// In percent: a factor of 0.05 at level 3 gives 15, and the next level 20.
    /// </summary>
    public float GetCurrentStatImproveFactorPercentage() => StatImproveFactor * Level * 100;

    public float GetNextLevelStatImproveFactorPercentage() => StatImproveFactor * (Level + 1) * 100;

    public bool CanLevelUp() => !IsAtMaxLevel;

    public bool LevelUp()
    {
        if (IsAtMaxLevel)
            return false;
        Level++;
        return true;
    }

    /// <summary>
    /// The price compounds with the present level: an initial price of 100 and a factor of 0.1 give
    /// 100 at level 0 and 121 at level 2.
    /// </summary>
    public double GetLevelUpPrice() => MathF.Pow(1 + staticModel.PriceFactor, Level).Widen() * staticModel.InitialPrice;
}
