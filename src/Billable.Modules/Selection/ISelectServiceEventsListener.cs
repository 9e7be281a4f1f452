using Billable.Engine.Tree;

namespace Billable.Modules.Selection;

/// <summary>The game's reaction to a tap on a room or a person.</summary>
public interface ISelectServiceEventsListener
{
    void OnSceneObjectSelected(Node sceneObject);
}
