using Billable.Engine.Diagnostics;

namespace Billable.Framework.Services.Reviews;

/// <summary>Gets a ticket for the store's review dialog ahead of need, and launches the dialog with it.</summary>
public sealed class StoreReviewController(IStoreReview store) : IReviewController
{
    private object? _ticket;

    public void PrepareReview() =>
        store.RequestTicket(
            (code, ticket) =>
            {
                if (code == IStoreReview.NoError)
                    _ticket = ticket;
                Log.Info($"#Review# Request review completed: {code}");
            }
        );

    public bool RequestReview()
    {
        if (_ticket is null)
            return false;

        // Only a launch that fails inside this call counts; a later failure is merely logged.
        var hasFailed = false;
        store.Launch(
            _ticket,
            code =>
            {
                hasFailed = code != IStoreReview.NoError;
                Log.Info($"#Review# OnReviewFlowCompleted: {code}");
            }
        );
        return !hasFailed;
    }
}
