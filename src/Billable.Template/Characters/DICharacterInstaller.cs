/*
 * Registers CharacterFactory in the Autofac container, so that other services can have it
 * injected.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Templates.Characters;

/// <summary>Binds the making of characters.</summary>
public sealed class DICharacterInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<CharacterFactory>();
}
