namespace Billable.Firm.Progression.Reputation;

/// <summary>Empty: reputation follows from the stars. Saves carry the record all the same.</summary>
public sealed class ReputationPersistentModel;
