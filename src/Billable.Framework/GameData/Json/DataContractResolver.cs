using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Billable.Framework.GameData.Json;

/// <summary>Keeps type tags off lists and maps, however they are declared: only the records in them may carry one.</summary>
internal sealed class DataContractResolver : DefaultContractResolver
{
    public static DataContractResolver Instance { get; } = new();

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (property.PropertyType is { IsGenericType: true } type && type.IsAssignableTo(typeof(IEnumerable)))
            property.TypeNameHandling = TypeNameHandling.None;
        return property;
    }
}
