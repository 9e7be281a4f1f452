using System.Runtime.CompilerServices;

namespace Billable.Engine.Diagnostics;

/// <summary>The log of the running stage. The sink follows the flow of execution, so games in one process keep apart.</summary>
public static class Log
{
    private static readonly AsyncLocal<ILogSink?> Current = new();
    private static readonly ConditionalWeakTable<ILogSink, object?> Silenced = [];

    public static ILogSink? Sink
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <summary>Whether lines reach the current sink. The choice stays with that sink.</summary>
    public static bool IsEnabled
    {
        get => Sink is { } sink && !Silenced.TryGetValue(sink, out _);
        set
        {
            if (Sink is not { } sink)
                return;
            if (value)
                Silenced.Remove(sink);
            else
                Silenced.AddOrUpdate(sink, null);
        }
    }

    public static void Info(string message) => Write(LogLevel.Info, message, null);

    public static void Warning(string message, Exception? error = null) => Write(LogLevel.Warning, message, error);

    public static void Error(string message, Exception? error = null) => Write(LogLevel.Error, message, error);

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

    /// <summary>Calls everyone who listens to an event. A failure is logged, and the others still hear of the event.</summary>
    public static void GuardEach(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener);
    }

    /// <inheritdoc cref="GuardEach(Action)"/>
    public static void GuardEach<T>(Action<T>? listeners, T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener, argument);
    }

    private static void Write(LogLevel level, string message, Exception? error)
    {
        if (IsEnabled)
            Sink!.Write(level, message, error);
    }
}
