using System.Numerics;
using Billable.Engine.Paths;
using Billable.Engine.Tree;

namespace Billable.Modules.Walk;

/// <summary>Anything that walks.</summary>
public interface INavigationUnit
{
    Vector3 Position { get; set; }

    Quaternion Rotation { get; set; }

    /// <summary>Metres a second.</summary>
    float Speed { get; set; }

    /// <summary>Degrees a second.</summary>
    float RotationSpeed { get; }

    bool IsMoving { get; set; }

    Transform Transform { get; }

    Seeker? PathfindingSeeker { get; }
}

/// <summary>Hears how a unit's walk goes.</summary>
public interface INavigationEventsListener
{
    void OnNavigationCompleted();

    /// <summary>
    /// At the start of every segment, the first included. On straight ones it is the listener that turns the unit.
    /// </summary>
    void OnNavigationSegmentCompleted(Vector3 directionNextPoint);

    void OnNavigationError(string errorMessage);
}
