using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Services.Analytics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Framework.Server;

/// <summary>
/// One request to the game server and, afterwards, its reply. Only members marked <c>[JsonProperty]</c> are read from
/// the reply; one that holds a shared model is filled in place. Get a call from the <see cref="CallFactory"/>, and send it
/// with <see cref="Calling.Call"/>.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class CallBase(string command)
{
    internal const string SessionParameter = "session";
    private const int ProtocolVersion = 2;

    [Inject]
    private readonly IWebCallEngine _callEngine = null!;

    [Inject]
    private readonly GameSettings _gameSettings = null!;

    [Inject]
    private readonly KernelSettings _kernelSettings = null!;

    [Inject(Optional = true)]
    private readonly IServerCallEventsListener? _serverEventsListener = null;

    private Action? _actionOnOk;
    private Action? _actionOnFail;

    public enum ePriority
    {
        PRIORITY_NORMAL,
        PRIORITY_URGENT,

        /// <summary>Skips the queue and goes out beside whatever is in flight.</summary>
        PRIORITY_NOW,
    }

    public enum eResult
    {
        RESULT_FATAL_ERROR,
        RESULT_OK,
        RESULT_CALL_ERROR,
    }

    public string Command => command;

    /// <summary>The same on every attempt, so that the server can tell a retry from a second call.</summary>
    public string IdempotencyKey { get; } = Guid.NewGuid().ToString("N");

    public ePriority Priority { get; protected init; }

    public int LeftTries { get; set; }

    public OrderedDictionary<string, object?> CallParameters { get; } = [];

    /// <summary>An <see cref="eResult"/>, as the server sent it.</summary>
    [JsonProperty("result")]
    public int Result { get; set; }

    [JsonProperty("errorCode")]
    public int ErrorCode { get; set; } = ErrorCodes.NotImplemented;

    public bool IsOk => Result == (int)eResult.RESULT_OK;

    [Inject]
    protected IAnalyticsProvider AnalyticsProvider { get; } = null!;

    [Inject]
    protected IMessageBusGlobalSubscriber MessageBus { get; } = null!;

    [Inject]
    protected ServerTimeController ServerTime { get; } = null!;

    /// <summary>Sets a parameter; one that is set again keeps its place.</summary>
    public void AddParameter(string name, object? value) =>
        // As a token, a list travels as a plain array and not under a type tag.
        CallParameters[name] = value is null or IConvertible ? value : JToken.FromObject(value);

    /// <summary>Runs one of the callbacks, or neither when the session was lost and the kernel blocks such calls.</summary>
    public void ProcessResult()
    {
        if (IsOk)
        {
            OnTerminatedOk();
            return;
        }

        var sessionLost = ErrorCode == ErrorCodes.ResultSessionAnotherDevice;
        Log.Guard(ReportFailure, sessionLost);
        if (!sessionLost || !_kernelSettings.BlockCallOnInvalidSession)
            OnTerminatedFail();
    }

    internal void Start(Action? onOk, Action? onFail)
    {
        OnSending();
        AddParameter("version", _gameSettings.APP_VERSION);
        AddParameter("protocol_version", ProtocolVersion);
        AddParameter("os", "ANDROID");
        AddParameter("time_zone_diff", ServerTime.GetHoursDifferenceWithServer());
        _actionOnOk = onOk;
        _actionOnFail = onFail;
        _serverEventsListener?.OnServerCallStart(this);
        _callEngine.AddNewCall(this);
    }

    /// <summary>For the parameters that it is a mistake to set twice.</summary>
    /// <exception cref="ArgumentException">It is set already.</exception>
    protected void AddParameterOnce(string name, IConvertible value) => CallParameters.Add(name, value);

    /// <summary>For the numbers that the server expects as decimal text.</summary>
    protected void AddParameterAsText(string name, int value) => AddParameter(name, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Adds the parameters that are only known when the call is sent.</summary>
    protected virtual void OnSending() { }

    protected virtual void OnTerminatedOk()
    {
        MessageBus.Notify(new OnCallBaseOk(this));
        _serverEventsListener?.OnServerCallFinished(this, true);
        _actionOnOk?.Invoke();
    }

    protected virtual void OnTerminatedFail()
    {
        _serverEventsListener?.OnServerCallFinished(this, false);
        _actionOnFail?.Invoke();
    }

    private void ReportFailure(bool sessionLost)
    {
        if (sessionLost)
            MessageBus.Notify(new OnCallAnotherDeviceError(this));
        var texts = CallParameters.ToDictionary(
            pair => pair.Key,
            pair => Convert.ToString(pair.Value, CultureInfo.InvariantCulture)
        );
        var name = sessionLost ? "RESULT 2 ANOTHER DEVICE SESSION" : $"RESULT 2 ON CALL {Command}";
        AnalyticsProvider.SendEvent(
            new ErrorEvent(name, ErrorEvent.ESeverity.Warning, Secrets.Strip(JsonConvert.SerializeObject(texts)))
        );
    }
}
