/*
 * Checks delivery on MessageBus and the split between local and global handlers in
 * MessageBusController. Handlers made by Hear append their name to one list, which therefore shows
 * who was called and in what order.
 */
using Billable.Framework.Core.Messaging;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class MessageBusTests : IDisposable
{
    private readonly MessageBus _bus = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _bus.Dispose();

    [Fact]
    public void AThrowingHandlerIsLoggedAndDroppedWhileTheOthersGoOn()
    {
        using var game = new TestStage();
        _bus.Subscribe(Hear("a"));
        _bus.Subscribe<Ping>(_ => throw new InvalidOperationException("broken"));
        _bus.Subscribe(Hear("c"));

        _bus.Notify(new Ping());
        // The second Ping shows that the throwing handler is gone: two notifications leave one
        // logged error, while "a" and "c" hear both.
        _bus.Notify(new Ping());

        Assert.Equal(["a", "c", "a", "c"], _heard);
        Assert.Contains("broken", Assert.Single(game.Log.TakeErrors()));
    }

    [Fact]
    public void ChangesDuringANotificationCountFromTheNextOne()
    {
        var leaving = Hear("leaving");
        _bus.Subscribe<Ping>(Swap);
        _bus.Subscribe(leaving);

        _bus.Notify(new Ping());
        _bus.Notify(new Ping());

        // Swap runs first and removes "leaving", which still hears the Ping in progress; "joining"
        // hears only the second.
        Assert.Equal(["leaving", "joining"], _heard);

        void Swap(Ping ping)
        {
            _bus.UnSubscribe<Ping>(Swap);
            _bus.UnSubscribe(leaving);
            _bus.Subscribe(Hear("joining"));
        }
    }

    [Fact]
    public void OnlyTheControllerReachesGlobalHandlersAndItReachesThemFirst()
    {
        var controller = new MessageBusController(_bus);
        controller.Subscribe(Hear("local"));
        controller.SubscribeToGlobalBus(Hear("global"));

        controller.Notify(new Ping());
        _bus.Notify(new Ping());
        controller.ClearLocalBus();
        controller.Notify(new Ping());

        // The controller gives "global", "local"; the bus alone gives "local"; after ClearLocalBus
        // only "global" is left to hear the controller.
        Assert.Equal(["global", "local", "local", "global"], _heard);
    }

    private Action<Ping> Hear(string name) => _ => _heard.Add(name);

    private readonly record struct Ping : IMessageBusEvent;
}
