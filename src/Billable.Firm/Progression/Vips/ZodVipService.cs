using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Prestige;

namespace Billable.Firm.Progression.Vips;

/// <summary>
/// The VIPs on their way or waiting. Only money that the player has earned is saved: each start begins a new wait, unless
/// somebody comes back with that.
/// </summary>
public sealed class ZodVipService
{
    public const string VIP_ID = "VIP_MONEY";

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IPrestigeRankProvider _ranks = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly ZodVipEventsListener _listener = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private readonly List<ZodVipController> _vips = [];

    public IReadOnlyList<ZodVipController> VipControllers => _vips;

    /// <summary>What those who wait for room in the vault have yet to pay.</summary>
    public double EarnedMoney => _vips.Where(static vip => vip.Model.IsRewardEarned).Sum(static vip => vip.GetRewardAmount());

    public void Initialize() => Dispose();

    public void Dispose()
    {
        _vips.ForEach(vip => vip.Dispose());
        _vips.Clear();
    }

    public void Tick(float deltaTime)
    {
        for (var i = 0; i < _vips.Count; i++)
            _vips[i].Tick(deltaTime);
    }

    /// <summary>Sends a VIP at once with money that the player has earned, but not taken yet.</summary>
    public void BringBack(double money)
    {
        if (money > 0)
            Add(new ZodVipModel(_design.GetVip(VIP_ID) ?? new(), delay: 0, (float)money) { IsRewardEarned = true });
    }

    public ZodVipController? CreateDefaultVip() => CreateVip(VIP_ID);

    public ZodVipController? CreateVip(string staticModelId)
    {
        if (_design.GetVip(staticModelId) is not { } row)
            return null;
        var reward = (_ranks.GetCurrentPrestigeRankStaticModel()?.VipAmount ?? 0) * (1 + _bonuses.GetGlobalProfitsBonus());
        return Add(new ZodVipModel(row, row.InitialDelay + Draw(row.Delay), Draw(row.Multiplier) * reward));
    }

    public void RemoveVip(ZodVipController vip)
    {
        vip.Dispose();
        _vips.Remove(vip);
    }

    private ZodVipController Add(ZodVipModel model)
    {
        var vip = new ZodVipController(model, _listener);
        _vips.Add(vip);
        return vip;
    }

    private float Draw(float[] choices) => choices.Length == 0 ? 0 : _dice.Pick(choices);
}
