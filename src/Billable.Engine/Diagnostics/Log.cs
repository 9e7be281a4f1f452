namespace Billable.Engine.Diagnostics;

/// <summary>The log of the running stage. The sink follows the flow of execution, so games in one process keep apart.</summary>
public static class Log
{
    private static readonly AsyncLocal<ILogSink?> Current = new();

    public static ILogSink? Sink
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    public static void Info(string message) => Sink?.Write(LogLevel.Info, message, null);

    public static void Warning(string message, Exception? error = null) => Sink?.Write(LogLevel.Warning, message, error);

    public static void Error(string message, Exception? error = null) => Sink?.Write(LogLevel.Error, message, error);

    public static void Error(Exception error) => Error(error.Message, error);

    /// <summary>Calls code whose failure must not stop its caller, and logs the failure.</summary>
    public static void Guard(Action action) => Guard(static call => call(), action);

    /// <inheritdoc cref="Guard(Action)"/>
    public static void Guard<T>(Action<T> action, T argument)
    {
        try
        {
            action(argument);
        }
        catch (Exception error)
        {
            Error(error);
        }
    }
}
