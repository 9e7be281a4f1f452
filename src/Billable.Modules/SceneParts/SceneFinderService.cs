using Autofac;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Modules.SceneParts;

/// <summary>How a freshly loaded scene hands its parts to the code: by the tag of an active node.</summary>
public interface ISceneFinderService
{
    T? FindImplementationWithTag<T>(string tag, bool inject = false)
        where T : class;
}

/// <inheritdoc cref="ISceneFinderService"/>
public sealed class SceneFinderService(Stage stage, Injector injector) : ISceneFinderService
{
    public T? FindImplementationWithTag<T>(string tag, bool inject = false)
        where T : class
    {
        var node = stage.Root.FindTagged(tag).FirstOrDefault();
        if (node?.Get<T>() is { } part)
            return inject ? injector.Inject(part) : part;
        Log.Error($"FATAL: Unable to find gameobject with tag {tag}{(node is null ? "" : $" with type {typeof(T).FullName}")}");
        return null;
    }
}

/// <summary>Binds the scene finder.</summary>
public sealed class SceneFinderModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<SceneFinderService>();
}
