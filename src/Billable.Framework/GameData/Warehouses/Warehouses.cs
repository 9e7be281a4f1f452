/*
 * Gives each sale the store pack that the static model holds under its in-app id; the other two
 * warehouses use the base behaviour unchanged.
 */
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;

namespace Billable.Framework.GameData.Warehouses;

/// <summary>Links each sale to its store pack.</summary>
public sealed class SalesWarehouse(IGameStaticModel staticModel) : DataWarehouse<ISale>
{
    public override bool ResolveReferences(ISale model)
    {
        // A sale without an in-app id has nothing to link, so it counts as resolved.
        if (string.IsNullOrEmpty(model.InAppId))
            return true;
        if (staticModel.GetInApp(model.InAppId) is not { } pack)
            return false;
        model.InApp = pack;
        return true;
    }
}

public sealed class IncrementalSalesWarehouse : DataWarehouse<IIncrementalSale>;

public sealed class ProgressWarehouse : DataWarehouse<Progress>;
