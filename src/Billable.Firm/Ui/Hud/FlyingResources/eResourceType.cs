namespace Billable.Firm.Ui.Hud.FlyingResources;

/// <summary>What a reward is made of.</summary>
public enum eResourceType
{
    GEMS,
    MONEY,
    TOKENS,
    SEASON_POINTS,
}
