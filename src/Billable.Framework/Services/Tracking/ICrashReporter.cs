using Billable.Engine.Diagnostics;

namespace Billable.Framework.Services.Tracking;

/// <summary>The service that collects crashes, with a few facts about whose they are.</summary>
public interface ICrashReporter
{
    void SetUserId(string userId);

    void SetCustomKey(string key, string value);
}

/// <summary>The desktop's stand-in: its crash report is the log file, so the facts go there.</summary>
public sealed class LogCrashReporter : ICrashReporter
{
    public void SetUserId(string userId) => SetCustomKey("user", userId);

    public void SetCustomKey(string key, string value) => Log.Info($"#CrashReport# {key}: {value}");
}
