using Newtonsoft.Json;

namespace Billable.Buildings.Resources;

/// <summary>The amounts of every resource, and what any amount is worth in the premium resource.</summary>
public class ResourcesWarehouse
{
    /// <summary>The resource id that stands for no resource.</summary>
    public const string None = "none";

    /// <summary>The definition through which seconds are priced.</summary>
    public const string Time = "time";

    private readonly Dictionary<string, int> _resources = [];
    private readonly OrderedDictionary<string, ResourceStaticModel> _definitions = [];

    /// <summary>The price at the largest threshold that the amount reaches.</summary>
    public static int ValueByRange(int amount, int[]? thresholds, int[]? values) =>
        thresholds is null || values is null ? 0 : values.ElementAtOrDefault(LastReached(thresholds, amount));

    /// <summary>The price on the line between the two nearest points, rounded up. The last segment extends without end.</summary>
    public static int InterpolatedValueByRange(int amount, int[]? thresholds, int[]? values)
    {
        if (thresholds is not { Length: > 0 } || values is null)
            return 0;
        var upper = Math.Min(LastReached(thresholds, amount) + 1, thresholds.Length - 1);
        var (from, fromValue) = upper == 0 ? (0, 0) : (thresholds[upper - 1], values.ElementAtOrDefault(upper - 1));
        var to = thresholds[upper];
        var toValue = values.ElementAtOrDefault(upper);
        if (to == from)
            return toValue;
        var share = (double)(amount - from) / (to - from);
        return (int)Math.Ceiling((share * toValue) + (fromValue * (1 - share)));
    }

    public void Init(string resourcesJson) =>
        InitWithArray(JsonConvert.DeserializeObject<ResourceStaticModel[]>(resourcesJson) ?? []);

    /// <summary>Takes these definitions and resets their amounts to the initial ones.</summary>
    public void InitWithArray(IEnumerable<ResourceStaticModel> definitions)
    {
        foreach (var definition in definitions)
        {
            _definitions[definition.Id] = definition;
            Set(definition.Id, definition.Initial);
        }
    }

    public void Set(string resource, int amount) => _resources[resource] = amount;

    public int Get(string resource) => _resources.GetValueOrDefault(resource);

    public ResourceStaticModel? GetDefinition(string resource) => _definitions.GetValueOrDefault(resource);

    public bool Spend(string resource, int amount)
    {
        if (amount < 0 || amount > Get(resource))
            return false;
        Set(resource, Get(resource) - amount);
        return true;
    }

    public bool Store(string resource, int amount)
    {
        if (amount < 0)
            return false;
        Set(resource, Get(resource) + amount);
        return true;
    }

    public int GetPremium() => Get(GetPremiumId());

    public string GetPremiumId() => _definitions.Values.LastOrDefault(definition => definition.Premium)?.Id ?? "";

    /// <exception cref="KeyNotFoundException">The resource has no definition; pricing it at 0 would give it away.</exception>
    public int CalculateConversionToPremium(string resource, int amount)
    {
        if (amount < 0 || resource == None)
            return 0;
        var definition = _definitions[resource];
        return definition.InterpolateConversion
            ? InterpolatedValueByRange(amount, definition.PremiumConversionRange, definition.PremiumConversionValue)
            : ValueByRange(amount, definition.PremiumConversionRange, definition.PremiumConversionValue);
    }

    private static int LastReached(int[] thresholds, int amount) =>
        Array.FindLastIndex(thresholds, threshold => threshold <= amount);
}
