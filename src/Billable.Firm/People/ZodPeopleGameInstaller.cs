/*
 * Registers with Autofac what is needed to create, name, show and run the firm's people, followed
 * by the systems for clients.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Looks;
using Billable.Firm.People.Requests;

namespace Billable.Firm.People;

/// <summary>Binds the firm's people, with their views, looks and requests, and its clients.</summary>
public sealed class ZodPeopleGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodPeopleSystem>();
        builder.Single<ZodPeopleStaticModelsService>();
        // This factory and the controller factory branch on the same controller type strings, so a
        // new kind of person with its own model needs a case in both.
        builder.Single<ZodPeopleModelFactory>();
        builder.Single<ZodPeopleControllerFactory>();
        builder.Single<ZodPeopleNameService>();
        builder.Single<PeopleRequestsService>();
        builder.Single<ZodPeopleQueueTimeOutService>();

        // ZodPeopleController takes its looks and its money and heart effects from this group.
        builder.Single<PeopleVisualSettings>();
        builder.Single<ZodPeopleVisualsService>();
        builder.Single<ZodPeopleViewsPoolService>();
        builder.Single<PeopleEffects>();

        builder.Single<ClientsSystem>();
        builder.Single<ZodClientControllerIdProvider>();
        builder.Single<ClientsEventsListener>();
        builder.Single<ClientAlertBubbleViewPool>();
    }
}
