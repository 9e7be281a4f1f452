using Billable.Engine.Tree;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Which bundle a repository holds, and the component whose routine fetches it.</summary>
public sealed record RepositoryConfig(Component Host, string BundleName, string Url = "")
{
    public UInt128 Hash { get; init; }

    public uint Version { get; init; }

    public uint Crc { get; init; }

    public Action<Exception>? TaskOnError { get; init; }
}
