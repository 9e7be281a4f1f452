/*
 * Brings the room's view and markers in line with its state. ShowViewCurrentLevel picks a look,
 * passes the call down to the children of a built room, then refreshes the roof, build sign and
 * upgrade arrow. The arrow and the effect are taken from pools when first needed, reused, and
 * given back by ReturnMarkers.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Markers;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

// What the room shows of itself: its level, its roof or build sign, and the markers above it.
public partial class ZodZoneController
{
    [Inject] private readonly UpgradableZoneViewPool _arrows = null!;
    [Inject] private readonly ZoneFxPool _effects = null!;

    private UpgradableZoneView? _arrow;
    private ZoneFx? _effect;

    public override void ShowViewCurrentLevel()
    {
        if (Build.IsBuilding)
        {
            View?.ShowBuildingForLevel(Model.Level);
            RefreshZoneLogic();
        }
        else if (IsBuilt)
        {
            View?.ShowLevel(Model.Level);
            // Children are refreshed only under a built room, and each does the same for its own
            // children.
            for (var i = 0; i < Hierarchy.Children.Count; i++)
                Hierarchy.Children[i].ShowViewCurrentLevel();
            RefreshZoneLogic();
        }
        else if (CanShowLevel0)
        {
            View?.ShowLevel(ZoneModel.NOT_BUILT_LEVEL);
        }

        // Runs after the level is shown and has the last word: a room that is neither built nor
        // buildable is hidden again here.
        RefreshRoofAndBuildIndicator();
        CheckUpgradableZoneView();
    }

    public void TryShowLevelZero()
    {
        if (!IsBuilt && CanBuild)
            View?.ShowLevel(ZoneModel.NOT_BUILT_LEVEL);
    }

    public void RefreshRoofAndBuildIndicator()
    {
        if (View is not { } view)
            return;
        var isClosed = !IsBuilt && !CanBuild;
        // A closed room shows its roof only if its parent is built.
        view.SetRoofVisibility(isClosed && IsParentBuilt);
        if (isClosed)
            view.Hide();
        else if (Build.IsBuilding)
            view.ShowBuildingForLevel(Model.Level);
        else
            view.ShowLevel(Model.Level);

        if (!IsBuilt && !Build.IsBuilding && CanShowBuildIndicator)
            view.BuildIndicator?.Show();
        else
            view.BuildIndicator?.Hide();
    }

    /// <summary>Only a whole room has an arrow; it also stands for the stations in it.</summary>
    public void CheckUpgradableZoneView()
    {
        // Before the rooms are nested a station has no parent yet, but its view has.
        if (HasParent || IsDisposed || View is not { ParentZoneView: null } view)
            return;
        // The arrow is bound once; later checks only change its visibility.
        if (_arrow is null)
        {
            _arrow = _arrows.Spawn();
            _arrow.BindView(view.UpgradeIndicatorPivot);
        }

        _arrow.SetVisible(CanBeUpgraded());
    }

    public void ShowMoneyFx(double amount = 0) => Effect()?.ShowMoney(amount);

    public void ShowHeartFx() => Effect()?.ShowHearts();

    public void RefreshSkillIndicator() => View?.ZoneSkillIndicator?.RefreshData();

    /// <summary>
    /// Returns null while there is no view and no effect yet, so the calls that show money or
    /// hearts then do nothing.
    /// </summary>
    private ZoneFx? Effect()
    {
        if (_effect is null && View is { } view)
        {
            _effect = _effects.Spawn();
            _effect.BindView(view.MoneyTransform);
        }

        return _effect;
    }

    /// <summary>
    /// The fields are cleared because a non-null one is reused as it is, and would go on driving a
    /// marker that is back in the pool.
    /// </summary>
    private void ReturnMarkers()
    {
        _arrows.Despawn(_arrow);
        _effects.Despawn(_effect);
        _arrow = null;
_effect = null;
    }
}
