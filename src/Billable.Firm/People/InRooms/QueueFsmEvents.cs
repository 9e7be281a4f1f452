namespace Billable.Firm.People.InRooms;

/// <summary>What a person's behaviour graph hears from the queue that they stand in.</summary>
public static class QueueFsmEvents
{
    public const string NewPosition = "QUEUE_POSITION";
    public const string Closed = "QUEUE_CLOSE";
    public const string Finished = "QUEUE_FINISH";
    public const string TimedOut = "QUEUE_TIMEOUT";
}
