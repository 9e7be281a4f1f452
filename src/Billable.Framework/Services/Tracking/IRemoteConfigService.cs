namespace Billable.Framework.Services.Tracking;

/// <summary>The service that puts players into A/B tests, and sends each the values of their variant.</summary>
public interface IRemoteConfigService
{
    event Action? Updated;

    /// <summary>Empty while the player is in no test.</summary>
    string TestId { get; }

    string VariantId { get; }

    IReadOnlyDictionary<string, string> Values { get; }
}

/// <summary>The desktop's stand-in: the player is in no test until a developer puts them into one.</summary>
public sealed class LocalRemoteConfig : IRemoteConfigService
{
    public event Action? Updated;

    public string TestId { get; private set; } = "";

    public string VariantId { get; private set; } = "";

    public IReadOnlyDictionary<string, string> Values { get; private set; } = new Dictionary<string, string>();

    public void Assign(string testId, string variantId, IReadOnlyDictionary<string, string> values)
    {
        TestId = testId;
        VariantId = variantId;
        Values = values;
        Updated?.Invoke();
    }
}
