using Billable.Firm.People.Clients;

namespace Billable.Firm.People.Staff;

/// <summary>Treats seasonal clients in their beds.</summary>
// TODO: claim and treat patients, once there are seasons.
public sealed class ICUWorkerController(ZodPeopleModel model) : EmployeeController(model);

/// <summary>One of an ambulance's crew, who wheels a patient to an office.</summary>
// TODO: ride the ambulance and queue with the patient, once there are emergencies.
public sealed class ParamedicController(ZodPeopleModel model) : EmployeeController(model)
{
    public ClientController? AssignedPatient { get; set; }
}
