using System.Diagnostics;
using System.Globalization;
using EngineLog = Billable.Engine.Diagnostics.Log;

namespace Billable.Framework.Core.Diagnostics;

/// <summary>
/// The game rules' running commentary. Calls are compiled only into a project that defines <c>GAME_TRACE</c>, and none
/// does by default. What must always be written goes through the <c>Internal</c> members or the engine's log.
/// A sender is named after the message, or, in the <c>Format</c> members, in place of <c>{0}</c>.
/// </summary>
public static class Debug
{
    private const string Trace = "GAME_TRACE";

#if DEBUG
    public static bool IsDebugBuild => true;
#else
    public static bool IsDebugBuild => false;
#endif

    public static void EnableLogs() => EngineLog.IsEnabled = true;

    /// <summary>Silences the engine's log as a whole, errors included.</summary>
    public static void DisableLogs() => EngineLog.IsEnabled = false;

    [Conditional(Trace)]
    public static void Log(string message, object? sender = null) => InternalLog(message, sender);

    [Conditional(Trace)]
    public static void LogFormat(string format, object? sender = null) => InternalLogFormat(format, sender);

    [Conditional(Trace)]
    public static void LogWarning(string message, object? sender = null) => InternalLogWarning(message, sender);

    [Conditional(Trace)]
    public static void LogWarningFormat(string format, object? sender = null) => InternalLogWarningFormat(format, sender);

    [Conditional(Trace)]
    public static void LogError(string message, object? sender = null) => InternalLogError(message, sender);

    [Conditional(Trace)]
    public static void LogErrorFormat(string format, object? sender = null) => InternalLogErrorFormat(format, sender);

    [Conditional(Trace)]
    public static void LogException(Exception error, object? sender = null) => InternalLogException(error, sender);

    [Conditional(Trace)]
    public static void Assert(string message, object? sender = null) => InternalLogAssert(message, sender);

    [Conditional(Trace)]
    public static void AssertFormat(string format, object? sender = null) => InternalLogAssertFormat(format, sender);

    public static void InternalLog(string message, object? sender = null) => EngineLog.Info(Sign(message, sender));

    public static void InternalLogFormat(string format, object? sender = null) => EngineLog.Info(Fill(format, sender));

    public static void InternalLogWarning(string message, object? sender = null) => EngineLog.Warning(Sign(message, sender));

    public static void InternalLogWarningFormat(string format, object? sender = null) => EngineLog.Warning(Fill(format, sender));

    public static void InternalLogError(string message, object? sender = null) => EngineLog.Error(Sign(message, sender));

    public static void InternalLogErrorFormat(string format, object? sender = null) => EngineLog.Error(Fill(format, sender));

    public static void InternalLogException(Exception error, object? sender = null) =>
        EngineLog.Error(Sign(error.Message, sender), error);

    /// <summary>Only a tracing build writes it. The shipped game's expectations go to <see cref="IAssertionSystem"/>.</summary>
    [Conditional(Trace)]
    public static void InternalLogAssert(string message, object? sender = null) => InternalLogError(message, sender);

    /// <inheritdoc cref="InternalLogAssert"/>
    [Conditional(Trace)]
    public static void InternalLogAssertFormat(string format, object? sender = null) => InternalLogErrorFormat(format, sender);

    /// <summary>Cuts a text into pieces of at most <paramref name="length"/> characters.</summary>
    public static string[] Chop(string value, int length) =>
        length <= 0 ? [] : [.. value.Chunk(length).Select(piece => new string(piece))];

    private static string Sign(string message, object? sender) => sender is null ? message : $"{message} ({sender})";

    private static string Fill(string format, object? sender) => string.Format(CultureInfo.InvariantCulture, format, sender);
}
