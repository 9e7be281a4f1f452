/*
 * Registers four UI adapters and an attribute format provider with the container, through one
 * Single call per type.
 */
namespace Billable.Firm.Menus.Lawyers;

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
