using Billable.Firm.Progression.Skills;

namespace Billable.Simulation.Appraising;

/// <summary>How a stored firm is changed before it is run.</summary>
/// <param name="Skill">Cast whenever it has recharged.</param>
public sealed record Condition(Action<FirmDriver> Change, eSkillType? Skill = null);
