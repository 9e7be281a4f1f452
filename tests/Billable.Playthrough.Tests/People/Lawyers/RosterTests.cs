/*
 * Checks the rules behind the roster without tapping through menus: assigning, saving, salaries,
 * the chance of a yes, the draft and the daily training offers. Tests tune the globals so that
 * expected numbers can be worked out by hand, then question LawyersSystem, LawyerDraftSystem or
 * the hiring service directly. Where something must outlast the session, the state is noted, the
 * firm restarted and the state read again.
 */
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Rooms.Offices;
using Billable.Simulation;
using Newtonsoft.Json;

namespace Billable.Playthrough.Tests.People.Lawyers;

public sealed class RosterTests : LawyerTest
{
    [Fact]
    public void ALawyerTakenOffACaseLeavesNoJobBehind()
    {
        var lawyer = Firm.OpenForBusiness();
        var office = Firm.Room<OfficeRoomController>(Office);
        var successor = Firm.HireLawyer();
        Firm.PlayUntil(() => lawyer.ZoneTimedJob.CurrentJob is { Progress: > 0.5f });
        var job = lawyer.ZoneTimedJob.CurrentJob!;

        Lawyers.AssignLawyerToOffice(successor, office);
        // Noted once the successor has taken over. By the time their own job is nearly done, the
        // abandoned one must still stand at this value, which shows that nothing goes on advancing
        // it.
        var progress = job.Progress;
        Firm.PlayUntil(() => successor.ZoneTimedJob.CurrentJob is { Progress: > 0.9f });

        Assert.Null(lawyer.ZoneTimedJob.CurrentJob);
        Assert.Null(lawyer.Office);
        Assert.Null(lawyer.BaseView);
        Assert.Equal(progress, job.Progress);
        Assert.Equal(2, Lawyers.HiredLawyers.Count);
    }

    [Fact]
    public void ARestartKeepsTheRosterAndUndoesNoRefusal()
    {
        var lawyer = Firm.Endow(Firm.HireLawyer(Office), "SHARK", "SPEED_READING").LawyerModel;
        lawyer.Greedy = true;
        lawyer.SetState(eLawyerHappinessState.ANGRY);
        Draft.GenerateCandidates();
        // An offer of 0 is certain to be refused and one of 1000 to be accepted, so the draft
        // holds one refusal and one hire when it is saved.
        Assert.False(Draft.DraftCandidates[0].MakeOffer(0));
        Assert.True(Draft.DraftCandidates[1].MakeOffer(1000));
        // Gives the third candidate a salary of their own, so that the price compared after the
        // restart depends on more than the defaults.
        Draft.DraftCandidates[2].Candidate.LawyerModel.BaseSalary = 999;
        var before = Snapshot();
        var price = Lawyers.GetLawyerIdealSalary(Draft.DraftCandidates[2].Candidate);

        Firm.Restart();

        Assert.Equal(before, Snapshot());
        // A refusal must survive the restart, so even the sum that won the other candidate fails
        // here.
        Assert.False(Draft.DraftCandidates[0].MakeOffer(1000));
        // The accepted candidate has left the draft, so the one who stood at index 2 now stands at
        // index 1.
        Assert.Equal(price, Lawyers.GetLawyerIdealSalary(Draft.DraftCandidates[1].Candidate));
        Assert.Equal(eRarity.EPIC, Firm.Room<OfficeRoomController>(Office).Lawyer!.LawyerModel.Rarity);

        string Snapshot()
        {
            // Serialised to one string, so that nested records are compared by value and not by
            // reference.
            var record = Lawyers.GeneratePersistentData();
            return JsonConvert.SerializeObject((record.HiredLawyers, record.LawyerDraft.Candidates));
        }
    }

    [Fact]
    public void TheIdealSalaryFollowsRarityAndNeverFallsForAHiredLawyer()
    {
        var lawyer = Firm.HireLawyer();
        // A salary of 1 lies under the floor of 3, so the floor and the rarity decide the first
        // two results. At 500 the present salary takes over, and greed lifts it to 500 × 1.5 =
        // 750.
        lawyer.LawyerModel.BaseSalary = 1;
        Tune("RARE_RARITY_SALARY_MULTIPLIER", 2);
        Tune("DOCTOR_MIN_SALARY", 3);
        Tune("DOCTOR_GREEDINESS_MULTIPLIER", 1.5f);

        Assert.Equal(3, Ideal("SPEED_READING"));
        Assert.Equal(4 * Ideal("ROUNDS_UP"), Ideal("ROUNDS_UP", "FAST_TALKER", "BILLS_LUNCH", "SPEED_READING"));
        lawyer.LawyerModel.BaseSalary = 500;
        lawyer.LawyerModel.Greedy = true;
        Assert.Equal(750, Ideal("ROUNDS_UP"));

        float Ideal(params string[] attributes) => Lawyers.GetLawyerIdealSalary(Firm.Endow(lawyer, attributes));
    }

    [Fact]
    public void TheChanceOfAYesRisesTowardsTheIdealSalary()
    {
        Tune("DOCTOR_MIN_SALARY", 200);
        Tune("CHANCE_RENEW_SAME_SALARY", 0.2f);
        Tune("COUNTEROFFER_VALUE", 0.5f);
        var hired = Firm.Endow(Firm.HireLawyer());
        var hiring = Get<ILawyerHiringSystem>();
        var candidate = Firm.Endow(Draft.DraftCandidates[^1].Candidate);
        hired.LawyerModel.BaseSalary = 100;

        // A candidate's chance is the offer's share of the ideal 200, held at 1: 100 gives 0.5 and
        // 300 gives 1.
        Assert.Equal([0, 0.5, 1], Chances(candidate, 0, 100, 300));
        // A hired lawyer refuses less than the present 100. From there the chance climbs from 0.2
        // to 1 at 200, so 150 gives 0.2 + 0.8 × 0.5 = 0.6.
        Assert.Equal([0, 0.2, 0.6, 1], Chances(hired, 90, 100, 150, 200));
        // The counteroffer lies half of the way from 100 to 200.
        Assert.Equal(150, hiring.GetCounterOffer(hired));

        // Rounded because the globals are floats, and 0.2f is not quite 0.2 as a double.
        double[] Chances(LawyerController lawyer, params float[] offers) =>
            [.. offers.Select(offer => Math.Round(hiring.GetHiringChance(offer, lawyer), 3))];
    }

    [Fact]
    public void OnlyARaiseOfMiddlingSizeIsAnsweredWithAnother()
    {
        Tune("DOCTOR_MIN_SALARY", 200);
        Tune("COUNTEROFFER_MIN_RANGE", 0.2f);
        Tune("COUNTEROFFER_MAX_RANGE", 0.8f);
        Tune("CHANCE_COUNTEROFFER", 1);
        var lawyer = Firm.Endow(Firm.HireLawyer());
        lawyer.LawyerModel.BaseSalary = 100;

        // The range of 0.2 to 0.8 spans offers from 120 to 180 between the salary of 100 and the
        // ideal of 200. So 130 and 170 are countered, while 110 falls below it and 190 above.
        Assert.Equal(
            [eOfferState.REFUSED, eOfferState.COUNTEROFFER, eOfferState.COUNTEROFFER, eOfferState.REFUSED],
            new float[] { 110, 130, 170, 190 }.Select(AnswerOtherThanYes)
        );

        // Any raise may be taken, so it is offered until it is not.
        eOfferState AnswerOtherThanYes(float offer) =>
            Enumerable
                .Range(0, 1000)
                .Select(_ => Get<ILawyerHiringSystem>().MakeRenewOffer(offer, lawyer))
                .First(answer => answer != eOfferState.ACCEPTED);
    }

    [Fact]
    public void TheDraftRenewsItselfAndOffersNoTalentOfAnUnbuiltRoom()
    {
        var seen = new HashSet<string>();
        for (var renewal = 0; renewal < 60; renewal++)
        {
            // Ticks past the end of the timer so that the draft renews itself. Sixty rounds give
            // rare talents a fair chance to turn up.
            Draft.Tick(Draft.TimeLeft() + 5);
            Assert.All(
                Draft.DraftCandidates,
                entry => Assert.Distinct(entry.Candidate.LawyerModel.Attributes.Select(owned => owned.StaticModel))
            );
            seen.UnionWith(
                Draft.DraftCandidates.SelectMany(
                    entry => entry.Candidate.LawyerModel.Attributes,
                    (_, owned) => owned.StaticModel.Id
                )
            );
        }

        // Shows that talents were really gathered; with an empty set the next check would pass for
        // nothing.
        Assert.Contains("ROUNDS_UP", seen);
        Assert.DoesNotContain(seen, id => id.StartsWith("H02_", StringComparison.Ordinal) || id.Contains("HACKING"));
    }

    [Fact]
    public void TrainingOffersLastTheDayAcrossARestart()
    {
        Firm.HireLawyer();
        var offers = Offers();

        Firm.Restart();
        Assert.Equal(offers, Offers());

        // A full day of 86,400 seconds passes while the firm is closed, after which all three
        // offers must be new.
        Firm.Restart(secondsClosed: 86_400);
        Assert.Equal(3, Offers().Except(offers).Count());

        // Ids are compared because they can be matched across a restart.
        string[] Offers() =>
            [
                .. Get<IAttributeDailyDraft>()
                    .GetDailyAttributeUpgrades(OnlyLawyer.LawyerModel.UniqueId)
                    .Select(offer => offer.UniqueID),
            ];
    }
}
