/*
 * Keeps replacement clips by the name of the clip they replace, and builds the animator's
 * controller anew from the base controller and that map. OnCreated first takes in the replacements
 * of a controller that already has some, so later rebuilds keep them.
 */
using Billable.Engine.Animation;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Modules.Animators;

/// <summary>Has its node's animator play other clips in place of some of its controller's. The game does not use it.</summary>
public sealed class AnimationsChanger : Component
{
    private readonly OrderedDictionary<string, AnimationClip> _overrides = [];

    private Animator Animator => Node.Require<Animator>();

    /// <summary>
    /// Goes back to the original behind an overridden controller, so rebuilds do not stack and a
    /// removed override gives way to the original clip.
    /// </summary>
    private AnimatorController BaseController => Animator.Controller.Source?.Original ?? Animator.Controller;

    public void ChangeNodeAnimation(string nodeName, AnimationClip clip)
    {
        if (BaseController.FindState(nodeName) is not { } state)
        {
            Log.Error($"Unable to change animation of node {nodeName}, no node with that name found in animator.");
            return;
        }

        AddOverride(state.Clip, clip);
        ApplyOverrides();
    }

    /// <summary>Takes effect at the next <see cref="ApplyOverrides"/>.</summary>
    public void AddOverride(AnimationClip originalClip, AnimationClip overrideClip) =>
        _overrides[originalClip.Name] = overrideClip;

    public void RemoveOverride(AnimationClip overrideClip)
    {
        // Without a match the default pair has a null key, so nothing is rebuilt. If one clip
        // replaces several, only the first match is removed.
        if (_overrides.FirstOrDefault(pair => pair.Value == overrideClip).Key is { } original && _overrides.Remove(original))
            ApplyOverrides();
    }

    public void ApplyOverrides() =>
        Animator.Controller = BaseController.WithClips($"{BaseController.Name} (Override)", _overrides);

    protected override void OnCreated()
    {
        if (Animator.Controller.Source is not { } source)
            return;
        foreach (var (original, clip) in source.Replacements)
            _overrides[original] = clip;
    }
}
