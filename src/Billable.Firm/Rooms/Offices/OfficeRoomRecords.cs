using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.Saves;
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Offices;

/// <summary>The live state of an office.</summary>
public sealed class OfficeRoomModel(string id, ZodZoneStaticModel template) : ZodZoneModel(id, template);

/// <summary>What an office saves. Its client and lawyer are saved with the other people.</summary>
public sealed class OfficeRoomPersistentModel : ImprovementZonePersistentModel
{
    [JsonProperty("hasProcedure")]
    public bool HasProcedure { get; set; }

    [JsonProperty("procedure")]
    public ProcedurePersistentModel Procedure { get; set; } = new();

    [JsonProperty("usualWait")]
    public float UsualWait { get; set; }

    [JsonProperty("usualWaitForCourier")]
    public float UsualWaitForCourier { get; set; }

    [JsonProperty("usualWaitForStock")]
    public float UsualWaitForStock { get; set; }
}
