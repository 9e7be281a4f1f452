using Billable.Firm.Data.Globals;

namespace Billable.Simulation.Checks.Tables;

/// <summary>
/// A lawyer who answers an offer with another never asks for less than was offered. Nor does the going rate grow a hundredfold,
/// since a lawyer of the first day can ask for all of that at once.
/// </summary>
public sealed class RaiseRule : TableRule
{
    private const float MostGrowth = 100;

    public override IEnumerable<string> Check(Design design)
    {
        var globals = design.Model.Globals;
        var highestOffer = globals[VendrelGlobalsConstants.COUNTEROFFER_MAX_RANGE].FloatValue;
        if (globals[VendrelGlobalsConstants.COUNTEROFFER_VALUE].FloatValue < highestOffer)
            yield return design.Finding(
                "globals",
                VendrelGlobalsConstants.COUNTEROFFER_VALUE,
                "can ask for less than was offered"
            );

        if (design.Model.GetReputationModel() is { BaseSalary: [var first, .., var last] } table && last > MostGrowth * first)
            yield return design.Finding("reputation", table.Id, $"lets a raise multiply a salary by {last / first:N0}");
    }
}
