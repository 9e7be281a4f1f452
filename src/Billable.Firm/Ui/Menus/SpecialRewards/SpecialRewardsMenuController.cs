using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>Hears a reward being dismissed.</summary>
public interface ISpecialRewardsEventsListener
{
    void OnSpecialRewardClaimed();
}

/// <summary>Celebrates skill rewards, one after another.</summary>
public sealed class SpecialRewardsMenuController : MenuController<SpecialRewardsMenu>, ISpecialRewardsEventsListener
{
    private readonly Queue<SpecialRewardData> _waiting = [];

    /// <summary>A reward that comes while the popup is open takes the place of the one shown when that is dismissed.</summary>
    public void ShowReward(SpecialRewardData reward)
    {
        if (IsOpen)
        {
            _waiting.Enqueue(reward);
            return;
        }

        Menu.SetData(reward, this);
        ShowMenu();
    }

    public void OnSpecialRewardClaimed()
    {
        if (_waiting.TryDequeue(out var next))
        {
            Menu.SetData(next, this);
            Menu.ShowPrize();
            return;
        }

        HideMenu();
        UISystem.MainMenu.RefreshSkillsButton();
    }

    protected override void DisposeInternal() => _waiting.Clear();
}
