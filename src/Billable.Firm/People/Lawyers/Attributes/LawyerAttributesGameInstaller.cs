using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.People.Lawyers.Attributes;

public sealed class LawyerAttributesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<AttributeGenerator>();
        builder.Single<LawyerAttributeGenerator>();
        builder.Single<AttributeDailyDraft>();
    }
}
