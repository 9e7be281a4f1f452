using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.LiveOps.Reviews;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Vips;

namespace Billable.DevTools.Shortcuts;

/// <summary>At 0 the overlay can no longer be shown or hidden, since its long press counts game time.</summary>
public sealed class TimeShortcuts(Clock clock) : IShortcuts
{
    public void SetTimeScale(int newTimeScale) => clock.Scale = newTimeScale;
}

/// <summary>Plays a dialog by its name.</summary>
public sealed class DialogShortcuts(IDialogService dialogs, DialogFromFileSystem scripts) : IShortcuts, IDialogEventsListener
{
    public void EnableTestDialogFsm(string graphName)
    {
        if (dialogs.LoadDialog(graphName) is { } dialog)
            dialogs.StartDialog(dialog, this);
    }

    public void DoDialogFromFile(string filename) => scripts.Launch(filename, ((IDialogEventsListener)this).OnDialogFinished);

    void IDialogEventsListener.OnDialogFinished() => Log.Info("#Dialog# Test dialog worked!");

    void IDialogEventsListener.OnDialogStepReached() { }
}

/// <summary>Logs whether the main quest group has a quest under way.</summary>
public sealed class QuestShortcuts(ZodQuestSystem quests) : IShortcuts
{
    public void CheckMainQuestGroupHasActiveQuest()
    {
        if (quests.ActiveMainQuestGroup is { Quests.Count: > 0 })
            Log.Info("#Quests# Current main quest has active quest");
    }
}

public sealed class VipShortcuts(ZodVipService vips) : IShortcuts
{
    public void CreateVip(string vipId) => vips.CreateVip(vipId);
}

/// <summary>Lets the review prompt show again.</summary>
public sealed class ReviewShortcuts(Preferences preferences) : IShortcuts
{
    public void ResetPlayerPref() => preferences.SetInt(ZodReviewFallback.REVIEW_PLAYER_PREF, 0);
}

public sealed class ManagersShortcuts(IManagerService managers) : IShortcuts
{
    public void HireManager(string managerId) => managers.HireManager(managerId);
}
