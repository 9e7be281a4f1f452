using Billable.Engine.Collision;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Visuals;

/// <summary>Holds a door open while anyone is inside the trigger volume on its node.</summary>
public sealed class DoorSensor : Component
{
    private readonly HashSet<TriggerProbe> _activators = [];

    /// <summary>By default the one on this node.</summary>
    public DoorView View
    {
        get => field ??= Node.Require<DoorView>();
        init;
    }

    public void Dispose() => _activators.Clear();

    protected override void OnCreated()
    {
        var area = Node.Require<BoxCollider>();
        area.ProbeEntered += OnEntered;
        area.ProbeExited += OnExited;
        View.Close();
    }

    // Only the first in and the last out move the door: playing "open" again would slam it shut on those inside.
    private void OnEntered(TriggerProbe probe)
    {
        if (_activators.Add(probe) && _activators.Count == 1)
            View.Open();
    }

    private void OnExited(TriggerProbe probe)
    {
        if (_activators.Remove(probe) && _activators.Count == 0)
            View.Close();
    }
}
