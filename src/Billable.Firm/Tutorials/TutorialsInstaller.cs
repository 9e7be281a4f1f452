using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Dialogs;

namespace Billable.Firm.Tutorials;

/// <summary>Binds the tutorials and the dialogs they speak through.</summary>
public sealed class TutorialsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<TutorialsService>();
        builder.Single<ZodTutorialProgressService>();
        builder.Single<ZodTutorialsHelper>();
        builder.Single<DialogService>();
    }
}
