/*
 * Looks up a template by id and builds the model class that its controller type needs, with
 * services injected. ZodPeopleControllerFactory later casts the model to that class, so the two
 * must stay in step.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Modules.People;

namespace Billable.Firm.People;

/// <summary>Makes the model that a template's controller type calls for.</summary>
public sealed class ZodPeopleModelFactory(IPeopleStaticModelsService templates, Injector injector) : IPeopleModelFactory
{
    public PeopleModel? CreateModel(int id, string templateId)
    {
        if (templates.FindPeopleStaticModel(templateId) is not ZodPeopleStaticModel template)
        {
            Log.Error($"Failed to create people model {id}. No static model {templateId} found.");
            // An unknown template, or one of another class, gives no model, so callers must handle
            // null.
            return null;
        }

        // Types without a model class of their own, the empty one included, get a plain
        // ZodPeopleModel.
        return injector.Inject<ZodPeopleModel>(
            template.ControllerType switch
            {
                "ClientController" => new ClientModel(id, template),
                "LawyerController" => new LawyerModel(id, template),
                _ => new ZodPeopleModel(id, template),
            }
        );
    }
}
