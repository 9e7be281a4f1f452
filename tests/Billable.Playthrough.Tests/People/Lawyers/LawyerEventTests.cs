/*
 * Starts lawyer events, such as raise talks and gained or lost attributes, and checks the mood,
 * salary and roster they leave behind. Most tests call TryRun on DoctorEventsGenerateService to
 * bring an event up at once, then play its popup through Tap or Game and read the LawyerModel. One
 * test loads the events system with a chosen history instead and waits for an event to come by
 * itself. Chances are tuned to 0 or 1 where an outcome would otherwise depend on luck. The last
 * test opens no menu and compares the designs with the localised texts.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.People;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Lawyers.Events.Raises;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Firm.Ui.Menus.Lawyers.Events;
using Billable.Simulation;
using static Billable.Firm.People.Lawyers.eLawyerHappinessState;

namespace Billable.Playthrough.Tests.People.Lawyers;

public sealed class LawyerEventTests : LawyerTest
{
    /// <summary>
    /// Words separated by spaces, so that a row can append its own taps. Five steps down must make
    /// the offer low enough to be refused for certain.
    /// </summary>
    private const string Lowball = "Less Less Less Less Less Offer";

    // The lawyer earns 100 and hopes for 200, and takes nothing less; a salary of 0 means that they have left.
    [Theory]
    [InlineData(NEUTRAL, 0, "Offer", 200, HAPPY)]
    [InlineData(NEUTRAL, 0, "Decline", 100, ANGRY)]
    [InlineData(HAPPY, 0, "Decline", 100, NEUTRAL)]
    [InlineData(NEUTRAL, 0, Lowball, 100, NEUTRAL)]
    [InlineData(ANGRY, 0, Lowball, 0, ANGRY)]
    [InlineData(ANGRY, 0, "Decline Reject Offer", 200, HAPPY)]
    [InlineData(ANGRY, 0, "Decline Confirm", 0, ANGRY)]
    [InlineData(NEUTRAL, 1, Lowball + " AcceptCounter", 190, NEUTRAL)]
    [InlineData(NEUTRAL, 1, Lowball + " DeclineCounter", 100, ANGRY)]
    public void ARaiseTalkEndsAsItWasPlayed(
        eLawyerHappinessState mood,
        float counterChance,
        string taps,
        float salary,
        eLawyerHappinessState endMood
    )
    {
        Tune("DOCTOR_MIN_SALARY", 200);
        // At 0, an offer of the present salary has no chance of a yes, which keeps the lowball
        // rows free of luck.
        Tune("CHANCE_RENEW_SAME_SALARY", 0);
        Tune("COUNTEROFFER_MIN_RANGE", 0);
        Tune("CHANCE_COUNTEROFFER", counterChance);
        // Endowing no attributes leaves the ideal salary at the tuned floor of 200.
        var lawyer = Firm.Endow(Firm.HireLawyer(Office));
        lawyer.LawyerModel.BaseSalary = 100;
        lawyer.LawyerModel.SetState(mood);

        Get<DoctorEventsGenerateService>().TryRun(eDoctorEventType.SALARY, lawyer);
        Firm.Play(1);
        // Back must not end the talk, since the taps that follow still need its popup.
        Game.Back();
        // Reject and Confirm belong to the question asked on top of the talk, the other words to
        // the talk itself. "Decline Confirm" becomes SalaryIncreasePopup_Decline,
        // BinaryChoicePopup_Confirm and then SalaryIncreasePopup_Close.
        Tap([
            .. $"{taps} Close"
                .Split(' ')
                .Select(tap => tap is "Reject" or "Confirm" ? $"BinaryChoicePopup_{tap}" : $"SalaryIncreasePopup_{tap}"),
        ]);

        // A sum over the roster serves both endings: it is the lawyer's salary while they are
        // hired and 0 once the roster is empty.
        Assert.Equal(salary, Lawyers.HiredLawyers.Values.Sum(hired => hired.LawyerModel.BaseSalary));
        Assert.Equal(endMood, lawyer.LawyerModel.CurrentState);
        Assert.Empty(OpenMenus);
    }

    [Theory]
    [InlineData(190, HAPPY)]
    [InlineData(110, NEUTRAL)]
    public void OnlyARaiseThatComesNearTheIdealSalaryMakesALawyerHappy(float salary, eLawyerHappinessState mood)
    {
        Tune("DOCTOR_MIN_SALARY", 200);
        // Against an ideal of 200, a salary of 190 is 95% and one of 110 is 55%, so the two rows
        // lie well clear of 0.8 on either side.
        Tune("HAPPY_VALUE", 0.8f);
        var lawyer = Firm.Endow(Firm.HireLawyer());
        lawyer.LawyerModel.BaseSalary = 100;
        lawyer.LawyerModel.SetState(ANGRY);

        Get<RaiseOutcomes>().Give(lawyer, salary);

        Assert.Equal(mood, lawyer.LawyerModel.CurrentState);
    }

    [Fact]
    public void ARaiseTalkNamesTheSalariesThatTheFirmPaysAfterTheOfficesDiscount()
    {
        Tune("DOCTOR_MIN_SALARY", 1000);
        var lawyer = Firm.Endow(Firm.HireLawyer(Office));
        lawyer.LawyerModel.BaseSalary = 500;
        // A bonus of 0.2 takes a fifth off: the salary of 500 must read 400 and the ideal of 1000
        // must read 800.
        Get<BonusesSystem>().AddToBonus($"{Office}_LAWYER_LESS_SALARY", 0.2f);

        Get<DoctorEventsGenerateService>().TryRun(eDoctorEventType.SALARY, lawyer);

        // Waits for the popup, so that the two immediate checks after it look at a finished
        // screen.
        Expect("400/min");
        Assert.True(Game.Shows("800/min"));
        Assert.False(Game.Shows("500/min"));
    }

    [Theory]
    [InlineData(eZodPeopleGender.MALE)]
    [InlineData(eZodPeopleGender.FEMALE)]
    public void EveryNameCanBeReadBesideTheLawyersOffice(eZodPeopleGender gender)
    {
        // The longest names are Spanish.
        Get<Localizer>().SwitchLanguage(LanguageCode.ES);
        var lawyer = Firm.HireLawyer(Office);
        Get<DoctorEventsGenerateService>().TryRun(eDoctorEventType.SALARY, lawyer);
        Firm.Play(5);
        var card = Firm.Ui.CurrentMenuInStack!.Node.Find<LawyerDetailInfoWidget>()!;

        lawyer.ZodModel.Gender = gender;
        // Ids run from 1 up to, but not including, MAX_NAMES. The loop counts on the model itself,
        // so the lawyer already bears the name when the card is set.
        for (lawyer.ZodModel.NameId = 1; lawyer.ZodModel.NameId < ZodPeopleModel.MAX_NAMES; lawyer.ZodModel.NameId++)
        {
            // The card has to be given the lawyer again to show the changed name before the layout
            // is inspected.
            card.SetLawyer(lawyer);
            Assert.Empty(UiAudit.Inspect(Game.Stage));
        }
    }

    [Theory]
    [InlineData(null, "Resigned", 0)]
    [InlineData("Teacher/Exchange", "No deal", 1)]
    public void ALawyerFromASpinHasResignedOnlyOnceTheServerAgrees(string? unreachable, string result, int hired)
    {
        Firm.Spin("SPIN_COMMON");
        Tap("LawyerGachaMenu_Hire");
        OnlyLawyer.LawyerModel.SetState(ANGRY);
        Get<DoctorEventsGenerateService>().TryRun(eDoctorEventType.SALARY, OnlyLawyer);
        // Cut only after the spin and the hire, which need the server. A null lets the exchange
        // through.
        CutOff(unreachable);

        Tap("SalaryIncreasePopup_Decline", "BinaryChoicePopup_Confirm");
        // A failed exchange puts an error popup over the talk, which must be dismissed before the
        // result can be read and the talk closed.
        if (unreachable is not null)
        {
            Tap("GenericPopup_Confirm");
            Game.Log.TakeErrors();
        }

        Expect(result);
        Tap("SalaryIncreasePopup_Close");
        Assert.Equal(hired, Lawyers.HiredLawyers.Count);
        Assert.Empty(OpenMenus);
    }

    [Theory]
    [InlineData(eDoctorEventType.ADD_ATTRIBUTE, HAPPY, 3)]
    [InlineData(eDoctorEventType.LOSE_ATTRIBUTE, ANGRY, 1)]
    public void AnAttributeEventSpendsTheMoodAndClosesOnce(eDoctorEventType kind, eLawyerHappinessState mood, int attributes)
    {
        // Two attributes to start with, so a gain must end at 3 and a loss at 1.
        var lawyer = Firm.Endow(Firm.HireLawyer(), "SHARK", "SPEED_READING");
        lawyer.LawyerModel.SetState(mood);

        Get<DoctorEventsGenerateService>().TryRun(kind, lawyer);
        Firm.Play(6);
        // Game.Tap is used because Tap would play on for a second. Back has to follow Continue at
        // once, so that the popup is asked to close twice.
        Game.Tap("DoctorAttributePopup_Continue");
        Game.Back();
        Firm.Play(3);

        var model = lawyer.LawyerModel;
        Assert.Equal(attributes, model.AttributeCount);
        // The trained count must end at 1 whether an attribute came or went.
        Assert.Equal(1, model.TrainedAttributesCount);
        Assert.Equal(NEUTRAL, model.CurrentState);
        Assert.Empty(OpenMenus);
    }

    [Fact]
    public void NothingHappensWhenThereIsNoAttributeToGainOrLose()
    {
        var lawyer = Firm.Endow(Firm.HireLawyer(), "SPEED_READING");
        var events = Get<DoctorEventsGenerateService>();
        // The designs are emptied before the generator is initialised again, so that it has
        // nothing left to offer. The lawyer's single attribute is not one that can be lost.
        Get<RuvAdevOzorudOvezo>().Attributes.Clear();
        Get<IAttributeGenerator>().Initialize();

        Assert.False(events.TryRun(eDoctorEventType.ADD_ATTRIBUTE, lawyer));
        Assert.False(events.TryRun(eDoctorEventType.LOSE_ATTRIBUTE, lawyer));
        Assert.Empty(OpenMenus);
    }

    [Fact]
    public void AnEventWaitsForReputationAQuietMomentAndANewDayAndSparesNewHires()
    {
        // Each refusal below has one condition against it: a new hire, too little reputation, an
        // open menu, or too many events that day. The condition is lifted before the next is
        // tried, so a refusal can be laid to its own cause.
        var lawyer = Firm.HireLawyer().LawyerModel;
        Tune("DOCTOR_EVENT_MIN_REPUTATION", 0);
        Assert.False(EventComes());

        lawyer.HiredThisSession = false;
        Tune("DOCTOR_EVENT_MIN_REPUTATION", 99);
        Assert.False(EventComes());

        Tune("DOCTOR_EVENT_MIN_REPUTATION", 0);
        Tap("Hud_Lawyers");
        Assert.False(EventComes());
        Tap("LawyerDraftMenu_Close");
        Assert.False(EventComes(earlierToday: 99));
        Assert.True(EventComes());
        Assert.True(lawyer.Greedy);

        // The event's popup is closed first, or EventComes would find it still open and report a
        // new event. None may follow, although the reloaded history again says that none has run.
        Firm.Ui.HideTopMostMenu();
        Assert.False(EventComes());

        // Loads a history whose next event is long due, then plays two seconds past the longest
        // delay between checks. The answer is yes if an event popup is the topmost menu.
        bool EventComes(int earlierToday = 0)
        {
            Get<IDoctorEventsSystem>().LoadPersistentModel(new() { DailyEventsAmount = earlierToday, NextEventTimestamp = 0 });
            Firm.Play(Get<IGlobalsSystem>().GetFloat("EVENTS_SYNCHRONIZE_MAX_DELAY") + 2);
            return OpenMenus is ["SalaryIncreasePopup" or "DoctorAttributePopup", ..];
        }
    }

    [Fact]
    public void EveryLineAndAttributeOfBothBuildingsHasItsText()
    {
        var texts = Get<Localizer>();
        // The lines are found by reflection, so a new static SpeechLines field is covered without
        // a change here. OfType passes over fields that hold something else.
        foreach (var lines in typeof(SpeechLines).GetFields().Select(field => field.GetValue(null)).OfType<SpeechLines>())
        {
            var count = Get<IGlobalsSystem>().GetInt(lines.CountGlobal);
            // Looks one line further than the global promises and stops at the first gap. With a
            // count of 3, a missing second line gives 1 and an unannounced fourth gives 4, and
            // both fail.
            Assert.Equal(
                count,
                Enumerable.Range(1, count + 1).TakeWhile(line => texts.Has(lines.KeyOf(line), SpeechLines.EVENTS_SHEET)).Count()
            );
        }

        Describe("OFFICE_01");
        // The second building's attributes are described only after travelling there, so the
        // adapter is fetched anew inside Describe.
        Firm.Travel(2);
        Describe("OFFICE_02");
        Assert.Empty(texts.Misses);

        void Describe(string building)
        {
            var adapter = Get<UILawyerAttributesAdapter>();
            foreach (var design in Get<RuvAdevOzorudOvezo>().Attributes.Values.Where(design => design.Vendrel == building))
            {
                var row = UILawyerAttributesAdapter.GenerateUIAttribute(new AttributeModel(design, 0.1f, ""));
                Assert.NotEqual(adapter.GetAttributeTitle(row), adapter.GetAttributeDescription(row));
            }
        }
    }
}
