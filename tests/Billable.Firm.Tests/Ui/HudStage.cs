using System.Numerics;
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Audio;
using Billable.Testing;

namespace Billable.Firm.Tests.Ui;

/// <summary>The firm's UI system on a stage of its own, with only the controllers that a test names and a purse it can fill.</summary>
internal sealed class HudStage : IPurse, IDisposable
{
    public HudStage(Type[]? controllers = null, Action<ContainerBuilder>? install = null, Action<ZodUISystem>? prepare = null)
    {
        Stage = new TestStage(builder =>
        {
            builder.Install(new AudioInstaller(), new ZodUIInstaller(Ui) { Controllers = controllers ?? [] });
            builder.Instance<IPurse>(this);
            install?.Invoke(builder);
        });
        prepare?.Invoke(Ui);
        Stage.Root.AddChild(Ui.Node).Add(new Ticker(Ui));
        Ui.Initialize();
    }

    public TestStage Stage { get; }

    public ZodUISystem Ui { get; } = new();

    /// <summary>Of every currency.</summary>
    public double Balance { get; set; }

    public bool CanAfford(eCurrencyType currency, double price) => price <= Balance;

    /// <summary>An empty rectangle, by default in the middle of the canvas.</summary>
    public Node Place(string name, float x = 0, Node? parent = null) =>
        (parent ?? Ui.Node).AddChild(name).Rect().Pin(Anchor.Center, new Vector2(300), new Vector2(x, 0)).Node;

    /// <summary>Lets every transition end.</summary>
    public void Settle() => Stage.Run(0.6);

    public void Dispose() => Stage.Dispose();

    private sealed class Ticker(ZodUISystem ui) : Component
    {
        protected override void OnUpdate(float deltaTime) => ui.Tick(deltaTime);
    }
}
