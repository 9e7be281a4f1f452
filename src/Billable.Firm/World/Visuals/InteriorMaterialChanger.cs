using Billable.Engine;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery;

namespace Billable.Firm.World.Visuals;

/// <summary>Tints a figure one way indoors and another outside, going by the trigger probe on its node.</summary>
public sealed class InteriorMaterialChanger : Component
{
    private readonly HashSet<InteriorArea> _areasInside = [];
    private MaterialChanger? _materialChanger;

    public Rgba OutsideMaterial { get; init; } = Rgba.White;

    public Rgba InsideMaterial { get; init; } = Rgba.White;

    /// <summary>A mesh whose node has one of these in its name keeps its own tint.</summary>
    public IReadOnlyList<string> MaterialExcludeWords { get; init; } = [];

    /// <summary>Gives a figure's node the firm's lamplight, and the probe by which doors and interiors notice it.</summary>
    public static InteriorMaterialChanger AddTo(Node figure)
    {
        figure.Add<TriggerProbe>();
        return figure.Add(new InteriorMaterialChanger { InsideMaterial = Viewpoint.Lamplight });
    }

    public void Initialize()
    {
        Dispose();
        _materialChanger = new MaterialChanger(Node.FindAll<MeshView>(includeInactive: true));
        Refresh();
    }

    public void Dispose()
    {
        _materialChanger?.ResetMaterial();
        _materialChanger = null;
        _areasInside.Clear();
    }

    public void Refresh() =>
        _materialChanger?.ChangeMaterial(_areasInside.Count > 0 ? InsideMaterial : OutsideMaterial, MaterialExcludeWords);

    /// <summary>Looks around afresh, for a figure that was placed instead of walking in.</summary>
    public void ForceOverlap()
    {
        _areasInside.Clear();

        // No further than the probe reaches: it would never report leaving an area that it had not entered.
        foreach (var volume in Stage.Get<Colliders>().OverlapSphere(Transform.Position, Node.Require<TriggerProbe>().Radius))
            OnEntered(volume);
    }

    protected override void OnCreated()
    {
        var probe = Node.Require<TriggerProbe>();
        probe.Entered += OnEntered;
        probe.Exited += OnExited;
    }

    private void OnEntered(BoxCollider volume)
    {
        if (volume.Node.Get<InteriorArea>() is { } area && _areasInside.Add(area) && _areasInside.Count == 1)
            Refresh();
    }

    private void OnExited(BoxCollider volume)
    {
        if (volume.Node.Get<InteriorArea>() is { } area && _areasInside.Remove(area) && _areasInside.Count == 0)
            Refresh();
    }
}
