using Billable.Firm.Rooms.Saves;
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Deliveries;

/// <summary>Which storage rooms a courier fetches from. Saved by number.</summary>
public enum eDocumentsToRetrieve
{
    ALL,
    PARALEGAL,
    ARCHIVE,
    DETECTIVE,
}

/// <summary>The live state of a delivery booth.</summary>
public sealed class DeliveryBoothModel(string id, ZodZoneStaticModel template) : ZodZoneModel(id, template)
{
    public eDocumentsToRetrieve DocumentsToRetrieve { get; set; }
}

/// <summary>What a delivery booth saves.</summary>
public sealed class DeliveryBoothPersistentModel : ImprovementZonePersistentModel
{
    [JsonProperty("documentsToRetrieve")]
    public eDocumentsToRetrieve DocumentsToRetrieve { get; set; }
}
