using Billable.Firm.Data.Saves;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Modules.Away;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>Time away runs, without a limit, from when the loaded building was last saved.</summary>
public sealed class ZodAwayTimeService(ISaveService saves, ITimeProvider clock) : IAwayTimeService
{
    public int GetCurrentTime() => clock.Time;

    public int CalculateTimeAwayStartTime() => StampOf(CityStaticModelsService.CityToId(saves.Root.CityLevel));

    /// <summary>How much of the absence from the loaded building the player spent in another one.</summary>
    public int CalculateTimePlayedElsewhere() =>
        Math.Max(0, StampOf(saves.Root.Vendrels.CurrentVendrelId) - CalculateTimeAwayStartTime());

    public int CalculateTimeAwayLimit() => int.MaxValue;

    public bool HasUnlimitedTime() => true;

    private int StampOf(string building) => saves.Root.Vendrels.Vendrels.GetValueOrDefault(building)?.Timestamp ?? 0;
}
