/*
 * Finds a type's marked members by reflection, once per type, and writes services into them.
 * InjectionQueue gets the list from Of and calls Fill on each entry, which asks the Injector for
 * the service and passes it to the setter chosen at discovery.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Autofac.Core;

namespace Billable.Engine.Injection;

/// <summary>A field or property marked with <see cref="InjectAttribute"/>.</summary>
internal sealed class InjectedMember(string name, Type type, InjectAttribute mark, Action<object, object> set)
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, InjectedMember[]> ByOwner = new();

    public static InjectedMember[] Of(Type owner) => ByOwner.GetOrAdd(owner, static type => [.. Discover(type)]);

    public void Fill(object owner, Injector injector)
    {
        try
        {
            // An optional member with nothing bound yields null here and keeps the value it had.
            if (injector.Lookup(type, mark.Id, mark.Optional) is { } service)
                set(owner, service);
        }
        catch (DependencyResolutionException error)
        {
            throw new InvalidOperationException($"Cannot inject {type.Name} into {owner.GetType().Name}.{name}.", error);
        }
    }

    private static IEnumerable<InjectedMember> Discover(Type owner)
    {
        // Reflection on a derived type omits its bases' private fields, so each level reads only
        // its own and the base's list comes first.
        foreach (var inherited in owner.BaseType is { } parent ? Of(parent) : [])
            yield return inherited;

        foreach (var field in owner.GetFields(Declared))
        {
            if (field.GetCustomAttribute<InjectAttribute>() is { } mark)
                yield return new InjectedMember(field.Name, field.FieldType, mark, field.SetValue);
        }

        foreach (var property in owner.GetProperties(Declared))
        {
            if (property.GetCustomAttribute<InjectAttribute>() is not { } mark)
                continue;
            // A get-only auto-property has no setter to call, so its hidden field is written
            // directly.
            var backingField = owner.GetField($"<{property.Name}>k__BackingField", Declared);
            yield return new InjectedMember(
                property.Name,
                property.PropertyType,
                mark,
                backingField is null ? property.SetValue : backingField.SetValue
            );
        }
    }
}
