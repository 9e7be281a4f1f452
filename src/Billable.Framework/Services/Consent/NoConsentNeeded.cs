namespace Billable.Framework.Services.Consent;

/// <summary>Why the consent service could not do what was asked.</summary>
public sealed record FormError(int ErrorCode, string Message);

/// <summary>Where the question of consent stands.</summary>
public enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}

/// <summary>The platform's service that asks for consent to the use of data, and keeps the answer to itself.</summary>
public interface IConsentProvider
{
    ConsentStatus Status { get; }

    void UpdateConsentInformation(bool isUnderAgeOfConsent, Action<FormError?> onDone);

    /// <summary>Answers when the form has been dismissed, or at once when none is needed.</summary>
    void LoadAndShowFormIfRequired(Action<FormError?> onDone);
}

/// <summary>The desktop's stand-in: no data leaves the machine, so there is nothing to ask.</summary>
public sealed class NoConsentNeeded : IConsentProvider
{
    public ConsentStatus Status => ConsentStatus.NotRequired;

    public void UpdateConsentInformation(bool isUnderAgeOfConsent, Action<FormError?> onDone) => onDone(null);

    public void LoadAndShowFormIfRequired(Action<FormError?> onDone) => onDone(null);
}
