using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Audio;

/// <summary>Binds music and sound. Both outlive scenes, so it belongs in the root container.</summary>
public sealed class AudioInstaller : IInstaller
{
    public MusicSettings MusicSettings { get; init; } = new();

    public void Install(ContainerBuilder builder)
    {
        builder.Instance(MusicSettings);
        builder.Single<ISoundService, SoundService>();
        builder.Single<IMusicService, MusicService>();
        builder.Single<SavedVolumes>();
    }

    // Sources play straight into the mixer, so the saved volumes must be on it before anyone asks for either service.
    private sealed class SavedVolumes(Injector injector) : IInitializable
    {
        public void Initialize()
        {
            injector.Resolve<ISoundService>();
            injector.Resolve<IMusicService>();
        }
    }
}
