using Billable.Firm.Data.Saves;
using Billable.Framework.GameData.Saves;

namespace Billable.Firm.Rooms.Improvements;

/// <summary>Says whether the save being loaded names tiers by their old ids.</summary>
public interface IZodZoneSaveDataService
{
    bool ShouldRecalculateImprovementTiers();
}

/// <inheritdoc/>
public sealed class ZodZoneSaveDataService(ISaveService saves) : IZodZoneSaveDataService
{
    public bool ShouldRecalculateImprovementTiers() => saves.Root.RecalculateZoneTiers;
}
