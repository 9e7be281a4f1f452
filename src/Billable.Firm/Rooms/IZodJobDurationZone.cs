namespace Billable.Firm.Rooms;

/// <summary>A room that works out for itself how long its job takes.</summary>
public interface IZodJobDurationZone
{
    float GetJobDuration();
}
