using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Billable.Framework.GameData.Json;

/// <summary>
/// Writes a base type's members first, and keeps type tags off lists and maps, however they are declared: only the records in
/// them may carry one.
/// </summary>
internal sealed class DataContractResolver : DefaultContractResolver
{
    public static DataContractResolver Instance { get; } = new();

    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization) =>
        [
            .. base.CreateProperties(type, memberSerialization)
                .OrderBy(property => property.Order ?? -1)
                .ThenBy(property => DepthOf(property.DeclaringType)),
        ];

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (property.PropertyType is { IsGenericType: true } type && type.IsAssignableTo(typeof(IEnumerable)))
            property.TypeNameHandling = TypeNameHandling.None;
        return property;
    }

    private static int DepthOf(Type? type) => type is null ? 0 : 1 + DepthOf(type.BaseType);
}
