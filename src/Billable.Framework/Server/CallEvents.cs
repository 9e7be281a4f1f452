using System.Globalization;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Gacha;

namespace Billable.Framework.Server;

/// <summary>An attempt is about to go on the wire.</summary>
public sealed record CallStartedEvent(CallBase Call) : IMessageBusEvent;

/// <summary>A call has finished with a reply that is no server error; its fail callback may still have run.</summary>
public sealed record CallSuccessEvent(CallBase Call, string Reply) : IMessageBusEvent;

/// <summary>The server refused a call, could not be reached, or did not answer in JSON.</summary>
public sealed record CallServerErrorEvent(CallBase Call, int ErrorCode, string Reply) : IMessageBusEvent
{
    public string ErrorId => ErrorCode.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The client could not read a JSON reply, or failed while acting on it.</summary>
public sealed record CallClientErrorEvent(CallBase Call, Exception Exception, string Reply) : IMessageBusEvent;

/// <summary>A web page came back in place of the server's reply.</summary>
public sealed record CallProxyErrorEvent(CallBase Call) : IMessageBusEvent
{
    public string ErrorId => "PROXY_ERROR";

    public int ErrorCode => ErrorCodes.ConnectionError;

    public string Reply => "Your ISP or proxy is blocking the connection to the game servers.";
}

/// <summary>A call has succeeded; its callback is next.</summary>
public sealed record OnCallBaseOk(CallBase CallObject) : IMessageBusEvent;

/// <summary>The account has logged in elsewhere since this session began.</summary>
public sealed record OnCallAnotherDeviceError(CallBase CallObject) : IMessageBusEvent;

/// <summary>A spin or a chest has given its prizes.</summary>
public sealed record EventGachaCallSuccessful(GachaPrizesModel[]? Prizes) : IMessageBusEvent;
