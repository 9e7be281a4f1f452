using System.Reflection;
using Autofac;
using Autofac.Core;
using Autofac.Core.Resolving.Pipeline;

namespace Billable.Engine.Injection;

/// <summary>A container of services. It can itself be injected, and then serves as the factory of short-lived objects.</summary>
public sealed class Injector : IDisposable
{
    private readonly InjectionQueue _queue;

    // Every person, and every action of their behaviour, asks for the same few services, and each resolve allocates.
    private readonly Dictionary<Type, object> _shared = [];
    private ILifetimeScope _scope = null!;

    private Injector(InjectionQueue queue) => _queue = queue;

    public static Injector Build(params IInstaller[] installers)
    {
        var injector = new Injector(new InjectionQueue());
        var builder = new ContainerBuilder();
        // Child containers inherit this handler.
        builder.ComponentRegistryBuilder.Registered += (_, added) =>
            added.ComponentRegistration.PipelineBuilding += (_, pipeline) =>
                pipeline.Use(PipelinePhase.Activation, MiddlewareInsertionMode.StartOfPhase, injector.QueueAfterActivation);
        injector.Configure(builder, root => root.Install(installers));
        injector._scope = builder.Build();
        return injector;
    }

    /// <summary>Loads these assemblies' types and finds their marked members ahead of need. Safe from any thread.</summary>
    public static void Prepare(params IEnumerable<Assembly> assemblies)
    {
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetExportedTypes()))
            InjectedMember.Of(type);
    }

    /// <summary>A container that adds to this one's bindings and may replace them for its own services.</summary>
    public Injector CreateChild(Action<ContainerBuilder> install)
    {
        var child = new Injector(_queue);
        child._scope = _scope.BeginLifetimeScope(tag: child, builder => child.Configure(builder, install));
        return child;
    }

    public T Resolve<T>(string? id = null)
        where T : notnull => (T)Resolve(typeof(T), id, optional: false)!;

    public T? ResolveOptional<T>(string? id = null)
        where T : class => (T?)Resolve(typeof(T), id, optional: true);

    /// <summary>Fills the marked members of an object made elsewhere. A second call does nothing.</summary>
    public T Inject<T>(T instance)
        where T : class
    {
        _queue.Add(instance, this);
        _queue.Drain(includingNested: true);
        return instance;
    }

    /// <summary>A new, injected object that need not be bound. The constructor's parameters are resolved.</summary>
    public T Create<T>()
        where T : class => (T)Create(typeof(T));

    /// <inheritdoc cref="Create{T}"/>
    public object Create(Type type) => Inject(Construct(type, needed => Resolve(needed, null, optional: false)!));

    /// <summary>Creates and starts every bound <see cref="IInitializable"/> that a parent has not started already.</summary>
    public void Initialize()
    {
        foreach (var service in Resolve<IEnumerable<IInitializable>>())
        {
            if (_queue.MarkInitialized(service))
                service.Initialize();
        }
    }

    public void Dispose()
    {
        _shared.Clear();
        _scope.Dispose();
    }

    /// <summary>Calls the only constructor of a type with what <paramref name="resolve"/> finds for its parameters.</summary>
    internal static object Construct(Type type, Func<Type, object> resolve)
    {
        var constructor = type.GetConstructors().Single();
        var arguments = Array.ConvertAll(constructor.GetParameters(), parameter => resolve(parameter.ParameterType));
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, binder: null, arguments, culture: null);
    }

    /// <summary>Finds or constructs a service, leaving its members to the queue.</summary>
    internal object? Lookup(Type type, string? id, bool optional)
    {
        if (id is null && _shared.TryGetValue(type, out var known))
            return known;
        using var resolving = _queue.BeginResolve();
        if (optional && !(id is null ? _scope.IsRegistered(type) : _scope.IsRegisteredWithKey(id, type)))
            return null;
        if (id is not null)
            return _scope.ResolveKeyed(id, type);

        var service = _scope.Resolve(type);
        if (IsShared(type))
            _shared[type] = service;
        return service;
    }

    private bool IsShared(Type type) =>
        _scope.ComponentRegistry.TryGetRegistration(new TypedService(type), out var binding)
        && binding.Sharing == InstanceSharing.Shared;

    private object? Resolve(Type type, string? id, bool optional)
    {
        var service = Lookup(type, id, optional);
        _queue.Drain(includingNested: false);
        return service;
    }

    private void Configure(ContainerBuilder builder, Action<ContainerBuilder> install)
    {
        builder.Instance(this);
        install(builder);
    }

    private void QueueAfterActivation(ResolveRequestContext request, Action<ResolveRequestContext> activate)
    {
        activate(request);
        if (request.Instance is { } instance)
            _queue.Add(instance, request.ActivationScope.Tag as Injector ?? this);
    }
}
