/*
 * Registers the warehouses by their concrete types, some generic and some with a class of their
 * own. TaskInitWarehouses resolves each one it fills as IWarehouse of the model, so a new kind of
 * model needs a binding as well as a Fill call there.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Characters;
using Billable.Templates.Chests;
using Billable.Templates.Construction;
using Billable.Templates.Items;
using Billable.Templates.Players;

namespace Billable.Templates.Warehouses;

/// <summary>Binds the warehouses that <see cref="TaskInitWarehouses"/> fills, apart from those of sales.</summary>
public sealed class DIWarehousesInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<DataWarehouse<Building>>();
        builder.Single<DataWarehouse<Item>>();
        builder.Single<DataWarehouse<Inventory>>();
        builder.Single<CharacterWarehouse>();
        builder.Single<PlayerWarehouse>();
        builder.Single<ProgressWarehouse>();
        builder.Single<DataWarehouse<Arena>>();
        builder.Single<DataWarehouse<ChestModel>>();
    }
}
