/*
 * Checks that levels after the first put a code such as H12_ before an id, and that this code can
 * be taken off again.
 */
using Billable.Firm.World.Buildings;

namespace Billable.Firm.Tests.World;

public sealed class BuildingIdTests
{
    [Fact]
    public void IdsCarryThePrefixOfEveryBuildingButTheFirst()
    {
        var ids = new VendrelDependantDataProvider();

        int[] levels = [1, 12];
        Assert.Equal(["TRAFFIC", "H12_TRAFFIC"], levels.Select(level => ids.GetIdByCurrentVendrel("TRAFFIC", level)));
        // "_X" has nothing before its underscore, so it must come back whole.
        string[] prefixed = ["H03_DIVORCE", "_X", "TRAFFIC"];
        Assert.Equal(["DIVORCE", "_X", "TRAFFIC"], prefixed.Select(ids.GetIdWithoutCityCode));
    }
}
