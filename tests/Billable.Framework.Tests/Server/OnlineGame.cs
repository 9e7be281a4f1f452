/*
 * Joins a game stage to a real local server inside the test process by acting as the game's web
 * transport and analytics provider itself. Each request passes through Send, which records it and
 * then answers from Tampered or hands it to the in-memory server. The server's folder outlives
 * ServeDesign and Restart, so accounts survive both; the stage must exist before the server does,
 * because the server reads its wall clock.
 */
using Autofac;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Analytics;
using Billable.LocalServer;
using Billable.LocalServer.Hosting;
using Billable.Testing;

namespace Billable.Framework.Tests.Server;

/// <summary>The server stack talking to the real local server, over a wire that a test can watch and tamper with.</summary>
internal sealed class OnlineGame : IWebTransport, IAnalyticsProvider, IDisposable
{
    private readonly ScratchFolder _serverFolder = new();
    private InMemoryTransport _server = null!;

    public OnlineGame(Action<ContainerBuilder>? install = null)
    {
        Stage = new TestStage(builder =>
        {
            builder.Install(new DIMessageBusInstaller(), new DITaskManagerInstaller(), new DiAssertionSystemInstaller());
            builder.Install(new DIJsonInstaller(), new DIGameDataInstaller(), new DICoreServerInstaller());
            builder.Instance(new GameSettings());
            builder.Instance(new KernelSettings());
            builder.Instance<IWebTransport>(this);
            builder.Instance<IAnalyticsProvider>(this);
            // Runs last, so that a test's own registrations win over the defaults above.
            install?.Invoke(builder);
        });
        ServeDesign(initialGems: 40);
    }

    public TestStage Stage { get; }

    public List<WebRequest> Requests { get; } = [];

    public List<IEvent?> Analytics { get; } = [];

    /// <summary>Replies given in the server's place to every address that contains the key.</summary>
    public Dictionary<string, WebReply> Tampered { get; } = [];

    /// <summary>
    /// A reply object and not null, so Send delivers it in place of asking the server.
    /// </summary>
    public static WebReply Offline { get; } = WebReply.Unreachable("offline");

    public T Get<T>()
        where T : notnull => Stage.Get<T>();

    /// <summary>
    /// Matches any part of the address and counts from the last Restart.
    /// </summary>
    public int RequestsTo(string part) => Requests.Count(request => request.Url.Contains(part));

    /// <summary>
    /// The returned list keeps growing as events arrive, so call this before the action under test.
    /// </summary>
    public List<T> Record<T>()
        where T : IMessageBusEvent
    {
        var heard = new List<T>();
        Get<IMessageBus>().Subscribe<T>(heard.Add);
        return heard;
    }

    /// <summary>Restarts the server, on the same database, with these design data.</summary>
    public void ServeDesign(int initialGems)
    {
        // The old server lets go of the data folder before a new one opens it. On the first call,
        // from the constructor, there is none yet.
        _server?.Dispose();
        ContentFolder content = _serverFolder.WithFile(
            "design/account.yaml",
            $$"""
            resources:
              - { id: money, is_primary: true, initial: 150 }
              - { id: gems, premium: true, initial: {{initialGems}} }
              - { id: tokens, initial: 0 }
            """
        );
        var data = new DataFolder(_serverFolder.Path);
        _server = new InMemoryTransport(
            new ServerOptions
            {
                Content = content,
                Data = data,
                Clock = Stage.WallClock,
                Seed = 1,
                IsDurable = false,
            }
        );
    }

    /// <summary>Restarts the server with one more file in its content.</summary>
    public void Publish(string path, string text)
    {
        // The design is written again with 40 gems, so an amount set earlier through ServeDesign
        // is lost.
        _serverFolder.WithFile(path, text);
        ServeDesign(initialGems: 40);
    }

    /// <summary>Runs the login task and says whether it completed.</summary>
    public bool LogIn()
    {
        // Each login gets a task manager of its own. One simulated second is all it has; a login
        // still running after that counts as not completed.
        var tasks = Stage.Root.AddChild("Boot").Add<TaskManager>();
        var login = tasks.Add<TaskLoginOrRegister>();
        tasks.StartTasks();
        Stage.Run(1);
        return login.IsCompleted;
    }

    public void Restart()
    {
        // Clears the requests only: Analytics, Tampered and the server's data carry over into the
        // next start.
        Stage.Restart();
        Requests.Clear();
    }

    public void Send(WebRequest request, Action<WebReply> done)
    {
        Requests.Add(request);
        // The first entry whose key occurs in the address wins, and its reply is delivered before
        // Send returns. Without a match the default entry's null value leads to the server.
        if (Tampered.FirstOrDefault(entry => request.Url.Contains(entry.Key)).Value is { } reply)
            done(reply);
        else
            _server.Send(request, done);
    }

    public bool SendEvent(IEvent? analyticsEvent)
    {
        Analytics.Add(analyticsEvent);
        return true;
    }

    public void Dispose()
    {
        // The server goes before the folder it works in.
        _server.Dispose();
        _serverFolder.Dispose();
        Stage.Dispose();
    }
}
