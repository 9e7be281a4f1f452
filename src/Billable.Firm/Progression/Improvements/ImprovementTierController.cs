/*
 * Runs one room's tier on top of ImprovementTierModel: it quotes prices, raises levels, tells
 * which prize is due, and converts the state to and from its saved record. A level bought through
 * LevelUpImprovement also goes to the applicator, which adds its bonus. Loading sets levels
 * directly and adds no bonus. The injected fields must be filled before prices or level-ups are
 * asked for.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Prices, levels and saves the improvements of one room's tier. Paying is the room's business.</summary>
public sealed class ImprovementTierController(ImprovementTierModel model, string localId)
{
    [Inject]
    private readonly ZodImprovementApplicatorService _applicator = null!;

    [Inject]
    private readonly ZodImprovementBonusProvider _bonuses = null!;

    public ImprovementTierModel Model => model;

    public ImprovementModel? GetImprovement(string id) => model.GetImprovement(id);

    /// <summary>Exactly 1 when the tier is complete.</summary>
    /// <param name="levelsToCome">Counted as if they had been bought.</param>
    public float GetProgress(int levelsToCome = 0)
    {
        // Levels are summed over the whole tier, not averaged per improvement: levels 2 of 5 and 3
        // of 15 give 5 / 20 = 0.25, or 0.3 with one level to come.
        var reached = levelsToCome;
        var possible = 0;
        for (var i = 0; i < model.Improvements.Count; i++)
        {
            reached += model.Improvements[i].Level;
            possible += model.Improvements[i].StaticModel.MaxLevel;
        }

        // A tier with no levels to buy counts as complete, which also avoids dividing by zero.
        return possible == 0 ? 1 : (float)reached / possible;
    }

    public bool CanLevelUp(string id) => GetImprovement(id)?.CanLevelUp() ?? false;

    public bool LevelUpImprovement(string id)
    {
        // An unknown id or a full improvement returns false before any bonus is added.
        if (GetImprovement(id) is not { } improvement || !improvement.LevelUp())
            return false;
        _applicator.ApplyImprovement(improvement, localId);
        return true;
    }

    /// <summary>
    /// An unknown id is priced at 0, so a price of 0 does not show that the improvement can be
    /// bought.
    /// </summary>
    public double GetLevelUpPrice(string id) =>
        (GetImprovement(id)?.GetLevelUpPrice() ?? 0) * _bonuses.GetImprovementCostMultiplier(localId).Widen();

    /// <summary>The prize that may be claimed now, or -1. Prizes are claimed one at a time, in order.</summary>
    /// <inheritdoc cref="GetProgress"/>
    public int GetPendingPrizeIndex(int levelsToCome = 0)
    {
        // With marks 0.25, 0.5 and 1, progress 0.6 and no prize given, the answer is 0. Once
        // LastGivenPrize is 0 it is 1, and after that -1, as 1 is above 0.6.
        var next = model.LastGivenPrize + 1;
        var marks = model.StaticModel.ProgressPrizes;
        return next >= 0 && next < marks.Length && marks[next] <= GetProgress(levelsToCome) ? next : -1;
    }

    public void LoadPersistentData(ImprovementTierPersistentModel record)
    {
        // Walks the tier's own improvements, so saved ids it does not list are ignored and unsaved
        // ones keep their level. A saved level of 12 with a maximum of 10 becomes 10.
        foreach (var improvement in model.Improvements)
        {
            if (record.Improvements.TryGetValue(improvement.StaticModel.Id, out var saved))
                improvement.Level = Math.Min(saved.Level, improvement.StaticModel.MaxLevel);
        }

        model.LastGivenPrize = record.LastGivenPrize;
    }

    public ImprovementTierPersistentModel GeneratePersistentData()
    {
        var record = new ImprovementTierPersistentModel
        {
            StaticId = model.StaticModel.Id,
            LastGivenPrize = model.LastGivenPrize,
        };
        foreach (var improvement in model.Improvements)
            record.Improvements[improvement.StaticModel.Id] = new()
            {
                StaticId = improvement.StaticModel.Id,
                Level = improvement.Level,
            };
        return record;
    }
}
