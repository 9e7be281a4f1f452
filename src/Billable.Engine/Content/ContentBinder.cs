/*
 * Builds objects from content nodes by reflection, led by the type that is asked for. Read picks a
 * reader for the type, and the readers for lists, maps and objects call Read again for each value
 * inside them. ReadObject matches keys to properties through a Shape, which is worked out from the
 * type and kept in Shapes for later reads. Mistakes in the text become content errors that carry
 * the line of the node.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Billable.Engine.Content;

/// <summary>Turns parsed YAML into typed definitions, keeping the line of every value for its errors.</summary>
internal static class ContentBinder
{
    private static readonly ConcurrentDictionary<Type, Shape> Shapes = new();

    public static object? Read(ContentNode node, Type type)
    {
        // Comes before the null check, so a property of this type gets the node even when its text
        // is null.
        if (type == typeof(ContentNode))
            return node;
        // Only a plain null counts, and only where the type can hold it. A quoted "null" stays
        // text, and a plain one for an int goes on to ReadPrimitive and fails there.
        if (
            node is { IsText: true, IsQuoted: false, Text: "null" or "~" }
            && (!type.IsValueType || Nullable.GetUnderlyingType(type) is not null)
        )
            return null;

        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(Reference))
            return node.Reference;
        if (type == typeof(Rgba))
            return Rgba.TryParse(node.Text, out var colour) ? colour : throw node.Reference.Unknown("colour");
        if (type == typeof(Vector2))
            return new Vector2(ReadNumbers(node, 2));
        if (type == typeof(Vector3))
            return new Vector3(ReadNumbers(node, 3));
        if (type.IsEnum)
            return ReadEnum(node, type);
        if (type.IsPrimitive || type == typeof(string))
            return ReadPrimitive(node, type);
        if (type.IsArray)
            return ReadArray(node, type.GetElementType()!);
        // One type argument means a list and more mean a map. The list is a List of the item type
        // whatever the declared type, so that type must accept one.
        if (type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)))
            return type.GenericTypeArguments is [var item] ? ReadList(node, item) : ReadMap(node, type);
        return ReadObject(node, type);
    }

    /// <summary>
    /// Goes back through Read for an array of floats, so each bad number is reported at its own
    /// line and a wrong count at the line of the list.
    /// </summary>
    private static float[] ReadNumbers(ContentNode node, int count) =>
        node.As<float[]>() is var numbers && numbers.Length == count
            ? numbers
            : throw node.Origin.Error($"expected {count} numbers");

    // The framework's own parsing takes numbers and lists of names too.
    private static object ReadEnum(ContentNode node, Type type)
    {
        var names = Enum.GetNames(type);
        return names.Contains(node.Text, StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse(type, node.Text, ignoreCase: true)
            : throw node.Origin.Error($"'{node.Text}' is not one of {string.Join(", ", names)}");
    }

    private static object ReadPrimitive(ContentNode node, Type type)
    {
        try
        {
            // The invariant culture makes 0.5 read the same on every machine. A number out of
            // range, such as 300 for a byte, overflows and is reported like malformed text.
            return Convert.ChangeType(node.Text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw node.Origin.Error($"'{node.Text}' is not a valid {type.Name}");
        }
    }

    private static Array ReadArray(ContentNode node, Type itemType)
    {
        var items = ReadList(node, itemType);
        var array = Array.CreateInstance(itemType, items.Count);
        items.CopyTo(array, 0);
        return array;
    }

    private static IList ReadList(ContentNode node, Type itemType)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (var item in node.Items)
            list.Add(Read(item, itemType));
        return list;
    }

    private static IDictionary ReadMap(ContentNode node, Type type)
    {
        var arguments = type.GenericTypeArguments;
        // An interface cannot be created, so it gets a dictionary that keeps the order of the
        // file.
        var concrete = type.IsInterface ? typeof(OrderedDictionary<,>).MakeGenericType(arguments) : type;
        var map = (IDictionary)Activator.CreateInstance(concrete)!;
        foreach (var (key, value) in node.Pairs)
            map.Add(Read(key, arguments[0])!, Read(value, arguments[1]));
        return map;
    }

    private static object ReadObject(ContentNode node, Type type)
    {
        var shape = Shapes.GetOrAdd(type, static t => new Shape(t));
        // Needs a parameterless constructor. Creation by reflection does not enforce required
        // members, hence the check after the loop.
        var instance = Activator.CreateInstance(type)!;
        shape.Origin?.SetValue(instance, node.Origin);
        foreach (var (key, value) in node.Entries)
        {
            // A key without a matching property fails here, at the line of the key.
            var property = key.Resolve(shape.Fields, "field");
            property.SetValue(instance, Read(value, property.PropertyType));
        }

        // The indexer throws when the key is absent; its value is not needed. As this runs after
        // the fields, a misspelt required field is reported as unknown rather than as missing.
        foreach (var name in shape.Required)
            _ = node[name];
        return instance;
    }

    private sealed class Shape
    {
        public Shape(Type type)
        {
            // Properties without a setter are left out, so naming one in a file is an error.
            var writable = type.GetProperties().Where(property => property.CanWrite).ToList();
            // Found by its type, not its name, and kept out of Fields below, so a file cannot set
            // it. ReadObject fills it in.
            Origin = writable.Find(property => property.PropertyType == typeof(ContentOrigin));
            // Keys are the names as files write them: BendTime becomes bendTime.
            Fields = writable
                .Where(property => property != Origin)
                .ToDictionary(property => JsonNamingPolicy.CamelCase.ConvertName(property.Name));
            // The compiler puts this attribute on members declared with the required keyword.
            Required = [.. Fields.Where(f => f.Value.IsDefined(typeof(RequiredMemberAttribute))).Select(f => f.Key)];
        }

        public PropertyInfo? Origin { get; }

        public Dictionary<string, PropertyInfo> Fields { get; }

        public string[] Required { get; }
    }
}
