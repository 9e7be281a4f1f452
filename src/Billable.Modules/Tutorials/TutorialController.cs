/*
 * Joins one tutorial's view and script to the progress service and the events listener. Subclasses
 * decide when it is due or pointless, which facts the script gets and which events it follows.
 * Start subscribes, enables the view and fills in the script's variables; Finish undoes this and
 * records completion. The injected fields are set after construction, so a subclass constructor
 * must not use IsCompleted, Complete or CompleteStep.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;

namespace Billable.Modules.Tutorials;

/// <summary>The rules of one tutorial: when it is due, when it has become pointless and what its script must know.</summary>
public abstract class TutorialController(ITutorialView view)
{
    [Inject]
    private readonly ITutorialProgressService _progressService = null!;

    [Inject]
    private readonly ITutorialEventsListener _eventsListener = null!;

    private bool _isSubscribedToEvents;

    public string Id => view.TutorialId;

    public bool IsPlaying { get; private set; }

    public bool IsCompleted => _progressService.IsCompleted(Id);

    /// <summary>Writes into the machine the facts that let its script skip what the player has already done.</summary>
    public abstract void SetVariables(IFsm controller);

    public abstract bool ShouldStart();

    /// <summary>Whether the tutorial counts as done without being played.</summary>
    public abstract bool ShouldBeCompleted();

    public void Initialize() => view.Initialize();

    public void Dispose() => view.Dispose();

    public virtual void Start()
    {
        SubscribeToEvents();
        view.Enable();
        SetVariables(view.Fsm);
        // Set last, so the tutorial does not count as playing if an earlier step throws.
        IsPlaying = true;
    }

    public void Finish()
    {
        view.Disable();
        UnSubscribeToEvents();
        IsPlaying = false;
        Complete();
    }

    /// <summary>
    /// Can be called for a tutorial that was not played. Progress is recorded before the listener
    /// hears of it, so the listener can already rely on the new state. The listener is told on
    /// repeated calls too.
    /// </summary>
    public void Complete()
    {
        _progressService.Complete(Id);
        _eventsListener.OnTutorialFinished(Id);
    }

    public void CompleteStep(int step)
    {
        _progressService.CompleteStep(Id, step);
        _eventsListener.OnTutorialStepCompleted(Id, step);
    }

    public void OnGameplayEventTriggered(string eventId) => view.Fsm.SendEvent(eventId);

    public void SendEvent(string eventName) => view.SendEvent(eventName);

    public void SubscribeToEvents()
    {
        // Dropping any earlier subscription first keeps a second Start from attaching the handlers
        // twice.
        UnSubscribeToEvents();
        SubscribeToEventsInternal();
        _isSubscribedToEvents = true;
    }

    public void UnSubscribeToEvents()
    {
        // The subclass is asked to unsubscribe only after it has subscribed, so extra calls do no
        // harm.
        if (_isSubscribedToEvents)
            UnSubscribeToEventsInternal();
        _isSubscribedToEvents = false;
    }

    protected abstract void SubscribeToEventsInternal();

    protected abstract void UnSubscribeToEventsInternal();

    protected static void SetSceneObjectReference(IFsm? controller, string name, Node? reference)
    {
        // A missing machine, name or node is passed over silently, and the script's variable keeps
        // its earlier value.
        if (controller is null || string.IsNullOrEmpty(name) || reference is null)
            return;
        controller.SetGameObject(name, reference);
        Log.Info($"#Tutorial# Set {name} to {reference.Name}");
    }
}
