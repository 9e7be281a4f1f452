namespace Billable.Framework.Services.Reviews;

/// <summary>Asks the player to review the game, in the store's own dialog where there is one.</summary>
public interface IReviewService
{
    void PrepareReview();

    void RequestReview();

    void RequestFallbackReview();
}

/// <inheritdoc/>
public sealed class ReviewService : IReviewService
{
    private readonly IReviewController _controller;
    private readonly IReviewFallback _fallback;

    /// <summary>Prepares at once, since the store takes a while to get ready.</summary>
    public ReviewService(IReviewController controller, IReviewFallback fallback)
    {
        _controller = controller;
        _fallback = fallback;
        PrepareReview();
    }

    public void PrepareReview() => _controller.PrepareReview();

    public void RequestReview()
    {
        if (!_controller.RequestReview())
            RequestFallbackReview();
    }

    public void RequestFallbackReview()
    {
        if (_fallback.ShouldShowReview)
            _fallback.RequestReview();
    }
}
