namespace Billable.Firm.People.Staff;

/// <summary>Treats seasonal clients in their beds.</summary>
// TODO: claim and treat patients, once there are seasons.
public sealed class ICUWorkerController(ZodPeopleModel model) : EmployeeController(model);
