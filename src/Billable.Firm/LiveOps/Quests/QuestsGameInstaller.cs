/*
 * Registers the quests module and the firm's quest services in the container.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Binds the quests module and the firm's side of it.</summary>
public sealed class QuestsGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        // Autofac resolves a service to its latest registration, so a firm type registered below
        // wins wherever the module offers the same service.
        builder.Install(new QuestsInstaller());
        builder.Single<ZodQuestSystem>();
        builder.Single<ZodQuestPersistentService>();
        builder.Single<ZodQuestEventListener>();
        builder.Single<ZodQuestSystemEventsListener>();
        builder.Single<UIQuestsAdapter>();
    }
}
