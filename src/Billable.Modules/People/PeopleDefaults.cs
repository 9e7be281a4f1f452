using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;

namespace Billable.Modules.People;

/// <summary>Makes plain models; none for an unknown template.</summary>
public sealed class PeopleModelDefaultFactory(IPeopleStaticModelsService templates) : IPeopleModelFactory
{
    public PeopleModel? CreateModel(int id, string templateId) =>
        templates.FindPeopleStaticModel(templateId) is { } template ? new PeopleModel(id, template) : null;
}

/// <summary>Makes plain controllers.</summary>
public sealed class PeopleControllerDefaultFactory(Injector injector) : IPeopleControllerFactory
{
    public PeopleController CreateController(PeopleModel model) => injector.Inject(new PeopleController(model));
}

/// <summary>One pool of <see cref="PeopleDefaultView"/> copies for every type of person. It outlives scenes.</summary>
public sealed class PeopleViewsPoolDefaultService(Template template, Stage stage, Injector injector) : IPeopleViewsPoolService
{
    private const int InitialSize = 10;

    // Made on first use: its copies are injected, which cannot happen while the container is still building this service.
    private InternalPool<PeopleDefaultView> Pool =>
        field ??= new(template, stage.Root.AddChild("PeopleDefaultViews"), InitialSize, injector);

    public void Initialize() => _ = Pool;

    public void Dispose() => Pool.Dispose();

    public IPeopleView Spawn(string peopleType) => Pool.Spawn();

    public void Despawn(IPeopleView view) => Pool.Despawn(view as PeopleDefaultView);
}
