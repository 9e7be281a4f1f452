/*
 * Registers five adapters of the lawyer menus with the Autofac container, each by its concrete
 * type, so that the container can supply them to one another and to the menus.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;

namespace Billable.Firm.Ui.Menus.Lawyers;

/// <summary>Binds the adapters of the lawyer menus.</summary>
public sealed class LawyerMenusInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<UILawyerAdapter>();
        builder.Single<LawyerSystemUIAdapter>();
        builder.Single<UILawyerAttributesAdapter>();
        builder.Single<UIAttributeFormatProvider>();
        builder.Single<UIGachaSpinAdapter>();
    }
}
