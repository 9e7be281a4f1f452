using Billable.Engine;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Visuals;

/// <summary>Tints a figure one way indoors and another outside, going by the trigger probe on its node.</summary>
public sealed class InteriorMaterialChanger : Component
{
    private const float OverlapRadius = 1f;

    private readonly HashSet<InteriorArea> _areasInside = [];
    private MaterialChanger? _materialChanger;

    public Rgba OutsideMaterial { get; init; } = Rgba.White;

    public Rgba InsideMaterial { get; init; } = Rgba.White;

    /// <summary>A mesh whose node has one of these in its name keeps its own tint.</summary>
    public IReadOnlyList<string> MaterialExcludeWords { get; init; } = [];

    public void Initialize()
    {
        _areasInside.Clear();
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
        foreach (var volume in Stage.Get<Colliders>().OverlapSphere(Transform.Position, OverlapRadius))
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
        if (volume.Node.Get<InteriorArea>() is { } area && _areasInside.Add(area))
            Refresh();
    }

    private void OnExited(BoxCollider volume)
    {
        if (volume.Node.Get<InteriorArea>() is { } area && _areasInside.Remove(area))
            Refresh();
    }
}
