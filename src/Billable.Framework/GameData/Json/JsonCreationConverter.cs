using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Framework.GameData.Json;

/// <summary>Chooses the object to fill for a member of type <typeparamref name="T"/>.</summary>
public interface IJsonCreationConverter<out T>
{
    JsonConverter Converter { get; }

    T Create(Type objectType, JObject jObject);
}

/// <summary>Base of the converters that look at the JSON object before deciding what to create.</summary>
public abstract class JsonCreationConverter<T> : JsonConverter, IJsonCreationConverter<T>
    where T : class
{
    public JsonConverter Converter => this;

    public abstract T Create(Type objectType, JObject jObject);

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(T));

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var loaded = JObject.Load(reader);
        var created = Create(objectType, loaded);
        serializer.Populate(loaded.CreateReader(), created);
        return created;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        JToken.FromObject((T)value!).WriteTo(writer);
}
