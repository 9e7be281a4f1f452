namespace Billable.Framework.Server;

/// <summary>The one way to send a call. It stands outside <see cref="CallBase"/> so that callbacks get the call's own type.</summary>
public static class Calling
{
    /// <summary>
    /// Sends the call, and on a later frame runs one of the callbacks with the reply read into it. Give what the reply
    /// brings inside the callback: all that the callback does then reaches one save together.
    /// </summary>
    public static void Call<T>(this T call, Action<T>? onOk, Action<T>? onFail)
        where T : CallBase => call.Start(() => onOk?.Invoke(call), () => onFail?.Invoke(call));
}
