/*
 * Opens a data folder for one life of the game and hands it to a Victim, whose loop has no end of
 * its own. It gives the game a clock set ahead by the seconds passed in, and wraps the web
 * transport to announce each purchase as it is sent.
 */
using System.CommandLine;
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Web;
using Billable.Launching;
using Billable.Simulation;

namespace Workbench.Kills;

/// <summary>The process that <see cref="KillsTool"/> kills: the game with its real server and disk, run by a <see cref="Victim"/>.</summary>
public sealed class VictimTool : ITool, IInstaller
{
    public const string Verb = "victim";

    public Command Describe()
    {
        var folder = new Argument<string>("DIR");
        var ahead = new Argument<int>("SECONDS_AHEAD");
        var command = new Command(Verb) { folder, ahead };
        command.Hidden = true;
        command.SetAction(given => Live(given.GetRequiredValue(folder), given.GetRequiredValue(ahead)));
        return command;
    }

    void IInstaller.Install(ContainerBuilder builder) =>
        builder.RegisterDecorator<IWebTransport>((_, _, server) => new Teller(server));

    private void Live(string folder, int secondsAhead)
    {
        // Taken before the game opens the folder and, as usings end in reverse order, released
        // after the game is disposed.
        using var claim = DataFolderClaim.TryTake(folder, out var refusal) ?? throw new IOException(refusal);
        using var game = new SimulatedGame(
            folder,
            setup => setup with { IsSimulated = false, WallClock = new FastClock(secondsAhead), Overrides = [this] }
        );
        new Victim(new FirmDriver(game)).Live();
    }

    /// <summary>Set further ahead for each life, so that every start has time away to pay.</summary>
    private sealed class FastClock(int secondsAhead) : IWallClock
    {
        private readonly SystemWallClock _real = new();

        /// <summary>
        /// Life 3 runs 600 seconds ahead and life 2 only 400, so at least 200 seconds seem to pass
        /// between their starts.
        /// </summary>
        public DateTime UtcNow => _real.UtcNow.AddSeconds(secondsAhead);

        public TimeSpan ZoneOffset => _real.ZoneOffset;
    }

    private sealed class Teller(IWebTransport server) : IWebTransport
    {
        public void Send(WebRequest request, Action<WebReply> done)
        {
            // Said before the request goes out. If it were said afterwards, a kill in between
            // could cost a gem with no call known to be in flight.
            if (request.Url.Contains("UsePremium"))
                Console.WriteLine(Ledger.Sent);
            server.Send(request, done);
        }
    }
}
