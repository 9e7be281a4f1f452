using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Models;
using Billable.Engine.Tree;
using Billable.Firm.People.Looks;

namespace Billable.Firm.People.Paramedics;

/// <summary>A paramedic's body, with the wheelchair that they push.</summary>
public sealed class ParamedicView : ZodPeopleView
{
    private const string WheelChairModel = "held_wheelchair";
    private const string WalkTypeParameter = "walkType";

    // Slower than other people, since the chair swings round with them.
    private const float DegreesPerSecond = 360;

    [Inject]
    private readonly ContentFolder _content = null!;

    private Node? _patient;
    private Node? _patientsParent;

    public ParamedicView(Node visualHolder)
        : base(visualHolder)
    {
        RotationSpeed = DegreesPerSecond;
        Puffs = true;
    }

    // Beside the figure, not in it: the figure is exchanged, and its animator would move the client's limbs too.
    private Node WheelChair => field ??= AddWheelChair();

    public void SetWheelChairActive(bool value)
    {
        WheelChair.Active = value;
        Animator?.SetInteger(WalkTypeParameter, value ? 1 : 0);
    }

    public void SitInChair(Transform patientTransform)
    {
        SetWheelChairActive(true);
        _patient = patientTransform.Node;
        _patientsParent = _patient.Parent;
        _patient.SetParent(WheelChair);
        patientTransform.LocalPosition = Vector3.Zero;
        patientTransform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>The client is left standing where the chair is.</summary>
    public void EmptyChair()
    {
        if (_patient is null)
        {
            Log.Error("Error: Trying to unmount a patient but is not mounted.");
            return;
        }

        if (_patient.IsAlive)
            _patient.SetParent(_patientsParent, keepWorldPlacement: true);
        _patient = null;
        _patientsParent = null;
    }

    private Node AddWheelChair()
    {
        var chair = Node.AddChild("WheelChair");
        chair.Add(new MeshView(ModelLibrary.Of(_content).GetMesh(WheelChairModel)));
        chair.Transform.LocalPosition = VisualData?.TrolleyAnchor.Transform.LocalPosition ?? Vector3.Zero;
        return chair;
    }
}
