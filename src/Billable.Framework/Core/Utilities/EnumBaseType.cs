using System.Reflection;
using Billable.Engine.Diagnostics;

namespace Billable.Framework.Core.Utilities;

/// <summary>
/// An enumeration that a game can extend by deriving from it. Values are public static fields named like the value, and
/// each class has a constructor that takes the name.
/// </summary>
public abstract class EnumBaseType(string name) : IEquatable<EnumBaseType>, IComparable<EnumBaseType>
{
    private const BindingFlags ValueFields =
        BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy | BindingFlags.IgnoreCase;

    private static int _lastValue = -1;

    /// <summary>Unique among the values of all such enumerations, and different from run to run.</summary>
    public int Value { get; } = Interlocked.Increment(ref _lastValue);

    public string Name { get; } = name.ToUpperInvariant();

    public static bool operator ==(EnumBaseType? left, EnumBaseType? right) => Equals(left, right);

    public static bool operator !=(EnumBaseType? left, EnumBaseType? right) => !Equals(left, right);

    public static bool operator <(EnumBaseType left, EnumBaseType right) => left.CompareTo(right) < 0;

    public static bool operator <=(EnumBaseType left, EnumBaseType right) => left.CompareTo(right) <= 0;

    public static bool operator >(EnumBaseType left, EnumBaseType right) => left.CompareTo(right) > 0;

    public static bool operator >=(EnumBaseType left, EnumBaseType right) => left.CompareTo(right) >= 0;

    public static T Parse<T>(string name)
        where T : EnumBaseType => Parse<T, T>(name);

    public static T[] Parse<T>(string[] names)
        where T : EnumBaseType => Parse<T, T>(names);

    /// <summary>The value of that name in any letter case. An unknown name is logged and gives the default value.</summary>
    public static TResult Parse<TResult, TValues>(string name)
        where TResult : EnumBaseType
        where TValues : EnumBaseType
    {
        name = name.Trim();
        if (typeof(TValues).GetField(name, ValueFields)?.GetValue(null) is TResult value)
            return value;
        Log.Error($"{name} is not defined for type {typeof(TValues).FullName}");
        const BindingFlags anyConstructor = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var probe = (TValues)Activator.CreateInstance(typeof(TValues), anyConstructor, null, ["new"], null)!;
        return (TResult)probe.GetDefaultValue();
    }

    public static TResult[] Parse<TResult, TValues>(string[] names)
        where TResult : EnumBaseType
        where TValues : EnumBaseType => Array.ConvertAll(names, Parse<TResult, TValues>);

    public abstract EnumBaseType GetDefaultValue();

    /// <summary>Later values sort first.</summary>
    public int CompareTo(EnumBaseType? other) => other is null ? -1 : other.Value - Value;

    public bool Equals(EnumBaseType? other) => other?.Value == Value;

    public override bool Equals(object? obj) => Equals(obj as EnumBaseType);

    public override int GetHashCode() => Value;

    public override string ToString() => Name;
}
