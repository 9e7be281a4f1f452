using Billable.Engine.Animation;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>Plays a vehicle's pulling out and in, and says when it is over.</summary>
public sealed class AmbulanceAnimationSubController(AmbulanceController ambulance)
{
    public const string LeaveAnimation = "leave";
    public const string ComebackAnimation = "comeback";

    private Animator? _animator;
    private string? _awaitedState;
    private Action? _onEnded;

    /// <summary>Without an animator it is over at once, so that the trip still goes on.</summary>
    public void PlayAnimation(string name, Action onEnded)
    {
        StopWaiting();
        _animator ??= ambulance.View?.AmbulanceContainer.Find<Animator>();
        if (_animator is null)
        {
            Log.Error("No animator associated to ambulance view.");
            onEnded();
            return;
        }

        _animator.Play(name);
        _awaitedState = name;
        _onEnded = onEnded;
        _animator.StateExited += OnStateExited;
    }

    public void Dispose() => StopWaiting();

    private void OnStateExited(AnimatorState state)
    {
        if (state.Name != _awaitedState)
            return;

        StopWaiting();
        _onEnded?.Invoke();
    }

    private void StopWaiting() => _animator?.StateExited -= OnStateExited;
}
