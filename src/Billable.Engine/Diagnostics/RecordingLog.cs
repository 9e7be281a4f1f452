using System.Collections.Concurrent;

namespace Billable.Engine.Diagnostics;

/// <summary>Keeps the log in memory, for runs that judge themselves by it.</summary>
public sealed class RecordingLog : ILogSink
{
    private const int KeptLines = 5000;

    private readonly ConcurrentQueue<string> _lines = new();
    private readonly ConcurrentQueue<string> _errors = new();

    /// <summary>The latest lines of every level.</summary>
    public IReadOnlyCollection<string> Lines => _lines;

    public void Write(LogLevel level, string message, Exception? error)
    {
        _lines.Enqueue(message);
        if (_lines.Count > KeptLines)
            _lines.TryDequeue(out _);
        if (level == LogLevel.Error)
            _errors.Enqueue(error is null ? message : $"{message}\n{error}");
    }

    /// <summary>The errors since the last call, each with its stack.</summary>
    public IReadOnlyList<string> TakeErrors()
    {
        var taken = new List<string>();
        while (_errors.TryDequeue(out var error))
            taken.Add(error);
        return taken;
    }
}
