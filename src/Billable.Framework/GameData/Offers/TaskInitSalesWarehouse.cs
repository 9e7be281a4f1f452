using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.GameData.Offers;

/// <summary>Takes in the sales that the login brought, for a game that has no other warehouse to fill.</summary>
public sealed class TaskInitSalesWarehouse : InstantTask
{
    [Inject]
    private readonly ISalesSystem _sales = null!;

    protected override void Run() => _sales.RefreshWarehouses();
}
