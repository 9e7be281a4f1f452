using Newtonsoft.Json;

namespace Billable.Firm.People.Staff;

/// <summary>The hired staff of one building.</summary>
public sealed class EmployeesSystemPersistentModel
{
    [JsonProperty("hiredEmployees")]
    public List<EmployeePersistentModel> HiredEmployees { get; set; } = [];
}

/// <summary>One saved employee.</summary>
public class EmployeePersistentModel : ZodPeoplePersistentModel;

/// <summary>A saved courier. The format has a place for the plan, which stays empty: it is made afresh after loading.</summary>
public sealed class DeliveryWorkerPersistentModel : EmployeePersistentModel
{
    [JsonProperty("assignmentModel")]
    public DeliveryWorkerAssignmentPersistentModel? AssignmentModel { get; set; }
}

/// <summary>The stored shape of a courier's plan.</summary>
public sealed class DeliveryWorkerAssignmentPersistentModel
{
    [JsonProperty("assignedOfficesDeliveries")]
    public OrderedDictionary<string, OrderedDictionary<string, int>>? AssignedOfficesDeliveries { get; set; }

    [JsonProperty("pendingDocumentsToRetrieve")]
    public OrderedDictionary<string, int>? PendingDocumentsToRetrieve { get; set; }

    [JsonProperty("retrievedDocuments")]
    public HashSet<string>? RetrievedDocuments { get; set; }
}
