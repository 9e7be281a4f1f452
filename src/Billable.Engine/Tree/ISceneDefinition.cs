using Autofac;

namespace Billable.Engine.Tree;

/// <summary>A scene that can be loaded by name. Bind it in the root container or in a scene that loads it.</summary>
public interface ISceneDefinition
{
    string Name { get; }

    /// <summary>Adds the scene's nodes under a root that is still inert, and its services to the scene's own container.</summary>
    void Build(Node root, ContainerBuilder builder);
}
