using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Dialogs.Characters;

namespace Billable.Firm.World.Figures;

/// <summary>Makes the portraits available as sprites. It belongs in the root container.</summary>
public sealed class FiguresInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<Portraits>();
        builder.Single<SpeakerPortraits>();
    }
}
