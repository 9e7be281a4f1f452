using Billable.Firm.Data.Globals;

namespace Billable.Simulation.Checks.Tables;

/// <summary>A lawyer who answers an offer with another never asks for less than was offered.</summary>
public sealed class RaiseRule : TableRule
{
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
    }
}
