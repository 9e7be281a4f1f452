/*
 * Counts a building's stars in a global bonus whose name is made from the current building and its
 * level. Initialize must come first, since it sets the name that RefreshPrestige reads and AddStar
 * adds to. CurrentPrestige is a copy of that counter and changes only on a refresh.
 */
using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Progression.Prestige;

/// <summary>The stars earned in the loaded building.</summary>
public interface IPrestigeService
{
    /// <summary>-1 before <see cref="Initialize"/>.</summary>
    int CurrentPrestige { get; }

    void Initialize(int cityLevel);

    void RefreshPrestige();

    void AddStar();
}

/// <summary>Keeps each building's stars in a bonus counter of its own.</summary>
public sealed class ZodPrestigeService : IPrestigeService
{
    public const string PRESTIGE_BONUS_ID = "PRESTIGE";

    [Inject]
    private readonly BonusesSystem _bonuses = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private string _bonusName = "";

    public int CurrentPrestige { get; private set; } = -1;

    public void Initialize(int cityLevel)
    {
        _bonusName = _ids.GetIdByCurrentVendrel(BonusesSystem.GetBonusName(PRESTIGE_BONUS_ID, eBonusesType.GLOBAL), cityLevel);
        RefreshPrestige();
    }

    /// <summary>
    /// The bonus is a float, so a part of a star is dropped: 2.9 counts as 2.
    /// </summary>
    public void RefreshPrestige() => CurrentPrestige = (int)MathF.Floor(_bonuses.GetBonus(_bonusName));

    public void AddStar()
    {
        // The star is added before the save is asked for, so that the save can include it.
        // CurrentPrestige is refreshed before the header, so that a reader sees the new count.
        _bonuses.AddToBonus(_bonusName, 1);
        _sounds.PlaySound(ZodSounds.PRESTIGE_STAR);
        _game.SaveGame(false);
        RefreshPrestige();
        _ui.Header.RefreshPrestige();
    }
}
