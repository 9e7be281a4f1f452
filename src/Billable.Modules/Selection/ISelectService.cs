using Billable.Engine.Tree;

namespace Billable.Modules.Selection;

/// <summary>Turns taps on the world into selections. Its filter is the interface's own, so a lock narrows both.</summary>
public interface ISelectService
{
    string? ObjectNameFilter { get; }

    void Initialize();

    void Dispose();

    /// <summary>Lets only the node of this name be selected; a name that no node bears blocks everything.</summary>
    void Lock(string? objectName);

    void Unlock();
}

/// <summary>The game's reaction to a tap on a room or a person.</summary>
public interface ISelectServiceEventsListener
{
    void OnSceneObjectSelected(Node sceneObject);
}
