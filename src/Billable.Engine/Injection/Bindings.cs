using Autofac;

namespace Billable.Engine.Injection;

/// <summary>The few shapes of binding that installers use.</summary>
public static class Bindings
{
    /// <summary>One shared instance, found by its class and by each of its interfaces.</summary>
    public static void Single<T>(this ContainerBuilder builder)
        where T : class => builder.RegisterType<T>().AsSelf().AsImplementedInterfaces().SingleInstance();

    /// <summary>One shared instance, found by its class and by <typeparamref name="TPort"/> alone.</summary>
    public static void Single<TPort, T>(this ContainerBuilder builder)
        where T : class, TPort
        where TPort : notnull => builder.RegisterType<T>().AsSelf().As<TPort>().SingleInstance();

    /// <summary>One shared instance, found only by members that ask for this id.</summary>
    public static void Single<TPort, T>(this ContainerBuilder builder, string id)
        where T : class, TPort
        where TPort : notnull => builder.RegisterType<T>().Keyed<TPort>(id).SingleInstance();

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
}
