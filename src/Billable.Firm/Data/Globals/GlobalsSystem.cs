using Billable.Engine.Diagnostics;
using Billable.Firm.Data.Design;

namespace Billable.Firm.Data.Globals;

/// <summary>The firm's tunable constants, by the keys of <see cref="VendrelGlobalsConstants"/>.</summary>
public interface IGlobalsSystem
{
    int GetInt(string id);

    float GetFloat(string id);

    string GetString(string id);

    bool GetBool(string id);

    /// <summary>The label of each hiring chance by its threshold, highest first.</summary>
    OrderedDictionary<float, string> GetHireProbabilityDictionary();
}

/// <summary>Reads the design data. A missing key is logged and reads as zero, false or empty.</summary>
public sealed class GlobalsSystem(RuvAdevOzorudOvezo design) : IGlobalsSystem
{
    private static readonly GlobalStaticModel Missing = new();
    private static readonly string[] HireProbabilities = ["HIGHEST", "HIGH", "MEDIUM", "LOW", "LOWEST", "NONE"];

    public int GetInt(string id) => Row(id).IntValue;

    public float GetFloat(string id) => Row(id).FloatValue;

    public string GetString(string id) => Row(id).StringValue;

    public bool GetBool(string id) => Row(id).BoolValue;

    public OrderedDictionary<float, string> GetHireProbabilityDictionary() =>
        new(
            HireProbabilities
                .Select(band => Row($"HIRE_PROBABILITY_{band}"))
                .Select(row => KeyValuePair.Create(row.FloatValue, row.StringValue))
        );

    private GlobalStaticModel Row(string id)
    {
        if (design.Globals.TryGetValue(id, out var row))
            return row;

        Log.Error($"Couldn't find static global with id \"{id}\"");
        return Missing;
    }
}
