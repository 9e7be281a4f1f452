using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using R3;

namespace Billable.Framework.GameData.Users;

/// <summary>Answers questions about the player's account. Changes to balances are local until a reply overwrites them.</summary>
public sealed class UserController
{
    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    [Inject]
    private readonly CallFactory _callFactory = null!;

    [Inject(Optional = true)]
    private readonly IPremiumPrices? _prices = null;

    [Inject(Optional = true)]
    private readonly ICharacterLevels? _characters = null;

    private readonly List<IDisposable> _subscriptions = [];

    [Inject]
    public UserModel Model { get; } = null!;

    public int GetResourceAmount(string resourceName) => Find(resourceName)?.Value ?? 0;

    /// <summary>Returns the new balance; a resource that the account does not hold stays at 0.</summary>
    public int AddResourceAmount(string resourceName, int amount) =>
        Find(resourceName) is { } balance ? balance.Value += amount : 0;

    /// <summary>Subtracts with no lower limit: the caller checks the balance.</summary>
    public int SpendResource(string resourceName, int amount) => AddResourceAmount(resourceName, -amount);

    /// <summary>
    /// Calls back with the balance now and at every change; null for a resource that the account does not hold.
    /// </summary>
    public IDisposable? SubscribeLocal(string resourceName, Action<int> lambda) =>
        Find(resourceName) is { } balance ? Subscribe(balance, lambda) : null;

    public IDisposable SubscribeElo(Action<int> lambda) => Subscribe(Model.Elo, lambda);

    public void UnSubscribeLocal(IDisposable? subscription)
    {
        if (subscription is null)
            return;
        _subscriptions.Remove(subscription);
        subscription.Dispose();
    }

    public void UnSubscribeLocalAll()
    {
        _subscriptions.ForEach(subscription => subscription.Dispose());
        _subscriptions.Clear();
    }

    /// <summary>Buys a resource with the premium currency and books it at once, without waiting for the server.</summary>
    public bool ConvertResourcesFromPremium(string premiumResource, string resourceName, int amount)
    {
        if (_prices?.GetPremiumPrice(resourceName, amount) is not { } cost || cost > GetResourceAmount(premiumResource))
            return false;
        var call = _callFactory.Create<CallUserConvertResource>();
        call.Amount = amount;
        call.Resource = resourceName;
        call.Call(null, _ => _bus.Notify(new SyncErrorEvent(0)));
        SpendResource(premiumResource, cost);
        AddResourceAmount(resourceName, amount);
        return true;
    }

    public string GetIdUser() => Model.IdUser;

    public string GetNick() => Model.Nick.Value;

    public int GetElo() => Model.Elo.Value;

    public string GetShieldUntil() => Model.ShieldUntil;

    public string GetLastAttackRecieved() => Model.LastAttackRecieved;

    public IReadOnlyDictionary<string, SocialNetworkData> GetSocialNetworkData() => Model.SocialNetworkData;

    public SocialNetworkData? GetSocialNetworkDataByName(string socialNetwork) =>
        Model.SocialNetworkData.GetValueOrDefault(socialNetwork);

    /// <summary>The main character's level; -1 in a game without one.</summary>
    public int GetUserCurrentLevel() => _characters?.GetLevel($"MAIN_PLAYER-{Model.IdUser}") ?? -1;

    private ReactiveProperty<int>? Find(string resourceName) => Model.Resources.GetValueOrDefault(resourceName);

    private IDisposable Subscribe(Observable<int> source, Action<int> lambda)
    {
        var subscription = source.Subscribe(value => Log.Guard(lambda, value));
        _subscriptions.Add(subscription);
        return subscription;
    }
}
