/*
 * Pairs the fixed design row of an investigation with the state that changes in play. The setters
 * are internal, so code in other assemblies can only read that state.
 */
namespace Billable.Firm.Progression.Investigations;

/// <summary>Where one investigation stands: locked, running, paused or unlocked for good.</summary>
public sealed class InvestigationModel(InvestigationStaticModel staticModel)
{
    public InvestigationStaticModel StaticModel => staticModel;

    public string Id => staticModel.Id;

    public string VendrelRelated => staticModel.VendrelRelated;

    public bool IsUnlocked { get; internal set; }

    public bool InProgress { get; internal set; }

    public float UnlockTimeLeft { get; internal set; }

    public bool IsPaused { get; internal set; }
}
