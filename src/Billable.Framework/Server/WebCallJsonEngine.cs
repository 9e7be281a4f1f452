/*
 * Carries each call from AddNewCall through Dispatch to Send, either at once for PRIORITY_NOW or
 * by way of the scheduler, from which Step takes a call when the previous queued send is done.
 * Send signs the parameters, awaits the reply and hands it to Finish, which fills the call from
 * the JSON; success and failure both end in Conclude. The unfinished list holds a call until
 * Conclude or Stop, across its retries. Stop also raises a counter that Send compares after its
 * wait, so that replies to earlier requests are dropped.
 */
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Web;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Newtonsoft.Json;

namespace Billable.Framework.Server;

/// <summary>
/// Sends one queued call at a time as a signed form, retries network errors, and reads the reply into the call.
/// </summary>
public sealed class WebCallJsonEngine(
    IWebCallScheduler scheduler,
    ISecuritySigner signer,
    CoreServerSettings settings,
    IJsonSystem json,
    IMessageBusGlobalSubscriber bus,
    WebRequester web,
    SaveGate saves,
    WebCallJsonEngineSettings development,
    RoutineRunner routines
) : IWebCallEngine, IFrameSystem
{
    private const int Tries = 3;

    private readonly List<CallBase> _unfinished = [];
    /// <summary>
    /// Only queued sends are kept here; a PRIORITY_NOW send runs beside them and does not hold up
    /// the queue.
    /// </summary>
    private Future _inFlight = Future.Completed;
    private int _stops;

    /// <summary>Whether any call is waiting or on the wire.</summary>
    public bool IsBusy => _unfinished.Count > 0;

    FramePhase IFrameSystem.Phase => FramePhase.Simulation;

    public void AddNewCall(CallBase call)
    {
        // Set here and not in Dispatch, because retries pass through Dispatch too and the count
        // would never run out.
        call.LeftTries = Tries;
        _unfinished.Add(call);
        Dispatch(call);
    }

    /// <summary>Ends every call on its failure path, as if the server could not be reached. Late replies are ignored.</summary>
    public void GiveUp()
    {
        // Copied because Stop empties the list. Stopping before the failures are handled means
        // that a call added meanwhile is not cleared along with the old ones.
        var calls = _unfinished.ToArray();
        Stop();
        foreach (var call in calls)
        {
            Log.Warning($"{call.Command} was given up.");
            call.ErrorCode = ErrorCodes.ConnectionError;
            Fail(call);
        }
    }

    public void Stop()
    {
        scheduler.Clear();
        _unfinished.Clear();
        _stops++;
        // Lets Step send a new call without waiting for the abandoned request, which is not
        // cancelled.
        _inFlight = Future.Completed;
    }

    void IFrameSystem.Step()
    {
        // IsDone is tested first, so a call stays in the queue until it can be sent.
        if (_inFlight.IsDone && scheduler.GetNextCallToProcess() is { } call)
            _inFlight = Send(call);
    }

    private void Conclude(CallBase call)
    {
        // Removed before the result is processed, so IsBusy no longer counts this call by then,
        // and an exception from the processing cannot leave it in the list.
        _unfinished.Remove(call);
        saves.Gather(call.ProcessResult);
    }

    /// <summary>
    /// The fatal result is set before Conclude, so that ProcessResult sees it. Callers that have an
    /// ErrorCode to give set it beforehand.
    /// </summary>
    private void Fail(CallBase call)
    {
        call.Result = (int)CallBase.eResult.RESULT_FATAL_ERROR;
        Log.Guard(Conclude, call);
    }

    private void Dispatch(CallBase call)
    {
        if (call.Priority == CallBase.ePriority.PRIORITY_NOW)
            Send(call).Forget();
        else
            scheduler.AddRequest(call);
    }

    private async Future Send(CallBase call)
    {
        // The same string is signed and sent; serializing a second time could give text that the
        // signature does not match.
        var data = json.SerializeObject(call.CallParameters);
        var signature = signer.Sign(data);
        // Drops one leading slash, so "/Spin/Launch" is appended to ServerURL as "Spin/Launch".
        var url = settings.ServerURL + (call.Command.StartsWith('/') ? call.Command[1..] : call.Command);
        Log.Info(url);
        bus.Notify(new CallStartedEvent(call));

        var stopsBefore = _stops;
        var reply = await Exchange(new WebRequest(url, [new("data", data), new("data2", signature)], call.IdempotencyKey));
        if (_stops != stopsBefore)
            return;

        if (!reply.IsNetworkError)
        {
            Finish(call, reply.Text);
            return;
        }

        // With Tries at 3 the count goes to 2, 1 and 0: two retries, then failure after the third
        // attempt. A retried queued call joins the back of its queue, while a PRIORITY_NOW call is
        // sent again at once.
        call.LeftTries--;
        if (call.LeftTries > 0)
        {
            Dispatch(call);
            return;
        }

        Log.Warning($"{url} could not be reached: {reply.NetworkError}");
        call.ErrorCode = ErrorCodes.ConnectionError;
        Fail(call);
        bus.Notify(new CallServerErrorEvent(call, ErrorCodes.ConnectionError, reply.Text));
    }

    private Future<WebReply> Exchange(WebRequest request) =>
        settings.IsDevelopmentBuild ? ExchangeAsSet(request) : web.Send(request);

    private async Future<WebReply> ExchangeAsSet(WebRequest request)
    {
        if (development.SendDelay > 0)
            await routines.When(Wait.RealSeconds(development.SendDelay));
        var reply = await (development.ForceCallReply ? ForcedReply() : web.Send(request));
        if (development.ReceiveDelay > 0)
            await routines.When(Wait.RealSeconds(development.ReceiveDelay));
        return reply;
    }

    private async Future<WebReply> ForcedReply()
    {
        await routines.NextFrame();
        return new WebReply(Status: 200, development.ForcedCallReplyContent);
    }

    private void Finish(CallBase call, string reply)
    {
        try
        {
            json.PopulateObject(reply, call);
            Conclude(call);
        }
        catch (JsonException) when (!reply.AsSpan().TrimStart().StartsWith('{'))
        {
            // The text could not be parsed and does not even open like a JSON object, so it is
            // treated as coming from something other than the game server. Broken JSON that does
            // open with a brace goes to the next handler instead.
            FailOnForeignReply(call, reply);
            return;
        }
        catch (Exception error)
        {
            // Also reached when Conclude throws after the reply was read; Fail then goes through
            // Conclude again, this time with the fatal result.
            Log.Error($"The reply to {call.Command} could not be handled.", error);
            bus.Notify(new CallClientErrorEvent(call, error, reply));
            Fail(call);
            return;
        }

        // A reply that was read may still carry a server error. Conclude has already run by now,
        // so listeners hear of the call after its result was processed.
        if (call.IsOk || ErrorCodes.MeansNoError(call.ErrorCode))
            bus.Notify(new CallSuccessEvent(call, reply));
        else
            bus.Notify(new CallServerErrorEvent(call, call.ErrorCode, reply));
    }

    private void FailOnForeignReply(CallBase call, string reply)
    {
        var isWebPage = reply.Contains("<html") || reply.Contains("<HTML");
        call.ErrorCode = isWebPage ? ErrorCodes.ProxyError : ErrorCodes.ConnectionError;
        if (isWebPage)
            bus.Notify(new CallProxyErrorEvent(call));
        else
            bus.Notify(new CallServerErrorEvent(call, call.ErrorCode, reply));
        Fail(call);
    }
}
