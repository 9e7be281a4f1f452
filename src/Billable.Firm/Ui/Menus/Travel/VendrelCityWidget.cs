/*
 * Draws one building as a card in one of three states: current, open to travel, or locked. LayOut
 * builds the parts once, SetData binds a city model, and Refresh derives the state from the city
 * system and switches the badge, button, progress bar and lock to match. A click on the travel
 * button hands the bound city's level to the listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Modules.Cities;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Travel;

/// <summary>A building's card: the one the firm is in, one it can travel to, or one that is still locked.</summary>
public sealed class VendrelCityWidget : BaseWidget
{
    public const string TRAVEL_BUTTON_NAME = "TravelButton_";

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly UICityAdapter _adapter = null!;

    [Inject]
    private readonly SeasonUIAdapter _seasons = null!;

    [Inject]
    private readonly IVendrelCityWidgetEventListener _listener = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private CityModel _city = null!;
    private Panel _card = null!;
    private Image _icon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private Slider _progress = null!;
    private Label _progressLabel = null!;
    private Component _here = null!;
    private ButtonBase _travelButton = null!;
    private Component _lock = null!;
    private Component _season = null!;
    private Label _seasonLabel = null!;
    private Label _requirement = null!;

    /// <summary>
    /// Reads back what Refresh decided, so the rule for travel stays in one place. It means
    /// something only after SetData.
    /// </summary>
    public bool CanTravel => _travelButton.Node.Active;

    /// <summary>
    /// Returns the node and not the widget, as the menu's WidgetList uses this method to make its
    /// cards.
    /// </summary>
    public static Node Build() => new VendrelCityWidget().LayOut();

    public void SetData(CityModel cityModel)
    {
        _city = cityModel;
        // Gives each level's button a name of its own: level 3 becomes TravelButton_03.
        _travelButton.Node.Name = $"{TRAVEL_BUTTON_NAME}{cityModel.Level:00}";
        Refresh();
    }

    public void Refresh()
    {
        var level = _city.Level;
        // The cast throws for a city whose static model is of another type, so the card works only
        // with ZodCityStaticModel.
        var design = (ZodCityStaticModel)_city.StaticModel;
        var isCurrent = _cities.IsCurrentCity(level);
        // Locked means that all three tests fail. A building not yet unlocked but ready to be
        // therefore already offers travel.
        var isLocked = !isCurrent && !_cities.IsCityUnlocked(level) && !_cities.CanUnlockCity(level);

        _title.Text = _texts.Get(design.VendrelName, TextSheets.Ui);
        _description.Text = _texts.Get(design.Description, TextSheets.Ui);
        _icon.Sprite = design.Icon;
        _icon.Grey = isLocked;
        _card.Color = isCurrent ? Theme.Cream : Theme.White;
        _here.Node.Active = isCurrent;
        _travelButton.Node.Active = !isCurrent && !isLocked;
        _progress.Node.Active = !isLocked;
        _lock.Node.Active = isLocked;

        // Null means that there is no season to describe, and then the row is hidden and its text
        // emptied.
        var season = _seasons.DescribeSeasonIn(level);
        _season.Node.Active = season is not null;
        _seasonLabel.Text = season ?? "";

        _progress.Value = _adapter.GetCityProgress(design.Id);
        // Rounding down keeps 100 for a finished building: 0.999 shows as 99. The requirement
        // below is rounded to the nearest instead, as a set share times 100 can land just beside
        // its whole number in floating point.
        _progressLabel.Text = _texts.Format("UI_BUILDINGS_PROGRESS", TextSheets.Ui, MathF.Floor(_progress.Value * 100));
        _requirement.Text = _texts.Format("UI_BUILDINGS_LOCKED", TextSheets.Ui, MathF.Round(design.ProgressToUnlock * 100));
    }

    /// <summary>
    /// The city is read at the click and not when the button is wired, so a card bound to another
    /// city later still sends the right level.
    /// </summary>
    protected override void InitializeInternal() => Wire(_travelButton, () => _listener.OnTravelButtonClick(_city.Level));

    private Node LayOut() =>
        (
            _card = Card(
                Row(
                    IconTile(_icon = Icon(), IconSize.Huge).Tinted(Theme.Sky),
                    Lines(_title = Heading(), _description = Caption()).Gap(Space.Tight).Flex()
                ),
                _season = Row(Icon("icon_reward_points", IconSize.Small), _seasonLabel = Caption().Flex()),
                Row(
                    _progress = ProgressBar(Theme.Gold, _progressLabel = Tag()).Flex(),
                    _here = Pill(Theme.Navy, Tag("UI_BUILDINGS_HERE")),
                    _travelButton = Button(TRAVEL_BUTTON_NAME, Theme.Confirm, ButtonText("UI_BUILDINGS_TRAVEL"))
                        .Width(Widths.Price),
                    _lock = Row(Icon("icon_lock", IconSize.Small), _requirement = Caption().Flex()).Flex()
                )
            )
        )
            .As(this)
            .Node;
}
