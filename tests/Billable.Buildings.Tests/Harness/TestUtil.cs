namespace Billable.Buildings.Tests.Harness;

/// <summary>Turns calendar dates into values for the model's clock.</summary>
public static class TestUtil
{
    public static long UnixTimestampFromDateTime(DateTime date) =>
        (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;
}
