namespace Billable.Engine.Diagnostics;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>Where log lines end up. May be called from any thread.</summary>
public interface ILogSink
{
    void Write(LogLevel level, string message, Exception? error);
}
