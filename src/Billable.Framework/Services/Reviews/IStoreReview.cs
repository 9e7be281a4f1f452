namespace Billable.Framework.Services.Reviews;

/// <summary>The store's own review dialog. Its answers are the names of the store's codes.</summary>
public interface IStoreReview
{
    /// <summary>The code of a request that went well.</summary>
    const string NoError = "NoError";

    /// <summary>Answers with a code and, if that is <see cref="NoError"/>, with the ticket that a launch needs.</summary>
    void RequestTicket(Action<string, object?> onCompleted);

    /// <summary>The store alone decides whether its dialog appears, and keeps the player's answer.</summary>
    void Launch(object ticket, Action<string> onCompleted);
}

/// <summary>The desktop's stand-in. With no store to review the game in, its dialog never appears.</summary>
public sealed class NoStoreReview : IStoreReview
{
    public void RequestTicket(Action<string, object?> onCompleted) => onCompleted(IStoreReview.NoError, this);

    public void Launch(object ticket, Action<string> onCompleted) => onCompleted(IStoreReview.NoError);
}
