namespace Billable.Firm.People.Staff;

/// <summary>A member of the support staff, who works in one booth or station.</summary>
public class EmployeeController(ZodPeopleModel model) : ZodPeopleController(model)
{
    /// <summary>Runs while the employee still has their room.</summary>
    public override bool IsKnownByName => true;

    public virtual void Fired() { }

    protected override ZodPeoplePersistentModel GeneratePersistentModel() => new EmployeePersistentModel();
}
