using Billable.Firm.Progression.Vips;

namespace Billable.Simulation.Soaking;

/// <summary>Weighs each prize of money against what the firm earns at that time, since a prize of seconds is none.</summary>
public sealed class PrizeWatch(SoakRun run)
{
    public void Note(string kind, string name, double money)
    {
        var minutes = money / run.Personnel.Offices.Sum(office => office.FeesOfLastMinute);
        if (run.IsVerbose)
            run.Diary.Note($"{kind} {name} pays {money:N0}, {minutes:N1} min");
    }

    /// <summary>The bot takes no VIP's money, but notes how much it would be.</summary>
    public void LookForVips()
    {
        var service = run.Firm.Get<ZodVipService>();
        if (service.VipControllers.FirstOrDefault(vip => vip.Model.Status == ZodVipModel.eStatus.AVAILABLE) is not { } vip)
            return;
        Note("VIP", "", vip.GetRewardAmount());
        vip.Dismiss();
    }
}
