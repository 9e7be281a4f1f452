using Billable.Engine.Tree;
using Billable.Modules.SceneParts;

namespace Billable.Modules.Zones;

/// <summary>Aids for code that builds a scene of zone views.</summary>
public static class ZoneViewAuthoring
{
    /// <summary>Takes the folder, and the prefix from the name of the first resource in it.</summary>
    public static void OnPrefabFolderPathChanged(this ZoneView view, string folderPath, Resources resources)
    {
        view.PrefabFolder = folderPath;
        view.PrefabPrefix = resources.NamesIn(folderPath) is [var first, ..] ? PrefabFolderData.UpToLastUnderscore(first) : "";
    }

    /// <summary>Previews one visual of a view that has no zone yet.</summary>
    public static Node? Inspector_LoadPrefab(this ZoneView view, string suffix) =>
        new PrefabCollectionLoader(view.PrefabFolder, view.PrefabPrefix, view.Node).Load(suffix);

    /// <summary>Numbers the scene's views of this view's template, by their names and then their parents' names.</summary>
    public static void Inspector_GenerateIds(this ZoneView view, Node scene)
    {
        var siblings = scene
            .FindAll<ZoneView>()
            .Where(other => other.TemplateId == view.TemplateId)
            .OrderBy(other => other.Node.Name, StringComparer.Ordinal)
            .ThenBy(other => other.Node.Parent?.Name, StringComparer.Ordinal);
        foreach (var (index, sibling) in siblings.Index())
            sibling.Id = $"{view.TemplateId}_{index + 1}";
    }

    public static void OnHasZoomPointChanged(this ZoneView view, bool hasZoomPoint)
    {
        if (hasZoomPoint)
        {
            view.ZoomPoint ??= view.Node.AddChild("ZoomPoint").Add<ZoneZoomPoint>();
            return;
        }

        view.ZoomPoint?.Node.Destroy();
        view.ZoomPoint = null;
    }
}
