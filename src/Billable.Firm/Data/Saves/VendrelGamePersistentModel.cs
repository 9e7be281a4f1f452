using Newtonsoft.Json;

namespace Billable.Firm.Data.Saves;

/// <summary>The save root: the firm-wide records and one entry for each building.</summary>
public sealed class VendrelGamePersistentModel : FirmPersistentModelBase
{
    public const int CurrentVersion = 3;

    /// <summary>Absent from a file of the older, single-office format.</summary>
    [JsonProperty("vendrels", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public VendrelCitiesPersistentModel Vendrels
    {
        get => field ??= new();
        set
        {
            field = value;
            HasBuildings = true;
        }
    }

    public bool HasBuildings { get; private set; }

    public bool RecalculateZoneTiers => Version == 1;
}
