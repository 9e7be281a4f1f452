/*
 * Plays payments in new simulated games, once undisturbed and once per mishap, and compares the
 * holdings before and after. Play does the work: it prepares the payment and saves, slows the
 * payment's command on a SlowLine, makes the call, waits until the call has reached the mishap's
 * stage and only then lets the mishap strike. What is left must equal the undisturbed outcome or,
 * where the mishap may cost the call, what was there before. The line is slowed only after the
 * preparations, so that their own calls are neither delayed nor lost.
 */
using Billable.Engine;
using Billable.Firm.Boot;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Safety;

/// <summary>
/// Meets every call that costs or pays something with every mishap, at each stage of its flight, and holds what the
/// player is left with against the same call undisturbed.
/// </summary>
public sealed class PaymentTests
{
    private static readonly Flight[] EveryStage = Enum.GetValues<Flight>();

    /// <summary>
    /// A kill before the answer may undo the call, but once the call is Answered its result has to
    /// be kept. The line counts its losses down by one per sending: with two lost replies the third
    /// gets through, while after three the call may be given up.
    /// </summary>
    private static readonly Mishap[] Mishaps =
    [
        .. EveryStage.Select(stage => new Mishap("a quit", stage, firm => firm.Restart())),
        .. EveryStage.Select(stage => new Mishap("a restart", stage, firm => firm.BeAway(61))),
        .. EveryStage.Select(stage => new Mishap("a travel", stage, GoAndComeBack)),
        .. EveryStage.Select(stage => new Mishap("a kill", stage, firm => firm.Kill())
        {
            MayCostTheCall = stage != Flight.Answered,
        }),
        .. EveryStage.Select(stage => new Mishap("a kill after a last save", stage, SaveAndDie)
        {
            MayCostTheCall = stage != Flight.Answered,
        }),
        new("a quit and a standstill", Flight.NotSent, QuitInAStandstill),
        new("a lost request") { Line = line => line.RequestsToLose = 1 },
        new("two lost replies") { Line = line => line.RepliesToLose = 2 },
        new("a lost reply and a quit", Flight.Returning, firm => firm.Restart()) { Line = line => line.RepliesToLose = 1 },
        new("three lost replies") { Line = line => line.RepliesToLose = 3, MayCostTheCall = true },
        new("a reply too late for a travel", Flight.Returning, GoAndComeBack)
        {
            Line = line => line.SecondsBack = Departure.LongestWait + 2,
            MayCostTheCall = true,
        },
    ];

    public static TheoryData<string> Payments => [.. Payment.All.Keys];

    [Theory]
    [MemberData(nameof(Payments))]
    public void NothingIsLostAndNothingCountsTwice(string name)
    {
        var payment = Payment.All[name];
        var (before, paid) = Play(payment, new Mishap("nothing"));
        // A payment that changed no holding would let the mishaps pass without proving anything.
        Assert.NotEqual(before, paid);

        Assert.All(
            Mishaps,
            mishap =>
            {
                // The mishap's name matters here: for a payment with IsFollowed, a name containing
                // "a kill" is excused at every stage, Answered included, so renaming such a mishap
                // changes what passes.
                var mayCost = mishap.MayCostTheCall || (payment.IsFollowed && mishap.Name.Contains("a kill"));
                // Each holding is judged by itself and compared exactly. With 10 gems before and 9
                // undisturbed, 9 passes, 10 passes only if the mishap may cost the call, and 8 is
                // a fault.
                var faults =
                    from held in Play(payment, mishap).After
                    where held.Value != paid[held.Key] && !(mayCost && held.Value == before[held.Key])
                    select $"{held.Key}: {held.Value}; {before[held.Key]} before, and {paid[held.Key]} undisturbed";
                Assert.Empty(faults);
            }
        );
    }

    [Theory]
    [InlineData("a tier's money")]
    [InlineData("a tier's gems")]
    [InlineData("a quest's money")]
    [InlineData("a season's skill")]
    public void AClaimWhoseRepliesWereAllLostIsPaidInFullWhenItIsMadeAgain(string name)
    {
        var payment = Payment.All[name];
        // The first three replies are dropped after the server has received the request, and later
        // ones arrive, so the second act meets a server that may already have paid.
        var madeAgain = new Mishap("three lost replies") { Line = line => line.RepliesToLose = 3, IsTriedAgain = true };

        Assert.Equal(Play(payment, new Mishap("nothing")).After, Play(payment, madeAgain).After);
    }

    private static (Dictionary<string, double> Before, Dictionary<string, double> After) Play(Payment payment, Mishap mishap)
    {
        var line = new SlowLine();
        using var game = new SimulatedGame(adjust: setup => setup with { Overrides = [line] });
        var firm = FirmDriver.Start(game);
        firm.Build("MONEY_VAULT_01", level: 3);
        firm.SetMoney(0);
        var act = payment.Prepare(firm);
        firm.Get<GameSystem>().SaveGame(true);
        firm.Play(1);
        var before = Holdings.Of(firm);

        line.Command = payment.Command;
        mishap.Line?.Invoke(line);
        act();
        // Flight starts as NotSent, so a mishap of that stage strikes before the line has taken up
        // the call. A call that does not reach the stage within ten seconds fails here.
        Assert.True(game.WaitUntil(() => line.Flight == mishap.Stage, limitSeconds: 10));
        mishap.Befall?.Invoke(firm);
        Settle();
        if (mishap.IsTriedAgain)
        {
            if (firm.Ui.GenericPopupController.IsVisible)
                game.Tap("GenericPopup_Confirm");
            firm.Play(1);
            act();
            Settle();
        }

        var after = Holdings.Of(firm);

        // What the player sees must also be what is on the disk.
        if (mishap is { Befall: null, MayCostTheCall: false })
        {
            // The kill makes no last save, so holdings that lived only in memory would differ now.
            firm.Kill();
            Assert.Equal(after, Holdings.Of(firm));
        }

        Assert.Empty(game.Log.TakeErrors());
        return (before, after);

        void Settle()
        {
            // An emergency is collected once its menu has closed.
            firm.Play(1);
            firm.PlayUntil(() => !firm.Get<Departure>().IsBusy, limitSeconds: 20);
            firm.Play(3);
        }
    }

    /// <summary>
    /// Ticks on after the quit with no real time passing, only missed time, until that adds up to
    /// LongestWait, and only then starts the firm again.
    /// </summary>
    private static void QuitInAStandstill(FirmDriver firm)
    {
        firm.Game.Get<Application>().Quit();
        for (var madeUp = 0f; madeUp < Departure.LongestWait; madeUp += FirmDriver.LongFrame)
            firm.Game.Stage.Tick(realDeltaTime: 0, missedTime: FirmDriver.LongFrame);
        firm.Restart();
    }

    // As when the X server ends, and leaves no time to wait for a reply.
    private static void SaveAndDie(FirmDriver firm)
    {
        firm.Game.Get<Application>().QuitAtOnce();
        firm.Kill();
    }

    /// <summary>
    /// Ends in city 1, so that the holdings are not read in another city.
    /// </summary>
    private static void GoAndComeBack(FirmDriver firm)
    {
        firm.Travel(2);
        firm.Travel(1);
    }

    /// <summary>
    /// Line is applied before the call is made, Befall once the call has reached Stage. Without a
    /// Befall the trouble lies in the line alone.
    /// </summary>
    private sealed record Mishap(string Name, Flight Stage = Flight.NotSent, Action<FirmDriver>? Befall = null)
    {
        public Action<SlowLine>? Line { get; init; }

        /// <summary>Then each holding may be as it was before the call.</summary>
        public bool MayCostTheCall { get; init; }

        public bool IsTriedAgain { get; init; }

        public override string ToString() => $"{Name} ({Stage})";
    }
}
