/*
 * Drives a `BuildingSystem` by hand: buttons call its operations, and labels show the outcome.
 * Button handlers pass their result to `Show`, directly or through `Report`, which redraws the
 * result, selection and resource labels and reloads the list. `_selected` links the halves: a row
 * click sets it, and the buttons made by `SelectionButton` act on it. Independently of clicks,
 * `TickInternal` finishes builds whose time is up, updates boosts and rewrites the time label.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Ui.Buttons;
using Billable.Templates.Menus;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Construction;

/// <summary>A test screen for the <see cref="BuildingSystem"/>: the player's buildings, and a button for each operation.</summary>
public sealed class CityBuildingMenu() : TemplateMenu("Buildings")
{
    private const string NoSelection = "NO BUILDING SELECTED";

    [Inject]
    private readonly BuildingSystem _system = null!;

    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly UserController _user = null!;

    private readonly Dropdown _templateIdDropdown = Dropdown.Build($"{nameof(CityBuildingMenu)}_Kind");
    private readonly Label _timeLeftLabel = Caption();
    private readonly Label _statsLabel = Caption();
    private readonly Label _resultLabel = Caption();
    private readonly Label _resourcesLabel = Caption();
    /// <summary>
    /// Assigned in `BuildContent`, so the layout must be built before anything calls `Show`, which
    /// reloads it.
    /// </summary>
    private RecyclingList _list = null!;
    private Building? _selected;

    private string TemplateId => _templateIdDropdown.Selected;

    protected override Component BuildContent() =>
        Column(
            _list = new RecyclingList(120, TextCell.Build, ShowRow).Build(3),
            Lines(_statsLabel, _timeLeftLabel, _resourcesLabel, _resultLabel),
            _templateIdDropdown,
            Grid(
                2,
                TextButton("Create", OnCreateButtonClick),
                TextButton("Create instantly", OnCreateInstantlyButtonClick),
                SelectionButton("Build", OnBuildButtonClick),
                SelectionButton("Build instantly", OnBuildInstantlyButtonClick),
                SelectionButton("Cancel", OnCancelButtonClick),
                SelectionButton("Finish instantly", OnFinishBuildInstantlyButtonClick),
                SelectionButton("Collect", OnCollectResourcesButtonClick),
                SelectionButton("Boost", OnBoostProductionButtonClick)
            )
        );

    /// <summary>
    /// The system and the dropdown are set up before the closing `Show`, which already reads the
    /// building count. Clearing the selection makes the menu start without a building from earlier
    /// use.
    /// </summary>
    protected override void InitializeInternal()
    {
        _system.Init();
        _templateIdDropdown.SetOptions([.. _staticModel.Buildings]);
        _selected = null;
        Show(result: "");
    }

    protected override void TickInternal(float deltaTime)
    {
        _system.UpdateTime();
        // Goes by index and reads the count again on each pass, because the loop body calls into
        // the system that owns the collection.
        for (var i = 0; i < _system.Buildings.Count; i++)
        {
            var building = _system.Buildings[i];
            // A building still under construction fails the completion check and falls through to
            // the boost branch, so its boost is updated meanwhile. One that completes here skips
            // the boost update for this tick.
            if (building.IsBuilding && _system.CheckBuildCompletion(building.Id))
                Report(_system.FinishBuild(building.Id, spendResources: true));
            else if (building.IsBoosted)
                _system.UpdateBoostState(building.Id);
        }

        // Set after the loop, so that the text takes account of a build finished in this same
        // tick.
        _timeLeftLabel.Text = _selected is null ? NoSelection : DescribeTimeLeft(_selected);
    }

    private string DescribeTimeLeft(Building building)
    {
        // The time asked for is that of the level being built, one above the current: a building
        // at level 2 asks for level 3. Without a running build or boost the system isn't asked and
        // 0 is shown.
        var build = building.IsBuilding ? _system.CalculateBuildRemainingTime(building.Id, building.Level + 1) : 0;
        var boost = building.IsBoosted ? _system.CalculateRemainingBoostTime(building.Id) : 0;
        return $"BUILD TIME LEFT: {build}s, BOOST TIME LEFT: {boost}s";
    }

    /// <summary>
    /// `_selected` is read at the click, not when the button is made, so one button serves
    /// whichever building is selected then. The operation can rely on a building that isn't null.
    /// </summary>
    private ButtonBase SelectionButton(string text, Action<Building> operation) =>
        TextButton(
            text,
            () =>
            {
                if (_selected is null)
                    Show($"ERROR: {NoSelection}");
                else
                    operation(_selected);
            }
        );

    private void ShowRow(Node row, int index)
    {
        var building = _system.Buildings[index];
        // The click handler keeps the building itself rather than its index, so it selects the
        // building the row was showing even if positions have shifted since.
        row.Require<TextCell>().Show($"Building {building.Id}", () => OnCellViewClick(building));
    }

    private void OnCellViewClick(Building building)
    {
        _selected = building;
        // Passes the current result back in, so that selecting a building refreshes the other
        // labels without wiping the last message.
        Show(_resultLabel.Text);
    }

    private void OnCreateButtonClick() =>
        Report(_system.Create(_system.GetNewBuildingId(TemplateId), TemplateId, spendResources: true));

    private void OnCreateInstantlyButtonClick() =>
        Report(_system.CreateInstantly(_system.GetNewBuildingId(TemplateId), TemplateId, spendResources: true));

    private void OnBuildButtonClick(Building building) =>
        Report(_system.Build(building.Id, building.Level, spendResources: true));

    private void OnBuildInstantlyButtonClick(Building building) =>
        Report(_system.BuildInstantly(building.Id, building.Level, spendResources: true));

    private void OnFinishBuildInstantlyButtonClick(Building building) =>
        Report(_system.FinishBuildInstantly(building.Id, spendResources: true));

    private void OnCancelButtonClick(Building building)
    {
        // The level is read after the cancellation. Below zero, say -1, the selection is dropped;
        // at 0 or above the building stays selected. This must come before `Report`, which draws
        // the labels from `_selected`.
        var code = _system.CancelBuild(building.Id);
        if (code == ErrorCodes.BuildingsNone && building.Level < 0)
            _selected = null;
        Report(code);
    }

    private void OnCollectResourcesButtonClick(Building building)
    {
        var amount = _system.CollectResources(building.Id);
        // Bypasses `Report`, because `CollectResources` returns an amount and not an error code.
        Show($"SUCCESS, resources collected: {amount}, resource id: {building.GetResourceProduced(building.Level)}");
    }

    private void OnBoostProductionButtonClick(Building building) => Report(_system.BoostProduction(building.Id));

    private void Report(int code) => Show(code == ErrorCodes.BuildingsNone ? "SUCCESS" : $"ERROR: {code}");

    private void Show(string result)
    {
        _resultLabel.Text = result;
        _statsLabel.Text = _selected is null
            ? NoSelection
            : $"{_selected.Id}, template: {_selected.TemplateId}, level: {_selected.Level}";
        _resourcesLabel.Text = string.Join(", ", _staticModel.Resources.Select(id => $"{id}: {_user.GetResourceAmount(id)}"));
        _list.Reload(_system.Buildings.Count);
    }
}
