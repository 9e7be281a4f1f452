namespace Billable.Framework.GameData.Saves;

/// <summary>
/// The latest save, for as long as the disk refuses it. Travel and restarts read the save again, and would otherwise go
/// back to the last one that was written. It belongs in the root container, which outlives both.
/// </summary>
public sealed class UnwrittenSave
{
    public string? Text { get; set; }
}
