/*
 * Keeps the ids of the hired managers and the views that show them in the scene. Hiring and firing
 * change the list first, then the view if the scene has one, and then have the listener redraw the
 * menus. Load replaces the list without touching any view, so it has to come before
 * InitializeScene, which sets each view from the list. Bonuses and counts are worked out from the
 * list and the design at each request.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Framework.GameData.Saves;

namespace Billable.Firm.Progression.Managers;

/// <inheritdoc/>
public sealed class ManagersService : IManagerService
{
    /// <summary>
    /// These names are compared with the Type of the design rows exactly, including upper and lower
    /// case.
    /// </summary>
    public const string PROFITS_TYPE = "Profits";
    public const string CAPACITY_TYPE = "Capacity";
    public const string NO_ADS_TYPE = "NO_ADS";
    public const string OFFLINE_TYPE = "Offline";
    public const string SEASON_POINTS_TYPE = "SeasonPoints";
    public const string CLUE_SPEED = "ClueSpeed";
    public const string CLUE_PROFITS = "ClueProfits";
    public const string CASE_PROFITS = "CaseProfits";

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ManagerServiceEventListener _listener = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    private readonly OrderedDictionary<string, ManagerView> _managerViews = [];
    private List<string> _unlockedManagers = [];

    /// <summary>
    /// Counts every hired id, even one that the design does not have and that therefore brings no
    /// bonus.
    /// </summary>
    public int TotalManagerHired => _unlockedManagers.Count;

    /// <summary>
    /// This empties the list, so Load has to come after it.
    /// </summary>
    public void Initialize() => Dispose();

    public void InitializeScene(ManagersView managersView)
    {
        foreach (var view in managersView.GetManagerViews())
        {
            _managerViews[view.GetId()] = view;
            if (HasManager(view.GetId()))
                view.ShowUnlocked();
            else
                view.ShowLocked();
        }
    }

    public void Dispose()
    {
        _unlockedManagers = [];
        // The characters must leave the world before the views are cleared, because afterwards
        // nothing here could reach them.
        foreach (var view in _managerViews.Values)
            view.ShowLocked();
        _managerViews.Clear();
    }

    /// <summary>
    /// Copies the list, as Save does, so later hires do not alter the record. A null model means
    /// that no managers are hired.
    /// </summary>
    public void Load(ManagerServicePersistentModel? model) => _unlockedManagers = [.. model?.UnlockedManagers ?? []];

    public ManagerServicePersistentModel Save() => new() { UnlockedManagers = [.. _unlockedManagers] };

    public void HireManager(string managerId)
    {
        // An unknown id or a second hire changes nothing and does not save.
        if (_design.GetManager(managerId) is null || HasManager(managerId))
            return;
        _unlockedManagers.Add(managerId);
        _managerViews.GetValueOrDefault(managerId)?.ShowUnlocked();
        _listener.OnManagersChanged();
        _saves.Save(null);
    }

    public void FireManager(string managerId)
    {
        // Remove returns false for a manager who was not hired, and then no menus are redrawn.
        if (!_unlockedManagers.Remove(managerId))
            return;
        _managerViews.GetValueOrDefault(managerId)?.ShowLocked();
        _listener.OnManagersChanged();
    }

    public float GetUnlockedManagerBonusByType(string type) => Owned(type).Bonus;

    public int GetUnlockedManagerCountByType(string type) => Owned(type).Count;

    /// <summary>
    /// Adds up all rows of the type, hired or not.
    /// </summary>
    public float GetManagerMaxBonusByType(string type) =>
        _design.Managers.Values.Where(row => row.Type == type).Sum(row => row.Value);

    public bool HasManager(string managerId) => _unlockedManagers.Contains(managerId);

    private (int Count, float Bonus) Owned(string type)
    {
        var count = 0;
        var bonus = 0f;
        foreach (var id in _unlockedManagers)
        {
            // A hired id without a design row is passed over but stays in the list. Two hired
            // managers of the type with 0.25 and 0.5 give a count of 2 and a bonus of 0.75.
            if (_design.GetManager(id) is { } manager && manager.Type == type)
            {
                count++;
                bonus += manager.Value;
            }
        }

        return (count, bonus);
    }
}
