/*
 * Keeps flags in memory as a dictionary of contexts, each with its own dictionary of ids, and
 * exchanges them with the save through FlagsPersistentModel. Initialize empties the store, so it
 * has to run before LoadPersistentData, not after.
 */
namespace Billable.Firm.Data.Flags;

/// <summary>Saved yes-or-no flags, grouped by context: what has already been shown or revealed once.</summary>
public interface IFlagsProviderService
{
    void Initialize();

    void Dispose();

    void SetFlag(string context, string flagID);

    bool GetFlag(string context, string flagID);

    /// <summary>Sets the flag and answers what it was before.</summary>
    bool GetAndSetFlag(string context, string flagID);

    void ResetAllFlags(string context);

    FlagsPersistentModel GeneratePersistentData();

    void LoadPersistentData(FlagsPersistentModel model);
}

/// <inheritdoc/>
public sealed class FlagsProviderService : IFlagsProviderService
{
    public const string GLOBAL_CONTEXT = "GLOBAL";
    public const string ALERTS_CONTEXT = "ALERTS";

    private OrderedDictionary<string, OrderedDictionary<string, bool>> _flags = [];

    public void Initialize() => _flags.Clear();

    public void Dispose() => _flags.Clear();

    public void SetFlag(string context, string flagID)
    {
        if (!_flags.TryGetValue(context, out var flags))
        {
            flags = [];
            _flags[context] = flags;
        }

        // A flag is only ever set to true; it goes back to false by being removed with its context
        // or with the whole store.
        flags[flagID] = true;
    }

    /// <summary>
    /// An unknown context or id reads as false, and asking adds nothing.
    /// </summary>
    public bool GetFlag(string context, string flagID) =>
        _flags.TryGetValue(context, out var flags) && flags.GetValueOrDefault(flagID);

    public bool GetAndSetFlag(string context, string flagID)
    {
        // Read before SetFlag, so the first call answers false and later ones true.
        var wasSet = GetFlag(context, flagID);
        SetFlag(context, flagID);
        return wasSet;
    }

    public void ResetAllFlags(string context) => _flags.GetValueOrDefault(context)?.Clear();

    /// <summary>
    /// Copies the outer dictionary only: the model shares the flags inside each context with this
    /// service.
    /// </summary>
    public FlagsPersistentModel GeneratePersistentData() => new() { Flags = new(_flags) };

    public void LoadPersistentData(FlagsPersistentModel model) => _flags = new(model.Flags);
}
