/*
 * Looks up the entered or exited state in AnimatorData and sets Active on the nodes below whose
 * names match its setups. Both callbacks share Apply and differ only in the action they select.
 * Missing data, or a state without an entry, logs a warning and changes nothing.
 */
using Billable.Engine.Animation;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using static Billable.Modules.Animators.AnimatorNodeData;

namespace Billable.Modules.Animators;

/// <summary>Switches the nodes below it on and off as its data says for each state. The game does not use it.</summary>
public sealed class AnimationChildManagement : Component, IAnimationStateListener, IAnimatorDataRelated
{
    public AnimatorData? AnimatorData { get; set; }

    public void OnAnimatorStateEntered(Animator animator, string state) => Apply(state, static setup => setup.OnEnter);

    public void OnAnimatorStateExited(Animator animator, string state) => Apply(state, static setup => setup.OnExit);

    private void Apply(string state, Func<ChildSetup, eAction> actionOf)
    {
        if (AnimatorData?.FindNodeDataByName(state) is not { } data)
        {
            Log.Warning($"No setup for node {state} found.");
            return;
        }

        foreach (var setup in data.Children.Where(setup => actionOf(setup) != eAction.Nothing))
        {
            // Inactive nodes are included, or a disabled child could not be found to enable it
            // again. Nothing is already filtered out, so whatever is not Enable here is Disable.
            foreach (var child in Node.Subtree(includeInactive: true).Skip(1).Where(child => child.Name == setup.ObjectName))
                child.Active = actionOf(setup) == eAction.Enable;
        }
    }
}
