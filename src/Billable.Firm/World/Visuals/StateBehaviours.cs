using Billable.Engine.Diagnostics;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Modules.Animators;
using Billable.Modules.People;

namespace Billable.Firm.World.Visuals;

/// <summary>Shows the first node of each name for as long as the state lasts.</summary>
public class ShowChildObjects(params IReadOnlyList<string> objectNames) : StateBehaviour
{
    protected virtual IEnumerable<string> ObjectNames => objectNames;

    protected override void OnStateEnter(string state) => Switch(true);

    protected override void OnStateExit(string state) => Switch(false);

    private void Switch(bool active)
    {
        foreach (var name in ObjectNames)
            Node.Find(name, includeInactive: true)?.Active = active;
    }
}

/// <summary>The kind of room that a patient needs, numbered as the animator's "illness" is.</summary>
public enum eMedicalRoom
{
    CONSULTATION,
    RX,
    SURGERY,
}

/// <summary>The nodes to show on a patient who needs one kind of room.</summary>
public sealed record ObjectData(eMedicalRoom MedicalRoom, params IReadOnlyList<string> ObjectNames);

/// <summary>Shows the nodes that go with a patient's illness for as long as the state lasts. The game does not use it.</summary>
public sealed class ShowPatientChildObjects(params IReadOnlyList<ObjectData> objects) : ShowChildObjects
{
    protected override IEnumerable<string> ObjectNames =>
        objects.Where(data => data.MedicalRoom == MedicalRoom).SelectMany(data => data.ObjectNames);

    private eMedicalRoom MedicalRoom =>
        (eMedicalRoom)Animator.GetInteger("illness") is var room && Enum.IsDefined(room) ? room : default;
}

/// <summary>Switches off the children of the first node of each name as the state begins. The game does not use it.</summary>
public sealed class DisableChildObjects(params IReadOnlyList<string> objectNames) : StateBehaviour
{
    protected override void OnStateEnter(string state)
    {
        foreach (var child in objectNames.SelectMany(name => Node.Find(name, includeInactive: true)?.Children ?? []))
            child.Active = false;
    }
}

/// <summary>Starts the state after a random wait, so that identical props do not move in step.</summary>
public sealed class AnimatorPlayRandomTime(float minTimeWait = 0f, float maxTimeWait = 1f) : StateBehaviour
{
    protected override void OnStateEnter(string state)
    {
        Animator.Speed = 0f;
        Stage.Routines.After(Stage.Get<Dice>().Range(minTimeWait, maxTimeWait), () => Animator.Speed = 1f);
    }
}

/// <summary>Hears from an <see cref="AnimationFinishedInformer"/> on its node or below it.</summary>
public interface IAnimationFinishedListener
{
    void OnAnimationFinished();
}

/// <summary>Reports the end of the state to the listeners on its node or, when there are none, to all above it.</summary>
public abstract class FinishedInformer<TListener>(Action<TListener> inform) : StateBehaviour
{
    protected override void OnStateExit(string state)
    {
        var listeners = Node.Components.OfType<TListener>().ToList();
        for (var above = listeners.Count == 0 ? Node.Parent : null; above is not null; above = above.Parent)
            listeners.AddRange(above.Components.OfType<TListener>());
        if (listeners.Count == 0)
            Log.Warning("No listeners attached. Attach a listener or remove this state behaviour.");
        listeners.ForEach(inform);
    }
}

/// <summary>Reports the end of the state to a scene view.</summary>
public sealed class AnimationFinishedInformer()
    : FinishedInformer<IAnimationFinishedListener>(static listener => listener.OnAnimationFinished());

/// <summary>Reports the end of the state to a person's view. The game does not use it.</summary>
public sealed class PeopleAnimationFinishedInformer()
    : FinishedInformer<IPeopleAnimationEventsListener>(static listener => listener.OnAnimationFinished());
