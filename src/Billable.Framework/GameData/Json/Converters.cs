/*
 * Teaches Json.NET the forms in which dates, doubles, vectors, observables and mixed lists travel.
 * JsonSystem registers the converters in its settings, and the serializer then picks one by the
 * type of the value at hand. Two work in one direction only: they switch off CanRead or CanWrite,
 * so the serializer uses its default there and does not reach the method that throws.
 * ReactivePropertyConverter serves a single T, so each observable type needs its own registered
 * instance.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;
using R3;

namespace Billable.Framework.GameData.Json;

/// <summary>Dates as whole seconds since 1970, with no time-zone conversion.</summary>
internal sealed class UnixDateTimeConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(DateTime) || objectType == typeof(DateTime?);

    /// <summary>
    /// Text, fractions and null throw, as only an Integer token that fits a long is accepted. 86400
    /// gives 2 January 1970, marked as UTC.
    /// </summary>
    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader is { TokenType: JsonToken.Integer, Value: long seconds }
            ? DateTime.UnixEpoch.AddSeconds(seconds)
            : throw new JsonSerializationException($"Unexpected token parsing date. Expected Integer, got {reader.TokenType}.");

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is not DateTime date)
            throw new JsonSerializationException("Expected date object value.");
        if (date < DateTime.UnixEpoch)
            throw new JsonSerializationException("Unix epoc starts January 1st, 1970");
        // The cast drops fractions, so 1.9 seconds after the epoch is written as 1. Subtraction
        // ignores the date's Kind: a local time is written by its clock reading.
        writer.WriteValue((long)(date - DateTime.UnixEpoch).TotalSeconds);
    }
}

/// <summary>Reads what is no number as 0. One such amount would spoil all that is reckoned with it, and stay for good.</summary>
internal sealed class FiniteDoubleConverter : JsonConverter<double>
{
    public override bool CanWrite => false;

    /// <summary>
    /// Null becomes 0 through Convert, and NaN or an infinity through the IsFinite test, but text
    /// such as "abc" still throws. The invariant culture keeps the machine's decimal sign from
    /// changing how "1.5" is read.
    /// </summary>
    public override double ReadJson(
        JsonReader reader,
        Type objectType,
        double existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    ) => Convert.ToDouble(reader.Value, CultureInfo.InvariantCulture) is var value && double.IsFinite(value) ? value : 0;

    public override void WriteJson(JsonWriter writer, double value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}

/// <summary>Writes vectors as "x", "y" and "z"; the default reading understands that form already.</summary>
internal sealed class VectorConverter : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanConvert(Type objectType) => objectType == typeof(Vector2) || objectType == typeof(Vector3);

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();

    /// <summary>
    /// Json.NET matches member names regardless of case when reading, so these lower-case names
    /// find X, Y and Z again.
    /// </summary>
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        serializer.Serialize(
            writer,
            value switch
            {
                Vector2 flat => new { x = flat.X, y = flat.Y },
                Vector3 point => new
                {
                    x = point.X,
                    y = point.Y,
                    z = point.Z,
                },
                _ => null,
            }
        );
}

/// <summary>
/// An observable as its plain value. Reading reuses the observable that is there, so its subscribers hear of it.
/// </summary>
internal sealed class ReactivePropertyConverter<T> : JsonConverter<ReactiveProperty<T>>
{
    public override ReactiveProperty<T> ReadJson(
        JsonReader reader,
        Type objectType,
        ReactiveProperty<T>? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        var observable = existingValue ?? new ReactiveProperty<T>();
        // Assigning publishes at once, in the middle of the read: a subscriber may run while later
        // members of the same record still hold their old values.
        observable.Value = serializer.Deserialize<T>(reader)!;
        return observable;
    }

    /// <summary>
    /// WriteValue takes only simple values, so T must be one, as int and string are.
    /// </summary>
    public override void WriteJson(JsonWriter writer, ReactiveProperty<T>? value, JsonSerializer serializer) =>
        writer.WriteValue(value!.Value);
}

/// <summary>A <see cref="DynamicArray"/> is replaced rather than appended to, and never holds an object.</summary>
internal sealed class DynamicArrayConverter : JsonConverter<DynamicArray>
{
    /// <summary>
    /// Reading the elements as JValue makes a nested object or array fail. [1, "a", null] gives a
    /// long, a string and null, so unboxing the number as int would throw. Null in place of the
    /// list gives null.
    /// </summary>
    public override DynamicArray? ReadJson(
        JsonReader reader,
        Type objectType,
        DynamicArray? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    ) => serializer.Deserialize<Newtonsoft.Json.Linq.JValue?[]>(reader) is { } values ? [.. values.Select(v => v?.Value)] : null;

    public override void WriteJson(JsonWriter writer, DynamicArray? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var element in value!)
            writer.WriteValue(element);
        writer.WriteEndArray();
    }
}
