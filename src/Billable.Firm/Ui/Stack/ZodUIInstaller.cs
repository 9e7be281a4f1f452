using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.Ui.Stack;

/// <summary>Binds a scene's UI system, its services and its menu controllers, each controller with all its interfaces.</summary>
public sealed class ZodUIInstaller(ZodUISystem uiSystem) : IInstaller
{
    /// <summary>By default every controller of the firm.</summary>
    public IEnumerable<Type> Controllers { get; init; } =
        typeof(ZodUIInstaller)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IMenuController)));

    public void Install(ContainerBuilder builder)
    {
        builder.Install(new DIUIInstaller(uiSystem), new ButtonShouldSendEventsInstaller());
        builder.Install(new DIColorLibraryInstaller());
        builder.Instance(uiSystem);
        builder.Single<PseudoPriceConversionService>();
        builder.Single<UIEventsListener>();
        foreach (var controller in Controllers)
            builder.Single(controller);
    }
}
