namespace Billable.Framework.Server;

/// <summary>Sends calls and finishes them.</summary>
public interface IWebCallEngine
{
    void AddNewCall(CallBase call);

    /// <summary>Drops every waiting and running call; none of them calls back. The engine stays ready for new ones.</summary>
    void Stop();
}

/// <summary>Decides which waiting call goes next.</summary>
public interface IWebCallScheduler
{
    void AddRequest(CallBase call);

    CallBase? GetNextCallToProcess();

    void Clear();
}

/// <summary>Hears the start and end of every call, when a game binds one.</summary>
public interface IServerCallEventsListener
{
    void OnServerCallStart(CallBase call);

    void OnServerCallFinished(CallBase call, bool success);
}

/// <summary>The current time in Unix seconds.</summary>
public interface ITimeProvider
{
    int Time { get; }
}
