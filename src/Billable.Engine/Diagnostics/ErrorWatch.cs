namespace Billable.Engine.Diagnostics;

/// <summary>
/// Passes the log on, and counts the exceptions in it so that the player can be told of those the game survives.
/// </summary>
public sealed class ErrorWatch(ILogSink log) : ILogSink
{
    private int _diskFailures;
    private int _otherFailures;

    public int DiskFailures => _diskFailures;

    public int OtherFailures => _otherFailures;

    public void Write(LogLevel level, string message, Exception? error)
    {
        log.Write(level, message, error);
        if (level != LogLevel.Error || error is null)
            return;
        if (error is UnauthorizedAccessException or (IOException and not (FileNotFoundException or DirectoryNotFoundException)))
            Interlocked.Increment(ref _diskFailures);
        else
            Interlocked.Increment(ref _otherFailures);
    }
}
