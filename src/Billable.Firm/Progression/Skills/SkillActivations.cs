/*
 * Models how a cast on a room runs out. The base class keeps a maximum and a remainder, and each
 * subclass lowers the remainder by uses or by time, or ignores it. The owner calls Tick and
 * EffectApplied on every kind, and the hooks that do not matter to a kind do nothing.
 */
namespace Billable.Firm.Progression.Skills;

/// <summary>The running effect of one skill on one room.</summary>
public abstract class SkillActivation(string zoneId, float maximum)
{
    public string ZoneId => zoneId;

    public float MaximumCharges { get; } = maximum;

    public float RemainingCharges { get; protected set; } = maximum;

    public virtual bool Done => RemainingCharges <= 0;

    public virtual void EffectApplied() { }

    public virtual void Tick(float deltaTime) { }

    public SkillActivationPersistentModel GeneratePersistentData() =>
        new() { ZoneId = zoneId, RemainingCharges = RemainingCharges };

    /// <summary>
    /// The maximum is not in the record; it comes from the constructor, at the skill's level when
    /// the cast is rebuilt.
    /// </summary>
    public virtual void LoadPersistentData(SkillActivationPersistentModel record) => RemainingCharges = record.RemainingCharges;
}

/// <summary>Ends after a number of uses.</summary>
public sealed class ChargesSkillActivation(string zoneId, int uses) : SkillActivation(zoneId, uses)
{
    public override void EffectApplied() => RemainingCharges--;

    /// <summary>
    /// Uses are whole numbers, so a saved 2.7 becomes 2.
    /// </summary>
    public override void LoadPersistentData(SkillActivationPersistentModel record) =>
        RemainingCharges = MathF.Truncate(record.RemainingCharges);
}

/// <summary>Ends after a number of seconds.</summary>
public sealed class TimeSkillActivation(string zoneId, float seconds) : SkillActivation(zoneId, seconds)
{
    /// <summary>
    /// The remainder can fall below zero, which Done also accepts as spent.
    /// </summary>
    public override void Tick(float deltaTime) => RemainingCharges -= deltaTime;
}

/// <summary>Ends as soon as its effect has been applied.</summary>
public sealed class InstantSkillActivation(string zoneId) : SkillActivation(zoneId, 0)
{
    private bool _applied;

    /// <summary>
    /// The remainder starts at 0, so the base test would call the cast done before its effect had
    /// been applied.
    /// </summary>
    public override bool Done => _applied;

    public override void EffectApplied() => _applied = true;
}
