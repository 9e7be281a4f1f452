using Billable.Engine.Ui.Inspection;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.World.Buildings;
using static Billable.Simulation.Soaking.BrokenRuleException;

namespace Billable.Simulation.Soaking;

/// <summary>A new firm played by a bot at a player's speed, with the rules that must always hold checked after every move.</summary>
public sealed class SoakRun
{
    private const float SecondsPerMove = 1;
    private const int MovesToCloseAMenu = 40;

    private static readonly string[] Answers =
    [
        "SalaryIncreasePopup_Offer",
        "SalaryIncreasePopup_AcceptCounter",
        "SalaryIncreasePopup_Close",
        "DoctorAttributePopup_Continue",
    ];

    private readonly OfficeWatch _watch;
    private int _movesBehindMenus;

    public SoakRun(FirmDriver firm, TextWriter output)
    {
        Firm = firm;
        Market = new Market(firm);
        Personnel = new Personnel(firm);
        Ledger = new Ledger(firm, Personnel);
        Quests = new QuestClaims(this);
        Emergencies = new EmergencyClaims(this);
        Diary = new Diary(output);
        Seasons = new SeasonClaims(this);
        Prizes = new PrizeWatch(this);
        Pace = new Pace(this);
        _watch = new OfficeWatch(firm);
        Ledger.Open();
    }

    public FirmDriver Firm { get; }
    public Market Market { get; }
    public Personnel Personnel { get; }
    public Ledger Ledger { get; }
    public QuestClaims Quests { get; }
    public EmergencyClaims Emergencies { get; }
    public SeasonClaims Seasons { get; }
    public PrizeWatch Prizes { get; }
    public Diary Diary { get; }
    public Pace Pace { get; }

    /// <summary>Notes every purchase but the improvements.</summary>
    public bool IsVerbose { get; init; }

    public int Building => Firm.Get<VendrelCitySystem>().CurrentLoadedCity!.Model.Level;

    private bool IsClaiming =>
        Firm.Get<UIImprovementsAdapter>().IsClaiming || Quests.IsClaiming || Emergencies.IsClaiming || Seasons.IsClaiming;

    /// <summary>Plays for that long, or to the first broken rule, and returns what was found.</summary>
    public List<string> Play(IPlayStyle style, TimeSpan duration)
    {
        Diary.Note(Pace.Heading);
        try
        {
            for (var end = Diary.Now + duration.TotalSeconds; Diary.Now < end && !style.IsDone; )
                Step(style);
            return [.. style.Judge()];
        }
        catch (Exception broken) when (broken is BrokenRuleException or TimeoutException)
        {
            return [Diary.Stamp(broken.Message)];
        }
    }

    /// <summary>False when the money is not there.</summary>
    public bool TryBuy(Offer? offer)
    {
        if (offer is null || offer.Price > Firm.Money)
            return false;

        offer.Buy();
        Ledger.Record(offer);
        Pace.OnPurchase();
        if (IsVerbose && offer.Kind != OfferKind.Improvement)
            Diary.Note($"{offer.Name} for {offer.Price:N0}");
        return true;
    }

    /// <summary>Goes to the other building if the player may; says whether they could.</summary>
    public bool TryTravel(int building)
    {
        var cities = Firm.Get<VendrelCitySystem>();
        var from = Building;
        if (!cities.IsCityUnlocked(building) && !cities.CanUnlockCity(building))
            return false;

        Firm.Ui.PrestigeMenuController.OnTravelButtonClick(building);
        Firm.WaitForPlay();
        Firm.Collect();
        Require(Building == building, $"Travel from building {from} did not arrive.");
        Ledger.Open();
        Diary.Reach(Diary.Opened(building));
        return true;
    }

    // A talk with a lawyer cannot be backed out of. The bot makes the offer that is on the table, and takes any counter.
    private void Dismiss()
    {
        if (Array.Find(Answers, name => UiProbe.TryLocate(Firm.Game.Stage, name, out _, out _)) is { } answer)
            Firm.Game.Tap(answer);
        else
            Firm.Game.Back();
    }

    // A tutorial gives and spends money of its own, so the books are opened afresh after it.
    private void TakeLesson()
    {
        if (Firm.Get<ZodTutorialsHelper>().IsAnyTutorialRunning)
            Diary.Note($"tutorial {Firm.Lesson()}");
        var began = Firm.Game.WallClock.UtcNow;
        Firm.FollowTutorial();
        Diary.Now += (Firm.Game.WallClock.UtcNow - began).TotalSeconds;
        Ledger.Open();
    }

    private void Step(IPlayStyle style)
    {
        if (Firm.IsBeingTaught())
        {
            TakeLesson();
        }
        else if (Firm.Ui.CurrentMenuInStack is { } menu)
        {
            _movesBehindMenus++;
            Require(_movesBehindMenus < MovesToCloseAMenu, $"{menu.Node.Name} does not close.");
            Dismiss();
        }
        else if (!IsClaiming)
        {
            _movesBehindMenus = 0;
            if (!Quests.TryClaim() && !Emergencies.TryCollect() && !Seasons.TryClaim())
                style.Move();
        }

        Firm.Play(SecondsPerMove);
        Diary.Now += SecondsPerMove;
        if (Firm.Game.Log.TakeErrors() is [var error, ..])
            throw new BrokenRuleException(error);
        _watch.Look(SecondsPerMove);
        if (!Firm.IsBeingTaught())
            Ledger.Audit();
        Pace.Observe();
        Prizes.LookForVips();
    }
}
