using Billable.Framework.Server;

namespace Billable.Templates;

/// <summary>Sends calls whose callbacks want the call as what it is.</summary>
internal static class Sending
{
    public static void Send<T>(this T call, Action<T>? onOk, Action<T>? onFail)
        where T : CallBase => call.Call(_ => onOk?.Invoke(call), _ => onFail?.Invoke(call));

    /// <summary>Fills in a call where it is made.</summary>
    public static T Create<T>(this CallFactory calls, Action<T> fill)
        where T : CallBase
    {
        var call = calls.Create<T>();
        fill(call);
        return call;
    }
}
