namespace Billable.Framework.Server;

/// <summary>Where development tools note server calls. The game itself adds nothing to it. The game does not use it.</summary>
public sealed class ServerCallDebugModel
{
    public List<ServerCallDebugEntry> Calls { get; } = [];

    public void Clear() => Calls.Clear();
}
