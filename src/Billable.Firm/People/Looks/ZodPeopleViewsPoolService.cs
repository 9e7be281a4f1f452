/*
 * Keeps a separate pool of views for each person type and lends them out by type name. Initialize
 * builds the pools from the settings under one container node and must run before Spawn, which
 * finds no pool and returns null until then. Spawn picks the pool by type and stamps that type on
 * the view, while Despawn offers the view to every pool. Dispose undoes it all, after which
 * Initialize can build afresh.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.Paramedics;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Framework.Core.Pools;
using Billable.Modules.People;

namespace Billable.Firm.People.Looks;

/// <summary>One pool of views for each type of person.</summary>
public sealed class ZodPeopleViewsPoolService(Stage stage, Injector injector, ZodPeopleViewsPoolService.Settings settings)
    : IPeopleViewsPoolService
{
    private readonly OrderedDictionary<eZodPeopleType, InternalPool<ZodPeopleView>> _pools = [];

    private Node? _container;

    public void Initialize()
    {
        // The container doubles as the mark that the pools exist, so a repeated call changes
        // nothing until Dispose has set it back to null.
        if (_container is not null)
            return;

        _container = stage.Root.AddChild("People");
        _container.Injector = injector;
        // The settings are read only here, so a setup added to the list later has no effect until
        // the next Dispose and Initialize. A type with an amount of 0, such as PARTNER, still gets
        // its pool, without which Spawn would return null for it.
        foreach (var (type, view, initialAmount) in settings.PoolsSetup.DistinctBy(setup => setup.PeopleType))
            _pools[type] = new InternalPool<ZodPeopleView>(view, _container.AddChild($"{type}_Pool"), initialAmount, injector);
    }

    public void Dispose()
    {
        // The pools go first, since their nodes hang under the container that is destroyed below.
        foreach (var pool in _pools.Values)
            pool.Dispose();
        _pools.Clear();
        _container?.Destroy();
        _container = null;
    }

    public IPeopleView? Spawn(string peopleType)
    {
        var type = peopleType.ToPeopleType();
        var view = _pools.GetValueOrDefault(type)?.Spawn();
        // Set on each spawn, not once per view, because a view can come back to its pool bearing
        // another type than the one it was taken for.
        view?.PeopleType = type;
        return view;
    }

    // A view may have changed its type since it was taken. Pools ignore what is not theirs.
    public void Despawn(IPeopleView view)
    {
        // Looking the pool up by the view's present type would not do: one taken as CLIENT that
        // now says CLIENT_RABIES still belongs to the CLIENT pool.
        foreach (var pool in _pools.Values)
            pool.Despawn(view as ZodPeopleView);
    }

    /// <summary>The view, and with it the behaviour, that people of one type are given.</summary>
    public sealed record PoolSetup(eZodPeopleType PeopleType, Template View, int InitialAmount);

    /// <summary>The pools to make.</summary>
    public sealed class Settings
    {
        /// <summary>Of several for one type, the first counts.</summary>
        public List<PoolSetup> PoolsSetup { get; } =
        [
            new(eZodPeopleType.LAWYER, ZodPeopleView.Running<LawyerFsm>("lawyer"), 2),
            new(eZodPeopleType.CLIENT, ZodPeopleView.Running<ClientFsm>("client", puffs: false), 10),
            new(eZodPeopleType.PARALEGAL, ZodPeopleView.Running<ManufacturerFsm>("manufacturer"), 1),
            new(eZodPeopleType.ARCHIVE, ZodPeopleView.Running<ManufacturerFsm>("manufacturer"), 0),
            new(eZodPeopleType.RECEPTIONIST, ZodPeopleView.Running<ReceptionistFsm>("receptionist"), 1),
            new(eZodPeopleType.DETECTIVE, ZodPeopleView.Running<ManufacturerFsm>("manufacturer"), 0),
            new(eZodPeopleType.PARTNER, ZodPeopleView.Running<PartnerFsm>("partner"), 0),
            new(eZodPeopleType.SPECIAL_CLIENT, ZodPeopleView.Running<SpecialClientFsm>("special_client"), 0),
            new(eZodPeopleType.DELIVERY, ZodPeopleView.Running<DeliveryFsm>("delivery"), 1),
            new(eZodPeopleType.CLIENT_RABIES, ZodPeopleView.Running<ClientFsm>("client", puffs: false), 0),
            new(eZodPeopleType.MANAGER, ZodPeopleView.Running<ManagerFsm>("manager"), 0),
            new(
                eZodPeopleType.PARAMEDIC,
                ZodPeopleView.Running<ParamedicFSM>("paramedic", visual => new ParamedicView(visual)),
                0
            ),
            new(eZodPeopleType.GHOST_DELIVERY, ZodPeopleView.Running<DeliveryFsm>("delivery"), 0),
            new(eZodPeopleType.ICU_WORKER, ZodPeopleView.Running<PeopleFsm>("icu_worker"), 0),
            new(eZodPeopleType.CLIENT_FUNGI, ZodPeopleView.Running<ClientFsm>("client", puffs: false), 0),
            new(eZodPeopleType.ANESTHESIA, ZodPeopleView.Running<ManufacturerFsm>("manufacturer"), 0),
        ];
    }
}
