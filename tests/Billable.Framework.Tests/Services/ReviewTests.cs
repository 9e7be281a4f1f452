/*
 * Checks when the review service falls back to the game's own request after trying the store. The
 * store stub answers inside the call or not at all, so the outcome can be read as soon as
 * RequestReview returns.
 */
using Billable.Framework.Services.Reviews;

namespace Billable.Framework.Tests.Services;

public sealed class ReviewTests
{
    /// <summary>
    /// Silence means different things at the two steps. With no ticket yet (null) the game asks by
    /// itself, but a launch that has not answered counts as under way, so it does not. An error
    /// code such as "Busy" leads to the fallback at either step.
    /// </summary>
    [Theory]
    [InlineData(IStoreReview.NoError, IStoreReview.NoError, false)]
    [InlineData(IStoreReview.NoError, null, false)]
    [InlineData(IStoreReview.NoError, "Busy", true)]
    [InlineData("Busy", IStoreReview.NoError, true)]
    [InlineData(null, IStoreReview.NoError, true)]
    public void TheGameAsksByItselfOnlyWithoutATicketOrWhenTheLaunchFailsAtOnce(string? ticketCode, string? launchCode, bool asks)
    {
        var fallback = new Fallback();

        new ReviewService(new StoreReviewController(new Store(ticketCode, launchCode)), fallback).RequestReview();

        Assert.Equal(asks, fallback.HasAsked);
    }

    /// <summary>Leaves a request open when it has no code for it.</summary>
    private sealed class Store(string? ticketCode, string? launchCode) : IStoreReview
    {
        public void RequestTicket(Action<string, object?> onCompleted)
        {
            if (ticketCode is not null)
                onCompleted(ticketCode, "ticket");
        }

        public void Launch(object ticket, Action<string> onCompleted)
        {
            if (launchCode is not null)
                onCompleted(launchCode);
        }
    }

    private sealed class Fallback : IReviewFallback
    {
        public bool HasAsked { get; private set; }

        public bool ShouldShowReview => true;

        public void RequestReview() => HasAsked = true;
    }
}
