using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>Binds the firm's rule for drags that start on a button.</summary>
public sealed class ButtonShouldSendEventsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) =>
        builder.Single<IButtonShouldSendEventsService, ZodButtonShouldSendEventsService>();
}
