/*
 * Checks the balance between playing and being away, the odds shown for an offer in the second
 * building, and the ledger that soak runs use to account for money.
 */
using Billable.Firm.Ui.Menus.Lawyers;
using Billable.Firm.World.Buildings;
using Billable.Simulation;
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.Economy;

public sealed class EconomyTests : FirmTest
{
    [Fact]
    public void TimeAwayIsWorthHavingButLessThanPlaying()
    {
        const int Seconds = 300;
        Firm.OpenForBusiness();
        // A minute of play gets business going, so the measured stretch does not include the slow
        // start.
        Firm.Play(60);
        Firm.SetMoney(0);
        Firm.Play(Seconds);
        var played = Firm.Money;

        Firm.SetMoney(0);
        Firm.BeAway(Seconds);
        Firm.Collect();

        Assert.InRange(Firm.Money / played, 0.15, 0.6);
    }

    [Fact]
    public void TheSecondBuildingsOwnResearchShowsTheOddsOfAnOffer()
    {
        Firm.Travel(2);
        var lawyer = Firm.HireLawyer();
        var adapter = Get<UILawyerAdapter>();
        Assert.DoesNotContain("%", adapter.GetHireProbabilityText(1, lawyer));

        // The id depends on the current building, so it is asked for after the travel.
        var id = Get<IVendrelDependantDataProvider>().GetIdByCurrentVendrel(UILawyerAdapter.DRAFT_PROBABILITY_INVESTIGATION_ID);
        Firm.Investigation(id).FinishInvestigation();

        Assert.Contains("%", adapter.GetHireProbabilityText(1, lawyer));
    }

    [Theory]
    [InlineData(10_000, "came from nowhere")]
    [InlineData(0, "went missing")]
    public void TheLedgerNoticesMoneyThatIsNotAccountedFor(double balance, string finding)
    {
        var ledger = new Ledger(Firm, new Personnel(Firm));
        ledger.Open();

        // This changes the balance behind the ledger's back. The rows need an opening balance
        // between 0 and 10,000.
        Firm.SetMoney(balance);

        Assert.Contains(finding, Assert.Throws<BrokenRuleException>(ledger.Audit).Message);
    }
}
