using Autofac;
using Autofac.Builder;

namespace Billable.Engine.Injection;

/// <summary>The few shapes of binding that installers use.</summary>
public static class Bindings
{
    /// <summary>One shared instance, found by its class and by each of its interfaces.</summary>
    public static void Single<T>(this ContainerBuilder builder)
        where T : class => builder.Single(typeof(T));

    /// <inheritdoc cref="Single{T}(ContainerBuilder)"/>
    public static void Single(this ContainerBuilder builder, Type type) =>
        builder.Shared(type).AsSelf().AsImplementedInterfaces();

    /// <summary>One shared instance, found by its class and by <typeparamref name="TPort"/> alone.</summary>
    public static void Single<TPort, T>(this ContainerBuilder builder)
        where T : class, TPort
        where TPort : notnull => builder.Shared(typeof(T)).As(typeof(T), typeof(TPort));

    /// <summary>One shared instance, found only by members that ask for this id.</summary>
    public static void Single<TPort, T>(this ContainerBuilder builder, string id)
        where T : class, TPort
        where TPort : notnull => builder.Shared(typeof(T)).Keyed(id, typeof(TPort));

    /// <summary>An existing object, found by <typeparamref name="T"/>. The container injects it but never disposes it.</summary>
    public static void Instance<T>(this ContainerBuilder builder, T instance, string? id = null)
        where T : class
    {
        var binding = builder.Register(_ => instance).ExternallyOwned().SingleInstance();
        if (id is null)
            binding.As<T>();
        else
            binding.Keyed<T>(id);
    }

    public static void Install(this ContainerBuilder builder, params ReadOnlySpan<IInstaller> installers)
    {
        foreach (var installer in installers)
            installer.Install(builder);
    }

    // Autofac would compile a factory for each class, and generic registrations have the runtime load a dozen types for each.
    // For hundreds of services, each made at most once, that took a third of the time in which the game is put together.
    private static IRegistrationBuilder<object, SimpleActivatorData, SingleRegistrationStyle> Shared(
        this ContainerBuilder builder,
        Type type
    )
    {
        var binding = RegistrationBuilder
            .ForDelegate(type, (context, _) => Injector.Construct(type, context.Resolve))
            .SingleInstance();
        builder.RegisterCallback(registry => RegistrationBuilder.RegisterSingleComponent(registry, binding));
        return binding;
    }
}
