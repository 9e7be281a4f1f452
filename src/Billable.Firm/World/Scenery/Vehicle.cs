using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Drawing;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery;

/// <summary>
/// The van or helicopter of a bay. Its animator outlives a change of look, so an upgrade does not cut a trip short.
/// </summary>
public sealed class Vehicle : Component
{
    private const string DustModel = "dustRing";

    private readonly Node _shown;
    private readonly MeshView _body;
    private readonly Mesh[] _looks;
    private readonly Animator _animator;

    /// <summary>Makes the nodes that the clips in content/animation/vehicles move.</summary>
    internal Vehicle(VehiclePlan plan, ZoneArt art, AnimatorController moves)
    {
        _looks = [.. plan.Looks.Select(art.Prop)];
        var root = new Node("Vehicle");
        _shown = root.AddChild(new Node("Shown") { Active = false });

        var mover = _shown.AddChild("Mover");
        mover.Add(new BlobShadow { Radius = 1.3f, Stretch = 1.7f });
        _body = mover.AddChild("Body").Add(new MeshView(_looks[0]));
        _body.Node.AddPoint("Spinner", plan.SpinnerAt).Add(new MeshView(art.Prop(plan.Spinner)));
        _shown.AddChild(new Node("Dust") { Active = false }).Add(new MeshView(art.Prop(new Reference(DustModel, default))));

        _animator = root.Add(new Animator(moves));
        root.Add(this);
    }

    /// <summary>Whether it is pulling out or in.</summary>
    public bool IsManoeuvring => _animator.CurrentState is { Name: "leave" or "comeback" };

    /// <summary>An unbuilt bay, of look 0, has no vehicle to show.</summary>
    public void ShowLook(int look)
    {
        _shown.Active = look > 0;
        _body.Mesh = _looks[Math.Clamp(look, 1, _looks.Length) - 1];
    }
}
