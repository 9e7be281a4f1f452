namespace Billable.Framework.Services.Reviews;

/// <summary>The store's own review dialog. It alone decides whether to appear, and keeps the answer.</summary>
public interface IReviewController
{
    void PrepareReview();

    /// <summary>False when it is not ready, or failed at once.</summary>
    bool RequestReview();
}

/// <summary>The game's own way to ask.</summary>
public interface IReviewFallback
{
    bool ShouldShowReview { get; }

    void RequestReview();
}
