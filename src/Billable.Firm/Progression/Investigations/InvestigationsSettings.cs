namespace Billable.Firm.Progression.Investigations;

/// <summary>A switch for looking the research tree over.</summary>
public sealed class InvestigationsSettings
{
    /// <summary>The menu also lists the investigations whose reputation or rooms are missing.</summary>
    public bool ShowAllInvestigations { get; set; }
}
