namespace Billable.Firm.LiveOps.Push;

/// <summary>Registers the device for push messages.</summary>
// TODO: fetch the token and send it to the server.
public sealed class PushMessagingController
{
    public void Dispose() { }
}
