/*
 * Starts the example game for a test and gives it short ways to script the server, click, and read
 * live objects. The constructor builds the stage through Install, loads the game scene, hooks
 * Calls to the server and lets the game run. Derived tests then set replies, act, and tick the
 * stage before they assert.
 */
using Autofac;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Audio;
using Billable.Templates.Example;
using Billable.Testing;

namespace Billable.Templates.Tests;

/// <summary>A test in the running example game, which hears its calls, its analytics and its sounds.</summary>
public abstract class ExampleTest : IAnalyticsProvider, ISoundService, IDisposable
{
    /// <summary>
    /// The loaded scene's injector, through which Get resolves, so tests share the game's own
    /// instances.
    /// </summary>
    private readonly Injector _scene;

    protected ExampleTest()
    {
        Stage = new TestStage(Install, ContentFolder.Shipped);
        _scene = Stage.Get<SceneLoader>().Load(ExampleGameScene.SceneName, SceneLoadMode.Replace).Node.Injector;
        // Hooked up before the game runs. Tests count and index Calls from zero, so a call sent
        // during start-up would shift them.
        Get<ExampleServer>().Called += Calls.Add;
        Stage.Run(2);
    }

    public bool IsMuted { get; set; }

    public bool IsSilenced { get; set; }

    public float Volume { get; set; }

    protected TestStage Stage { get; }

    protected List<CallBase> Calls { get; } = [];

    protected List<IEvent?> Analytics { get; } = [];

    protected int Money => Get<UserController>().GetResourceAmount("money");

    public bool SendEvent(IEvent? analyticsEvent)
    {
        Analytics.Add(analyticsEvent);
        return true;
    }

    public void PlaySound(string soundName) { }

    public void Dispose()
    {
        // xUnit makes a new instance of the class for each test case and disposes it afterwards,
        // so no stage carries over to the next.
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Get<T>()
        where T : notnull => _scene.Resolve<T>();

    /// <summary>
    /// The ! is no check: if Find gives null, the caller receives that null, and some tests assert
    /// on it.
    /// </summary>
    protected T Live<T>(string id)
        where T : class => Get<IWarehouse<T>>().Find(id)!;

    /// <summary>
    /// The reply stays for that command until another is set, so a test can refuse a call first and
    /// accept it later.
    /// </summary>
    protected void Reply(string command, string json) => Get<ExampleServer>().Replies[command] = json;

    protected void Refuse(string command, int errorCode) => Reply(command, $$"""{ "result": 2, "errorCode": {{errorCode}} }""");

    /// <summary>Lets the server answer what has been sent.</summary>
    protected void AwaitReplies() => Stage.Tick(3);

    protected void Click(params string[] names)
    {
        foreach (var name in names)
        {
            Stage.ClickOn(name);
            Stage.Run(0.6);
        }
    }

    protected List<T> Record<T>()
        where T : IMessageBusEvent
    {
        // The list fills as events arrive and misses those published earlier, so call this before
        // the action under test.
        var heard = new List<T>();
        Get<IMessageBus>().Subscribe<T>(heard.Add);
        return heard;
    }

    private void Install(ContainerBuilder builder)
    {
        builder.Install(new DIMessageBusInstaller(), new DITaskManagerInstaller(), new DiAssertionSystemInstaller());
        builder.Install(new DIJsonInstaller(), new FiguresInstaller());
        builder.Instance(new GameSettings());
        builder.Instance(new KernelSettings());
        // The test itself stands in for analytics and sound, which is how SendEvent fills
        // Analytics and PlaySound stays silent.
        builder.Instance<IAnalyticsProvider>(this);
        builder.Instance<ISoundService>(this);
        builder.Single<ExampleGameScene>();
    }
}
