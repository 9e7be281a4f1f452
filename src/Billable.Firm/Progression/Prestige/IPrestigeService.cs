namespace Billable.Firm.Progression.Prestige;

/// <summary>The stars earned in the loaded building.</summary>
public interface IPrestigeService
{
    /// <summary>-1 before <see cref="Initialize"/>.</summary>
    int CurrentPrestige { get; }

    void Initialize(int cityLevel);

    void RefreshPrestige();

    void AddStar();
}
