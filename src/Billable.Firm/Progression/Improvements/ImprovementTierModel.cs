namespace Billable.Firm.Progression.Improvements;

/// <summary>A room's current tier: its improvements, in the order listed, and the last prize given.</summary>
public sealed class ImprovementTierModel(ImprovementTierStaticModel staticModel, IReadOnlyList<ImprovementModel> improvements)
{
    public ImprovementTierStaticModel StaticModel => staticModel;

    public IReadOnlyList<ImprovementModel> Improvements => improvements;

    public int LastGivenPrize { get; set; } = -1;

    public ImprovementModel? GetImprovement(string id)
    {
        for (var i = 0; i < improvements.Count; i++)
        {
            if (improvements[i].StaticModel.Id == id)
                return improvements[i];
        }

        return null;
    }

    public bool IsPrizeAvailable(int index) => index == LastGivenPrize + 1;
}
