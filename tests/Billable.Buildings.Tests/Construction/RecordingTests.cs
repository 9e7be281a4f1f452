using Billable.Buildings.Tests.Harness;

namespace Billable.Buildings.Tests.Construction;

public sealed class RecordingTests : Suite
{
    [Fact]
    public void AStepOfALargerOperationRecordsOnlyItsFailure()
    {
        Controller.CreateInstantly(Main, Main, spendResources: false);
        var creation = Controller.LastOperation;

        Assert.True(Controller.WithoutRecord(() => Controller.Destroy(Main)));
        Assert.Same(creation, Controller.LastOperation);

        Assert.False(Controller.WithoutRecord(() => Controller.Destroy(Main)));
        Assert.Equal(213, Controller.LastOperation!.ErrorCode);
    }
}
