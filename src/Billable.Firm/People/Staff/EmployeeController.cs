namespace Billable.Firm.People.Staff;

/// <summary>A member of the support staff, who works in one booth or station.</summary>
public class EmployeeController(ZodPeopleModel model) : ZodPeopleController(model)
{
    public override bool IsKnownByName => true;

    /// <summary>Runs while the employee still has their room.</summary>
    public virtual void Fired() { }

    protected override ZodPeoplePersistentModel GeneratePersistentModel() => new EmployeePersistentModel();
}
