using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Modules.SceneParts;

/// <summary>Keeps one exchangeable child under a node, copied from the resource "folder/prefix_suffix".</summary>
public sealed class PrefabCollectionLoader(string folderPath, string prefix, Node containerInScene) : IDisposable
{
    /// <summary>The piece on show. One that already stands under the container is adopted.</summary>
    public Node? InstanceInScene { get; private set; } =
        containerInScene.Children.FirstOrDefault(child => child.Name.Contains(prefix, StringComparison.Ordinal));

    private Resources Resources => containerInScene.Stage.Get<Resources>();

    public Node? Load(string suffix)
    {
        var name = NameOf(suffix);
        if (InstanceInScene?.Name == name)
            return InstanceInScene;
        Unload();
        return Place(name, Resources.Find(PathOf(name)));
    }

    public async Future<Node?> LoadAsync(string suffix)
    {
        var name = NameOf(suffix);
        if (InstanceInScene?.Name == name)
            return InstanceInScene;
        Unload();
        var template = await Resources.FindAsync(PathOf(name));
        // Another load may have ended in the meantime.
        Unload();
        return containerInScene.IsAlive ? Place(name, template) : null;
    }

    public void Unload()
    {
        if (InstanceInScene is not { } piece)
            return;
        InstanceInScene = null;
        // A destroyed node lasts until the frame ends; switched off, it is not found or scanned beside its successor.
        piece.Active = false;
        piece.Destroy();
    }

    public void Dispose() => Unload();

    private string NameOf(string suffix) => prefix.EndsWith('_') ? prefix + suffix : $"{prefix}_{suffix}";

    private string PathOf(string name) =>
        folderPath.Length == 0 || folderPath.EndsWith('/') ? folderPath + name : $"{folderPath}/{name}";

    private Node? Place(string name, Template? template)
    {
        if (template is null)
        {
            Log.Error($"No prefab found at path {PathOf(name)}");
            return null;
        }

        var piece = template.Build();
        piece.Name = name;
        piece.Transform.LocalPosition = Vector3.Zero;
        piece.Transform.LocalRotation = Quaternion.Identity;
        InstanceInScene = piece;
        return containerInScene.AddChild(piece);
    }
}
