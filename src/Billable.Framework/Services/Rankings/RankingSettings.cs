namespace Billable.Framework.Services.Rankings;

/// <summary>For how many seconds a received ranking counts as fresh. The game does not use it.</summary>
public sealed class RankingSettings
{
    public float ExpirationDuration { get; init; } = 1800f;
}
