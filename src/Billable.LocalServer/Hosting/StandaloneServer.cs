/*
 * Runs the game server from the command line. Run parses the options and hands them to Serve,
 * which starts an HttpHost and then blocks in WaitForSignal. An interrupt or termination signal
 * only wakes that wait, so the host is disposed in the ordinary way before the process ends. The
 * exit code is 0 after such a stop and 1 when starting fails.
 */
using System.CommandLine;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Engine.Timing;

namespace Billable.LocalServer.Hosting;

/// <summary>The server as a program of its own, until it is interrupted.</summary>
internal static class StandaloneServer
{
    public static int Run(string[] args)
    {
        var urls = Setting("--urls", "URL", "Where to listen; separate several with semicolons.", "http://127.0.0.1:5080");
        var data = Setting("--data-dir", "DIR", "Where the database is kept.", DataFolder.DefaultFor("BillableHoursServer"));
        // Built without Setting, so that the help has no default to print; the fallback is filled
        // in when the command runs.
        var signing = new Option<string>("--signing-value")
        {
            HelpName = "TEXT",
            Description = "What clients sign their calls with.",
        };
        var command = new RootCommand("The game server of Billable Hours.") { urls, data, signing };
        command.SetAction(given =>
            Serve(
                given.GetRequiredValue(urls),
                given.GetRequiredValue(data),
                given.GetValue(signing) ?? ServerOptions.DefaultSigningValue
            )
        );
        // A null timeout turns off the library's own signal handling and leaves the signals to
        // WaitForSignal.
        return command.Parse(args).Invoke(new InvocationConfiguration { ProcessTerminationTimeout = null });
    }

    private static Option<string> Setting(string name, string helpName, string description, string fallback) =>
        new(name)
        {
            HelpName = helpName,
            Description = description,
            DefaultValueFactory = _ => fallback,
        };

    private static int Serve(string urls, string dataDirectory, string signingValue)
    {
        // Must come before the host is made, because HttpHost captures the sink in its constructor
        // and gives it to each request.
        Log.Sink = new ConsoleLog();
        try
        {
            var options = new ServerOptions
            {
                Content = ContentFolder.Shipped,
                Data = new DataFolder(dataDirectory),
                Clock = new SystemWallClock(),
                Seed = RandomNumberGenerator.GetInt32(int.MaxValue),
                SigningValue = signingValue,
            };
            // Disposed when the method returns after the signal, which closes the web server and
            // then the database.
            using var host = new HttpHost(options, urls.Split(';'));
            Log.Info($"Listening on {string.Join(", ", host.Addresses)}");
            WaitForSignal();
            return 0;
        }
        catch (Exception error)
        {
            Log.Error($"The server cannot start: {error.Message}");
            return 1;
        }
    }

    /// <summary>
    /// Signals arrive on another thread, so the event carries them to this one. The registrations
    /// are declared after the event and are therefore removed before it is disposed.
    /// </summary>
    private static void WaitForSignal()
    {
        using var signalled = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        signalled.Wait();

        void Stop(PosixSignalContext signal)
        {
            // Without this the runtime would end the process at once, and the host would not be
            // disposed.
            signal.Cancel = true;
            signalled.Set();
        }
    }

    private sealed class ConsoleLog : ILogSink
    {
        /// <summary>
        /// Information goes to standard output and the other levels to standard error, so the two
        /// can be redirected separately.
        /// </summary>
        public void Write(LogLevel level, string message, Exception? error) =>
            (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(error is null ? message : $"{message}\n{error}");
    }
}
