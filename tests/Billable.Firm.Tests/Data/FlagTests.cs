/*
 * Checks that GetAndSetFlag returns the value from before the call, and that resetting one context
 * spares a flag of the same name in another.
 */
using Billable.Firm.Data.Flags;

namespace Billable.Firm.Tests.Data;

public sealed class FlagTests
{
    [Fact]
    public void AFlagIsNewOnceAndIsResetWithItsContextOnly()
    {
        var flags = new FlagsProviderService();
        flags.SetFlag("other", "seen");

        Assert.False(flags.GetAndSetFlag("room", "seen"));
        Assert.True(flags.GetAndSetFlag("room", "seen"));
        flags.ResetAllFlags("room");
        Assert.False(flags.GetFlag("room", "seen"));
        Assert.True(flags.GetFlag("other", "seen"));
    }
}
