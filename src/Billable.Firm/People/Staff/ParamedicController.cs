using Billable.Firm.People.Clients;

namespace Billable.Firm.People.Staff;

/// <summary>One of an ambulance's crew, who wheels a patient to an office.</summary>
// TODO: ride the ambulance and queue with the patient, once there are emergencies.
public sealed class ParamedicController(ZodPeopleModel model) : EmployeeController(model)
{
    public ClientController? AssignedPatient { get; set; }
}
