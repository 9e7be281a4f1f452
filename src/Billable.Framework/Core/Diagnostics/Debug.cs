using System.Diagnostics;
using EngineLog = Billable.Engine.Diagnostics.Log;

namespace Billable.Framework.Core.Diagnostics;

/// <summary>
/// The game rules' running commentary. Calls are compiled only into a project that defines <c>GAME_TRACE</c>, and none
/// does by default. What must always be written goes through the <c>Internal</c> members or the engine's log.
/// </summary>
public static class Debug
{
    private const string Trace = "GAME_TRACE";

    [Conditional(Trace)]
    public static void Log(string message) => InternalLog(message);

    [Conditional(Trace)]
    public static void LogWarning(string message) => InternalLogWarning(message);

    [Conditional(Trace)]
    public static void LogError(string message) => InternalLogError(message);

    [Conditional(Trace)]
    public static void LogException(Exception error) => InternalLogException(error);

    public static void InternalLog(string message) => EngineLog.Info(message);

    public static void InternalLogWarning(string message) => EngineLog.Warning(message);

    public static void InternalLogError(string message) => EngineLog.Error(message);

    public static void InternalLogException(Exception error) => EngineLog.Error(error);

    /// <summary>Cuts a text into pieces of at most <paramref name="length"/> characters.</summary>
    public static string[] Chop(string value, int length) =>
        length <= 0 ? [] : [.. value.Chunk(length).Select(piece => new string(piece))];
}
