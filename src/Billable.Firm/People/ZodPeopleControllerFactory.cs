/*
 * Turns a model into the matching controller and has the injector supply its services.
 * CreateController reads the controller type from the template, New picks the class and checks the
 * model's kind, and a mismatch is logged and gives null. The type strings must agree with those in
 * ZodPeopleModelFactory, which decides the model class that New then expects.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.People.IntensiveCare;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Paramedics;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Modules.People;

namespace Billable.Firm.People;

/// <summary>Makes the controller that a template's controller type names.</summary>
public sealed class ZodPeopleControllerFactory(Injector injector) : IPeopleControllerFactory
{
    public PeopleController? CreateController(PeopleModel model)
    {
        // Null when the template is not a ZodPeopleStaticModel. A null, empty or unknown type
        // falls to the last case in New and gives a plain ZodPeopleController.
        var type = (model.Template as ZodPeopleStaticModel)?.ControllerType;
        // Injection follows construction, so constructors cannot use injected fields. A
        // "ClientController" type with a model that is not a ClientModel fails here, for example.
        if (New(type, model) is { } controller)
            return injector.Inject(controller);

        Log.Error(
            $"Failed to create controller for people with controllerType = {type}. "
                + "Model provided could not be casted correctly."
        );
        return null;
    }

    /// <summary>The bare person, without their services. Null when the model is of another kind.</summary>
    public static ZodPeopleController? New(string? type, PeopleModel model) =>
        type switch
        {
            "ClientController" => model is ClientModel client ? new ClientController(client) : null,
            "LawyerController" => model is LawyerModel lawyer ? new LawyerController(lawyer) : null,
            "EmployeeController" => model is ZodPeopleModel staff ? new EmployeeController(staff) : null,
            "ICUWorkerController" => model is ZodPeopleModel nurse ? new ICUWorkerController(nurse) : null,
            "ParamedicController" => model is ZodPeopleModel paramedic ? new ParamedicController(paramedic) : null,
            "DeliveryController" => model is ZodPeopleModel courier ? new DeliveryWorkerController(courier) : null,
            "PatientZeroController" => model is ZodPeopleModel first ? new PatientZeroController(first) : null,
            _ => model is ZodPeopleModel plain ? new ZodPeopleController(plain) : null,
        };
}
