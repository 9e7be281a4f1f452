using System.Reflection;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Billable.Framework.GameData.Json;

/// <summary>
/// Decides what a "$type" tag may name: only the game's own records, which are classes with a <c>[JsonProperty]</c> member
/// and nothing injected. The tag is the bare class name, so that saves survive a class moving to another folder.
/// </summary>
internal sealed class DataTypeBinder : ISerializationBinder
{
    private const string OwnAssemblies = "Billable.";
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<string, Type> _known = [];

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        // Refusing here turns a file that could never be read back into an error at the moment it is written.
        if (BindToType(null, serializedType.Name) != serializedType)
            throw new JsonSerializationException($"{serializedType} is not a data type and cannot be tagged.");
        assemblyName = null;
        typeName = serializedType.Name;
    }

    public Type BindToType(string? assemblyName, string typeName)
    {
        if (_known.TryGetValue(typeName, out var known))
            return known;
        var matches = AppDomain
            .CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.FullName!.StartsWith(OwnAssemblies, StringComparison.Ordinal))
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.Name == typeName && IsRecord(type))
            .ToList();
        if (matches is not [var only])
            throw new JsonSerializationException($"The tag '{typeName}' names {matches.Count} data types instead of one.");
        _known[typeName] = only;
        return only;
    }

    private static bool IsRecord(Type type)
    {
        if (!type.IsClass || type.IsAbstract || type.IsAssignableTo(typeof(Component)))
            return false;
        var members = new List<MemberInfo>();
        for (var owner = type; owner is not null; owner = owner.BaseType)
            members.AddRange(owner.GetMembers(Declared));
        return members.Exists(member => member.IsDefined(typeof(JsonPropertyAttribute)))
            && !members.Exists(member => member.IsDefined(typeof(InjectAttribute)));
    }
}
