/*
 * Listens to the five call events on the global bus and turns them into analytics events. Each
 * handler ends in Report, which strips secrets from the request or reply text and sends a
 * DesignEvent under the categories Server and Calls. A client error also sends an ErrorEvent,
 * while server and proxy errors first go through the assertion system. Initialize must run before
 * calls are made for their events to be seen, and Dispose takes off the same handlers.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Json;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Server;

/// <summary>Reports what happens to server calls to analytics.</summary>
public sealed class WebCallJsonEngineEventsHandler(
    IMessageBusGlobalSubscriber bus,
    IAnalyticsProvider analytics,
    IJsonSystem json,
    IAssertionSystem assertion
) : IInitializable, IDisposable
{
    public void Initialize()
    {
        bus.SubscribeToGlobalBus<CallStartedEvent>(OnCallStarted);
        bus.SubscribeToGlobalBus<CallSuccessEvent>(OnCallSuccess);
        bus.SubscribeToGlobalBus<CallServerErrorEvent>(OnCallServerError);
        bus.SubscribeToGlobalBus<CallClientErrorEvent>(OnCallClientError);
        bus.SubscribeToGlobalBus<CallProxyErrorEvent>(OnCallProxyError);
    }

    public void Dispose()
    {
        bus.UnSubscribeFromGlobalBus<CallStartedEvent>(OnCallStarted);
        bus.UnSubscribeFromGlobalBus<CallSuccessEvent>(OnCallSuccess);
        bus.UnSubscribeFromGlobalBus<CallServerErrorEvent>(OnCallServerError);
        bus.UnSubscribeFromGlobalBus<CallClientErrorEvent>(OnCallClientError);
        bus.UnSubscribeFromGlobalBus<CallProxyErrorEvent>(OnCallProxyError);
    }

    /// <summary>"/Spin/Launch" is reported as "SPIN_LAUNCH".</summary>
    private static string NameOf(CallBase call)
    {
        // Invariant casing keeps names equal on every machine; under Turkish rules, for instance,
        // "i" would become a dotted capital.
        var name = call.Command.Replace('/', '_').ToUpperInvariant();
        return name.StartsWith('_') ? name[1..] : name;
    }

    private void OnCallStarted(CallStartedEvent e) =>
        Report(NameOf(e.Call), "Sent", json.SerializeObject(e.Call.CallParameters), "Started");

    private void OnCallSuccess(CallSuccessEvent e) => Report(NameOf(e.Call), "Received", e.Reply, "Success");

    private void OnCallClientError(CallClientErrorEvent e)
    {
        // The reply is stripped here because this message goes straight to SendEvent and not
        // through Report.
        var message =
            $"Client failed to process reply for call {e.Call.Command}.\nException:{e.Exception.Message}\n"
            + $"Stack Trace:\n{e.Exception.StackTrace}\nReply:\n{Secrets.Strip(e.Reply)}";
        analytics.SendEvent(new ErrorEvent($"CLIENT_ERROR_{e.Call.Command}", ErrorEvent.ESeverity.Critical, message));
        Report(NameOf(e.Call), "Received", e.Reply, "Client Critical Failure");
    }

    private void OnCallServerError(CallServerErrorEvent e)
    {
        // Codes between the two link codes, both included, and codes that mean no error end here,
        // with neither an assertion nor a report.
        var isLinkAnswer = e.ErrorCode is >= ErrorCodes.SocialNetworkLinkNone and <= ErrorCodes.SocialNetworkLinkDoesNotExist;
        if (isLinkAnswer || ErrorCodes.MeansNoError(e.ErrorCode))
            return;
        assertion.IsEqual(0, e.ErrorCode, $"Server call {e.Call.Command} failed with error {e.ErrorId}.");
        // The error gives the name and the command becomes the last category, so for
        // "/Spin/Launch" the event's Id is "Server:Calls:Server Failure:SPIN_LAUNCH:" followed by
        // the error's name.
        Report(
            ErrorCodesInverse.GetStringFromCode(e.ErrorCode, "Unknown"),
            "Received",
            e.Reply,
            "Server Failure",
            NameOf(e.Call)
        );
    }

    private void OnCallProxyError(CallProxyErrorEvent e)
    {
        assertion.IsEqual(0, e.ErrorCode, $"Server call {e.Call.Command} failed due to proxy or ISP error.");
        Report(e.ErrorId, "Received", e.Reply, "Proxy Error", NameOf(e.Call));
    }

    /// <summary>
    /// Callers pass the text as it is, since it is stripped here. A successful "/Spin/Launch" gets
    /// the Id "Server:Calls:Success:SPIN_LAUNCH".
    /// </summary>
    private void Report(string name, string parameter, string text, params string[] categories) =>
        analytics.SendEvent(
            new DesignEvent(
                name,
                new Dictionary<string, string> { [parameter] = Secrets.Strip(text) },
                ["Server", "Calls", .. categories],
                null
            )
        );
}
