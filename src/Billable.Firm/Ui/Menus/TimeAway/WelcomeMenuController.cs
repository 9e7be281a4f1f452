using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Firm.Boot;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Audio;
using Billable.Modules.Away;

namespace Billable.Firm.Ui.Menus.TimeAway;

/// <summary>Hears the welcome-back menu and its widgets.</summary>
public interface IWelcomeMenuEventsListener
{
    void OnVideoWatched();

    /// <summary>However the menu was closed.</summary>
    void OnContinueButtonClicked();
}

/// <summary>Presents what the firm earned during an absence, and pays it.</summary>
public sealed class WelcomeMenuController(IResourcesEffectsService effects, ISoundService sounds, GameSystem game)
    : MenuController<WelcomeMenu>,
        IWelcomeMenuEventsListener
{
    private const string WinSound = "ui_win_resource";

    private bool _isOwed;

    public double UncollectedIncome => _isOwed ? Menu.IncomeAmount : 0;

    public Sequence SetDataAndShowMenu(IAwaySimulationResult simulationResult)
    {
        _isOwed = true;
        Menu.SetData(simulationResult);
        return ShowMenu();
    }

    public void OnVideoWatched()
    {
        game.SaveGame(false);
        effects.ShowCurrencyExplosion(eResourceType.MONEY);
        sounds.PlaySound(WinSound);
    }

    public void OnContinueButtonClicked()
    {
        var income = UncollectedIncome;
        _isOwed = false;
        if (income <= 0)
            return;
        effects.AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, income, Vector2.Zero, ZodCurrencyConstants.WELCOME_ITEM_TYPE);
        sounds.PlaySound(WinSound);
    }

    // The last save holds this income, so it must not be paid again.
    protected override void DisposeInternal() => _isOwed = false;
}
