namespace Billable.Framework.Services.Analytics;

/// <summary>Marks what can be reported.</summary>
public interface IEvent;

/// <summary>A currency was gained or spent.</summary>
public sealed record ResourceEvent(
    ResourceEvent.EType OperationType,
    string ItemType,
    string ItemId,
    int ResourceAmount,
    string ResourceType
) : IEvent
{
    public enum EType
    {
        Addition,
        Substraction,
    }
}

/// <summary>Something went wrong that the player may not have noticed.</summary>
public sealed record ErrorEvent(string Name, ErrorEvent.ESeverity Severity, string? Message) : IEvent
{
    public enum ESeverity
    {
        Info,
        Warning,
        Error,
        Critical,
        Debug,
    }

    public string? Message { get; set; } = Message;
}

/// <summary>A purchase for real money.</summary>
public sealed record BusinessEvent(
    string ItemType,
    string ItemId,
    float Price,
    string PriceString,
    string Currency,
    string Screen,
    string? Receipt,
    string? Signature
) : IEvent
{
    /// <summary>The item id as the services accept it.</summary>
    public string PlainItemId => ItemId.Replace(" ", "").Replace("&", "And");
}

/// <summary>The steps of a rewarded video, by the names that the services know.</summary>
public enum VIDEO_AD_EVENT_ACTION
{
    Printed,
    Cancelled,
    Saw,
    Available,
    NoVideos,
    MaxVideos,
}

/// <summary>A step in the life of a rewarded video. The zone is its placement in the game.</summary>
public sealed record VideoAdEvent(VIDEO_AD_EVENT_ACTION Action, string Zone, string AdProvider) : IEvent
{
    public string Name => "VIDEO";

    /// <summary>Whether the action is about the supply of videos, and so belongs to no placement.</summary>
    public bool IsAboutSupply =>
        Action is VIDEO_AD_EVENT_ACTION.Available or VIDEO_AD_EVENT_ACTION.NoVideos or VIDEO_AD_EVENT_ACTION.MaxVideos;
}

/// <summary>What one shown advertisement earned.</summary>
public sealed record ImpressionDataAdEvent(
    string Name,
    string Currency,
    double Value,
    string Precision,
    string AdNetwork,
    string Country,
    string IDFA,
    string IDFV
) : IEvent;

public sealed record CompleteRegistrationEvent : IEvent;

public sealed record LoginEvent : IEvent;

public sealed record OpenedFromPushNotificationEvent : IEvent;

public sealed record TutorialCompletionEvent(string TutorialId, bool Success = true) : IEvent;

public sealed record LevelAchievedEvent(int Level, int Score) : IEvent;

public sealed record RateEvent(float MaxRatingValue, float RatingValue) : IEvent
{
    public string ContentId => "APP_RATE";

    public string ContentType => "APP_RATE";
}

public sealed record CheckoutInitiatedEvent(
    string ItemType,
    string ItemId,
    float Price,
    string Currency,
    bool IsPaymentInfoAvailable = true
) : IEvent;

public sealed record AchievementUnlockedEvent(string Description) : IEvent;

public sealed record SocialShareEvent(string Description) : IEvent;

public sealed record SocialInviteEvent(string Description) : IEvent;
