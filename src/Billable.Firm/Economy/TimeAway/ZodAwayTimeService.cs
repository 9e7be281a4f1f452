using Billable.Engine.Injection;
using Billable.Firm.Data.Saves;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Modules.Away;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>Time away runs, without a limit, from when the loaded building was last saved.</summary>
public sealed class ZodAwayTimeService : IAwayTimeService
{
    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    public int GetCurrentTime() => _clock.Time;

    public int CalculateTimeAwayStartTime() => StampOf(CityStaticModelsService.CityToId(_saves.Root.CityLevel));

    /// <summary>How much of the absence from the loaded building the player spent in another one.</summary>
    public int CalculateTimePlayedElsewhere() =>
        Math.Max(0, StampOf(_saves.Root.Vendrels.CurrentVendrelId) - CalculateTimeAwayStartTime());

    public int CalculateTimeAwayLimit() => int.MaxValue;

    public bool HasUnlimitedTime() => true;

    private int StampOf(string building) => _saves.Root.Vendrels.Vendrels.GetValueOrDefault(building)?.Timestamp ?? 0;
}
