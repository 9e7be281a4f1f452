namespace Billable.LocalServer.Protocol;

/// <summary>Finds this server's extensions, so that adding one takes only its file.</summary>
internal static class Discovery
{
    public static T[] CreateAll<T>() =>
        [
            .. typeof(Discovery)
                .Assembly.GetTypes()
                .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)))
                .OrderBy(type => type.FullName, StringComparer.Ordinal)
                .Select(type => (T)Activator.CreateInstance(type)!),
        ];
}
