using System.Reflection;
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Engine.StateMachines;

/// <summary>An assembly whose actions graphs may name. Install one for each project that has actions.</summary>
public sealed record ActionSource(Assembly Assembly) : IInstaller
{
    internal IEnumerable<Type> Actions =>
        Assembly
            .GetTypes()
            .Where(type => type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(StateAction)));

    public static ActionSource Of<T>() => new(typeof(T).Assembly);

    public void Install(ContainerBuilder builder)
    {
        builder.Instance(this);
        // Bound again here, because a parent container's library would not see this source.
        builder.Single<BehaviourLibrary>();
    }
}
