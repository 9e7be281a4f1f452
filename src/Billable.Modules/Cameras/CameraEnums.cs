namespace Billable.Modules.Cameras;

/// <summary>What moves the camera rig at present.</summary>
public enum enumStatus
{
    NONE,

    /// <summary>Following a drag.</summary>
    SWIPE,

    /// <summary>Gliding on after a drag.</summary>
    INTERTIA,

    /// <summary>Easing towards a target.</summary>
    AUTOMOVE,
}

/// <summary>The axes along which the rig is dragged and limited.</summary>
public enum enumAxis
{
    BOTH,
    HORIZONTAL,
    VERTICAL,
}

/// <summary>The sides on which the rig is past its limits.</summary>
[Flags]
public enum eSide
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 4,
    Down = 8,
}
