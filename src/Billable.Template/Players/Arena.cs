using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Players;

namespace Billable.Templates.Players;

/// <summary>A band of ratings, and the gacha that a win in it grants.</summary>
public sealed class Arena(ArenaStaticModel template) : IModel
{
    public ArenaStaticModel Template => template;

    public string Id
    {
        get => template.Id;
        set => template.Id = value;
    }

    public int MinElo => template.MinElo;

    public int MaxElo => template.MaxElo;

    public string? GachaOnWinId => template.GachaOnWin;

    public bool Holds(int elo) => MinElo <= elo && elo < MaxElo;
}
