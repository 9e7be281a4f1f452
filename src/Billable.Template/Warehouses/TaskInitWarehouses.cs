/*
 * Rebuilds the warehouses from the player's saved records and the static design data. Run calls
 * Fill once for each kind of model, with pairs of id and record and a function that makes the
 * model, or gives null to leave the record out. Fill empties the warehouse before it registers
 * anything, so running the task again leaves no models of the previous run. Sales are refreshed
 * last, when the other warehouses are full.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Characters;
using Billable.Templates.Chests;
using Billable.Templates.Construction;
using Billable.Templates.Items;
using Billable.Templates.Players;

namespace Billable.Templates.Warehouses;

/// <summary>Makes the live models afresh from the player's records. A record without a definition is reported and skipped.</summary>
public sealed class TaskInitWarehouses : InstantTask
{
    [Inject]
    private readonly IGameStaticModel _design = null!;

    [Inject]
    private readonly IGameDynamicModel _state = null!;

    [Inject]
    private readonly ICharacterFactory<Character, CharacterStaticModel, CharacterDynamicModel> _characters = null!;

    [Inject]
    private readonly ISalesSystem _sales = null!;

    [Inject]
    private readonly Injector _injector = null!;

    // Inventories come before the characters, who look theirs up.
    protected override void Run()
    {
        Fill(
            Entries(_state.Buildings),
            record => _design.GetBuilding(record.TemplateId) is { } kind ? new Building(kind, record) : null
        );
        Fill(
            Entries(_state.Items),
            record => _design.GetItem(record.TemplateId ?? "") is { } kind ? new Item(kind, record) : null
        );
        Fill(
            Entries(_state.Inventories),
            record =>
                _design.GetInventory(record.TemplateId ?? "") is { } kind ? _injector.Inject(new Inventory(kind, record)) : null
        );
        // Ids may be null here, and the filter has to stay ahead of the null-forgiving Select.
        Fill(
            _state.AllCharacters.Records.Where(record => record.Id is not null).Select(record => (record.Id!, record)),
            record => _design.GetCharacter(record.TemplateId ?? "") is { } kind ? _characters.Create(kind, record) : null
        );
        Fill(Entries(_state.Players), record => new Player(record));
        // Arenas come from the design and not from the player, so each id serves as its own
        // record.
        Fill(_design.Arenas.Select(id => (id, id)), id => new Arena(_design.GetArena(id)!));
        Fill(Entries(_state.IncrementalSales), MakeIncrementalSale);
        // Both kinds of chest go into one warehouse and share its ids.
        Fill(
            _state.PlayerChests.Records.Concat(_state.FreeChests.Records).Select(record => (record.Id, record)),
            record => _design.GetChest(record.TemplateId ?? "") is { } kind ? new ChestModel(record, kind) : null
        );
        _sales.RefreshWarehouses();
    }

    /// <summary>
    /// Pairs ids with records by position, so it relies on the table listing both in the same
    /// order.
    /// </summary>
    private static IEnumerable<(string, T)> Entries<T>(IRecordTable<T> table)
        where T : class => table.Zip(table.Records);

    /// <summary>
    /// The declared return type matters: Fill infers TModel from it, and so resolves the warehouse
    /// of IIncrementalSale and not of the class.
    /// </summary>
    private static IIncrementalSale MakeIncrementalSale(IncrementalSaleDynamicModel record)
    {
        var sale = new IncrementalSale();
        sale.AssociateWith(record);
        return sale;
    }

    private void Fill<TRecord, TModel>(IEnumerable<(string Id, TRecord Record)> records, Func<TRecord, TModel?> make)
        where TModel : class
    {
        var warehouse = _injector.Resolve<IWarehouse<TModel>>();
        warehouse.Clear();
        foreach (var (id, record) in records)
        {
            if (make(record) is { } model)
                warehouse.Register(id, model);
        }

        // Has to wait until the last model is registered, and runs even when there were no
        // records.
        warehouse.ResolvePending();
    }
}
