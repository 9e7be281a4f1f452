/*
 * Holds the casts of one skill that are in effect and tells the listener when one ends.
 * SkillController adds casts and passes on time and uses; a cast that runs out is taken away by
 * the next Tick, not at the moment of its last use. Removals go through Remove, so each one is
 * reported.
 */
using Billable.Engine.Diagnostics;

namespace Billable.Firm.Progression.Skills;

/// <summary>The running casts of one skill, at most one on each room.</summary>
public sealed class SkillActivationSubController(SkillController skill, ISkillsEventsListener listener)
{
    private readonly List<SkillActivation> _activations = [];

    public IReadOnlyList<SkillActivation> Activations => _activations;

    public SkillActivation? Find(string zoneId)
    {
        foreach (var activation in _activations)
        {
            if (activation.ZoneId == zoneId)
                return activation;
        }

        return null;
    }

    /// <summary>From 1 at the cast down to 0.</summary>
    public float RemainingEffectOnZone(string zoneId) =>
        Find(zoneId) is { MaximumCharges: > 0 } activation
            ? Math.Clamp(activation.RemainingCharges / activation.MaximumCharges, 0, 1)
            : 0;

    internal void Add(SkillActivation activation)
    {
        // A spent cast stays until the next tick, and the room may be cast on again before that.
        if (Find(activation.ZoneId) is { } spent)
            Remove(spent);
        _activations.Add(activation);
    }

    internal void Tick(float deltaTime)
    {
        foreach (var activation in _activations)
            activation.Tick(deltaTime);
        // Removal waits until the loop above is over, since changing the list inside it would
        // throw. The search starts afresh each time, so the listener may change the list too.
        while (_activations.Find(static activation => activation.Done) is { } spent)
            Remove(spent);
    }

    internal void EffectApplied(string zoneId)
    {
        if (Find(zoneId) is not { } activation)
        {
            Log.Warning($"Tried to retrieve an activation that does not exist: skillID = {skill.Id}, zoneID = {zoneId}");
            Log.Warning($"No activation registered for zone id {zoneId}");
            return;
        }

        // This may spend the cast, but it stays in the list until Tick finds it done.
        activation.EffectApplied();
        listener.OnSkillEffectApplied(skill, zoneId);
    }

    internal void Clear()
    {
        while (_activations.Count > 0)
            Remove(_activations[0]);
    }

    private void Remove(SkillActivation activation)
    {
        // Taken out before the listener hears of it, so a refresh made in the callback no longer
        // finds the cast.
        _activations.Remove(activation);
        listener.OnDeactivated(skill, activation.ZoneId);
    }
}
