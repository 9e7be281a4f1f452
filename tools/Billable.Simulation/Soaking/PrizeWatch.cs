using Billable.Firm.Progression.Vips;

namespace Billable.Simulation.Soaking;

/// <summary>Weighs each prize of money against the fees of that time: it should be worth minutes, not seconds or hours.</summary>
public sealed class PrizeWatch(SoakRun run)
{
    // Before then a prize is a small part of the next purchase, so that it does not rush the first lessons.
    private const double OpeningSeconds = 1800;

    private readonly Dictionary<string, List<double>> _minutes = [];

    public void Note(string kind, string name, double money)
    {
        var minutes = money / run.Personnel.Offices.Sum(office => office.FeesOfLastMinute ?? 0);
        if (run.IsVerbose)
            run.Diary.Note($"{kind} {name} pays {money:N0}, {minutes:N1} min");
        if (run.Diary.Now > OpeningSeconds && double.IsFinite(minutes))
            (_minutes.TryGetValue(kind, out var known) ? known : _minutes[kind] = []).Add(minutes);
    }

    /// <summary>The bot takes no VIP's money, but notes how much it would be.</summary>
    public void LookForVips()
    {
        var vips = run.Firm.Get<ZodVipService>().VipControllers;
        if (vips.FirstOrDefault(vip => vip.Model.Status == ZodVipModel.eStatus.AVAILABLE) is not { } vip)
            return;
        Note("VIP", "", vip.GetRewardAmount());
        vip.Dismiss();
    }

    public IEnumerable<string> Judge()
    {
        foreach (var (kind, minutes) in _minutes)
        {
            run.Diary.Note($"{kind}: {minutes.Count} prizes of money, each worth {minutes.Average():N1} minutes of fees");
            if (minutes.Average() is < 1 or > 10)
                yield return $"A prize of the kind '{kind}' is not worth one to ten minutes of fees.";
        }
    }
}
