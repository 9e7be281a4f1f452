using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.GameData.Saves;

/// <summary>
/// Binds the save service for one kind of root. The game binds its generator and the <see cref="SaveSettings"/>.
/// </summary>
/// <param name="id">For a second service over the same file, which is then found only by this id.</param>
public sealed class SaveCoreInstaller<T>(string? id = null) : IInstaller
    where T : GamePersistentModelBase, new()
{
    public void Install(ContainerBuilder builder)
    {
        if (id is null)
            builder.Single<ISaveService, SaveService<T>>();
        else
            builder.Single<ISaveService, SaveService<T>>(id);
        builder.Single<GameSaveSerializerService<T>>();
        builder.Single<ISaveRemoteService, SaveRemoteServiceCore>();
    }
}
