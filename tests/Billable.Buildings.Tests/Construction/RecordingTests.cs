/*
 * Pins down what LastOperation keeps when one operation runs inside another, and that the
 * controller's operations reach an overridden Build.
 */
using Billable.Buildings.Construction;
using Billable.Buildings.Tests.Harness;

namespace Billable.Buildings.Tests.Construction;

public sealed class RecordingTests : Suite
{
    [Fact]
    public void AStepOfALargerOperationRecordsOnlyItsFailure()
    {
        Controller.CreateInstantly(Main, Main, spendResources: false);
        var creation = Controller.LastOperation;

        // The first destruction succeeds, so the creation stays the last operation.
        Assert.True(Controller.WithoutRecord(() => Controller.Destroy(Main)));
        Assert.Same(creation, Controller.LastOperation);

        // Main is already gone, so this one fails, and its error replaces the creation even inside
        // WithoutRecord.
        Assert.False(Controller.WithoutRecord(() => Controller.Destroy(Main)));
        Assert.Equal(213, Controller.LastOperation!.ErrorCode);
    }

    [Fact]
    public void AnOverrideAlsoRunsWhenItsOperationIsAStepOfAnother()
    {
        var counting = new CountingController { Resources = Controller.Resources };
        counting.SetTemplates(Controller.BuildingsTemplates.Values);

        Assert.True(counting.CreateInstantly(Main, Main, spendResources: false));

        // The instant creation went through the virtual Build just once.
        Assert.Equal(1, counting.Builds);
        Assert.Equal(0, counting.GetData(Main)!.Level);
    }

    private sealed class CountingController : BuildingsController
    {
        public int Builds { get; private set; }

        public override bool Build(string id, int level, bool spendResources = true)
        {
            Builds++;
            return base.Build(id, level, spendResources);
        }
    }
}
