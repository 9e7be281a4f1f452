using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Players;
using Billable.Templates.Characters;

namespace Billable.Templates.Players;

/// <summary>What a player owns, as the server reports it.</summary>
public class Player()
{
    public Player(PlayerDynamicModel data)
        : this() => Data = data;

    public PlayerDynamicModel Data { get; private set; } = new();

    public IReadOnlyList<Character> OwnedCharacters { get; protected internal set; } = [];

    public virtual void Init(PlayerDynamicModel data) => Data = data;
}

/// <summary>Binds one empty player, for a game to initialise.</summary>
public sealed class DIPlayerInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Instance(new Player());
}
