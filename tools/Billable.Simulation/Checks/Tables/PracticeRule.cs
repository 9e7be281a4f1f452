namespace Billable.Simulation.Checks.Tables;

/// <summary>
/// Research that opens a practice brings clients of its own, so that it leaves enough for the offices that are there already.
/// </summary>
public sealed class PracticeRule : TableRule
{
    // Offices turn some clients away, so they can spare a few.
    private const double LeastShare = 0.7;

    public override IEnumerable<string> Check(Design design)
    {
        foreach (var practices in design.Model.Marketing.Values.GroupBy(practice => practice.Vendrel))
        {
            var others = 0;
            foreach (var practice in practices)
            {
                var gain = design.Model.GetInvestigation(practice.WeightUnlockInvestigation)?.StatisticValue ?? 0;
                if (others > 0 && (1 + gain) * others / (others + practice.BaseWeight) < LeastShare)
                    yield return design.Finding("marketing", practice.Id, "takes too many clients from the other practices");
                others += practice.BaseWeight;
            }
        }
    }
}
