/*
 * Registers the attribute generators, the daily draft and the training courses with the container,
 * through Single, so that other classes can have them injected.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>Binds the drawing of lawyers' attributes.</summary>
public sealed class LawyerAttributesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<AttributeGenerator>();
        builder.Single<LawyerAttributeGenerator>();
        builder.Single<AttributeDailyDraft>();
        builder.Single<TrainingCourses>();
    }
}
