/*
 * Follows a firm along its main course: a first paid case, documents, a restart in mid-case and
 * travel between two buildings. Tests play until a statistics counter or a job's progress reaches
 * a value, so a stalled step shows up as a wait that is not met. Counters of the second building
 * carry the prefix H02_.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers;
using Billable.Framework.GameData.Statistics;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>A firm from its first hire to its second building.</summary>
public sealed class MainRoadTests : FirmTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    private double Earned => Get<ICurrencyService>().MoneyController.GetLifeTimeAmount();

    [Fact]
    public void AClientQueuesIsServedAndPays()
    {
        Firm.OpenForBusiness();
        var before = Earned;

        Firm.PlayUntil(() => Count("TRAFFIC_PROCEDURES_FINISHED") == 1);

        Assert.True(Earned >= before + 60);
    }

    [Fact]
    public void DocumentsAreMadeShelvedAndDeliveredForACaseThatNeedsThem()
    {
        Firm.Build(Office, level: 2);
        Firm.OpenForBusiness();
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.PlayUntil(() => Count("PARALEGAL_GENERATED") > 0);
        // Documents exist by now, but nobody has been hired to carry them, so none may have
        // arrived.
        Assert.Equal(0, Count("PARALEGAL_DELIVERED"));

        Firm.HireStaff("DELIVERY_BOOTH_01");
        Firm.PlayUntil(() => Count("PARALEGAL_DELIVERED") > 0);
        var finished = Count("TOTAL_PROCEDURES_FINISHED");
        Firm.PlayUntil(() => Count("TOTAL_PROCEDURES_FINISHED") >= finished + 3);
    }

    [Fact]
    public void ARestartInTheMiddleOfACaseResumesIt()
    {
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => CaseProgress() > 0.4f);

        Firm.Restart();
        // Progress reads 0 until the lawyer has a job again, so this waits for the job before
        // checking it. A case begun anew would be caught below 0.4.
        Firm.PlayUntil(() => CaseProgress() > 0, limitSeconds: 10);

        Assert.InRange(CaseProgress(), 0.4f, 1f);
        Firm.PlayUntil(() => Count("TOTAL_PROCEDURES_FINISHED") == 1, limitSeconds: 10);

        // Single throws unless exactly one lawyer is hired, and a lawyer without a job counts as
        // 0.
        float CaseProgress() => Get<LawyersSystem>().HiredLawyers.Values.Single().ZoneTimedJob.CurrentJob?.Progress ?? 0;
    }

    [Fact]
    public void TravelThereAndBackKeepsBothBuildingsAndClientsAreServedInBoth()
    {
        Firm.OpenForBusiness();
        Firm.Build("MONEY_VAULT_01", level: 3);
        Firm.SetMoney(1234);

        Firm.Travel(2);
        Assert.Empty(Get<LawyersSystem>().HiredLawyers);
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Count("H02_TOTAL_PROCEDURES_FINISHED") > 0);
        // Read from the save while the second building is open: what is earned there must not
        // touch the first one's 1234.
        Assert.Equal(1234, Firm.Save.Vendrels.Vendrels["OFFICE_01"].Currencies["money"].Amount);

        Firm.Travel(1);
        Firm.Collect();
        Assert.Equal(3, Firm.Room("MONEY_VAULT_01").Model.Level);
        Assert.Single(Get<LawyersSystem>().HiredLawyers);
        Firm.PlayUntil(() => Count("TOTAL_PROCEDURES_FINISHED") > 0);

        Firm.Travel(2);
        Firm.Collect();
        Firm.Restart();
        var served = Count("H02_TOTAL_PROCEDURES_FINISHED");
        // Needs at least two more cases after the restart.
        Firm.PlayUntil(() => Count("H02_TOTAL_PROCEDURES_FINISHED") > served + 1);
    }

    private int Count(string key) => Get<IStatisticsSystem>().GetInt(key);
}
