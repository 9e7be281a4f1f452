/*
 * Registers the hiring rules, the draft templates and the candidate list for injection into one
 * another.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>Binds the hiring of lawyers.</summary>
public sealed class LawyerDraftGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<LawyerHiringSystem>();
        builder.Single<LawyerDraftService>();
        builder.Single<LawyerDraftSystem>();
    }
}
