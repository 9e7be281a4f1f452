using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Data.Saves;
using Billable.Firm.Economy.Salaries;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Looks;
using Billable.Firm.Progression.Investigations;
using Billable.Framework.GameData.Saves;
using Billable.Modules.Away;

namespace Billable.Firm.Boot;

/// <summary>Binds the settings that a tool or a test may replace. It belongs in the root container.</summary>
public sealed class ZodGeneralSettingsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(new SaveSettings { NewestVersion = VendrelGamePersistentModel.CurrentVersion });
        builder.Single<ZodPeopleViewsPoolService.Settings>();
        builder.Single<AwayService.Settings>();
        builder.Single<BalanceSettings>();
        builder.Single<SeasonSettings>();
        builder.Single<InvestigationsSettings>();
    }
}
