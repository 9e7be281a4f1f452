using System.Globalization;
using System.Text;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Engine.Timing;

namespace Billable.Framework.Services.Analytics;

/// <summary>
/// Where reports end up, since nothing leaves the machine: one tab-separated line each, written when the frame ends.
/// A full file replaces the previous one, so the two never take more than about twice the limit.
/// </summary>
public sealed class AnalyticsFile(DataFolder folder, Clock clock) : IFrameSystem, IDisposable
{
    public const string Name = "analytics.log";
    public const string PreviousName = "analytics.previous.log";
    public const int SizeLimit = 512 * 1024;

    private readonly StringBuilder _pending = new();

    FramePhase IFrameSystem.Phase => FramePhase.Layout;

    public void Write(params ReadOnlySpan<object?> fields)
    {
        _pending.Append(CultureInfo.InvariantCulture, $"{clock.UtcNow:s}Z");
        foreach (var field in fields)
        {
            var text = Convert.ToString(field, CultureInfo.InvariantCulture) ?? "";
            _pending.Append('\t').Append(text.ReplaceLineEndings(" ").Replace('\t', ' '));
        }

        _pending.Append('\n');
    }

    void IFrameSystem.Step() => Flush();

    void IDisposable.Dispose() => Flush();

    private void Flush()
    {
        if (_pending.Length == 0)
            return;
        try
        {
            var path = folder.PathOf(Name);
            if (new FileInfo(path) is { Exists: true, Length: >= SizeLimit })
                File.Move(path, folder.PathOf(PreviousName), overwrite: true);
            File.AppendAllText(path, _pending.ToString());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Name} could not be written.", error);
        }

        _pending.Clear();
    }
}
