/*
 * Builds one research tile and keeps its look in step with the investigation's state. Build makes
 * the parts and registers Arrange for the two layouts, SetData fills in the texts for one
 * investigation, and Refresh redraws what depends on its state. Refresh has to be called again
 * when that state, the parents or the free investigators change, because the tick only moves the
 * progress of running research. A tap passes the current investigation to the listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>Hears of a tap on an investigation's tile.</summary>
public interface IInvestigationWidgetEventsListener
{
    void OnInvestigationWidgetClicked(InvestigationController investigation);
}

/// <summary>One tile of the research tree: locked, ready to start, running or done. A wide one also says what it gives.</summary>
public sealed class InvestigationSquareWidget : BaseWidget
{
    private const float TileHeight = 312;
    private const float WideTileHeight = 240;
    private const float NameSize = 32;
    private const float WideNameSize = 38;

    // The top leaves room for the ribbon.
    private static readonly Insets TilePadding = new(Space.Tight + 6, Space.Wide, Space.Tight + 6, Space.Normal);
    private static readonly Insets WideTilePadding = new(Space.Normal, Space.Loose, Space.Normal, Space.Tight);

    private static readonly PanelShape PlainShape = Shapes.Card with { Border = 3, BorderColor = Theme.Sand };
    /// <summary>
    /// The thick rim is for research that can start now; the waiting shape below keeps the thin
    /// rim, for research that is available while no investigator is free.
    /// </summary>
    private static readonly PanelShape AvailableShape = Shapes.Card with { Border = 10, BorderColor = Theme.Confirm };
    private static readonly PanelShape WaitingShape = PlainShape with { BorderColor = Theme.Slate };

    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _availableLabel = Tag();
    private Panel _background = null!;
    private ButtonBase _button = null!;
    private StackLayout _lines = null!;
    private Label _nameLabel = null!;
    private Label _descriptionLabel = null!;
    private Label _priceLabel = null!;
    private Panel _pricePlate = null!;
    private InvestigationIconWidget _iconWidget = null!;
    private InvestigationProgressBarWidget _progress = null!;
    private Panel _availableMark = null!;
    private Image _doneIcon = null!;
    private Image _lockIcon = null!;
    private ResearchWidgetRevealAnim _reveal = null!;
    private IInvestigationWidgetEventsListener _listener = null!;

    public InvestigationController Investigation { get; private set; } = null!;

    public static Node Build()
    {
        var tile = new InvestigationSquareWidget();
        tile._background = Card(
                tile._iconWidget = InvestigationIconWidget.Build(IconSize.Large),
                tile._lines = Lines(
                        tile._nameLabel = Tag().MaxLines(2),
                        tile._descriptionLabel = Caption(),
                        tile._pricePlate = Pill(Theme.Sand, tile._priceLabel = Tag()),
                        tile._progress = InvestigationProgressBarWidget.Build()
                    )
                    .Gap(Space.Tight / 2),
                tile._availableMark = Pill(Theme.Confirm, tile._availableLabel).Pinned(Anchor.Top, 0, Space.Tight),
                tile._doneIcon = Icon("glyph_check", IconSize.Tiny)
                    .Tinted(Theme.Positive)
                    .Pinned(Anchor.TopRight, -Space.Normal, -Space.Normal),
                tile._lockIcon = Icon("icon_lock", IconSize.Tiny).Pinned(Anchor.TopLeft, Space.Tight, -Space.Tight),
                tile._reveal = ResearchWidgetRevealAnim.Build()
            )
            .Justified(Align.Center);
        // Registered only after the parts have been assigned, because Arrange reads the
        // background, the lines and the labels.
        tile._background.Adaptive(tile.Arrange);
        return (tile._button = Tappable("InvestigationTile", tile._background)).As(tile).Node;
    }

    /// <summary>
    /// May be called again with another investigation; the texts and icons are replaced and Refresh
    /// resets the rest.
    /// </summary>
    public void SetData(InvestigationController investigation, IInvestigationWidgetEventsListener listener)
    {
        Investigation = investigation;
        _listener = listener;
        Node.Name = $"InvestigationsMenu_{investigation.Model.Id}";
        _nameLabel.Text = _research.GetInvestigationName(investigation);
        _descriptionLabel.Text = _research.GetInvestigationDescription(investigation);
        _iconWidget.SetData(investigation);
        _progress.SetData(investigation);
        Refresh();
    }

    public void Refresh()
    {
        var model = Investigation.Model;

        // The icons of a project that has not begun are grey, so the ribbon and the rim have to carry the whole invitation.
        var isAvailable = Investigation.CanBeInvestigated();
        // Being available and having someone to do the work are separate: with no free
        // investigator the ribbon stays, but in muted colours and with the waiting text.
        var hasInvestigator = _research.AreFreeInvestigators();
        _availableMark.Node.Active = isAvailable;
        _availableMark.Color = hasInvestigator ? Theme.Confirm : Theme.Sand;
        _availableLabel.Color = hasInvestigator ? Theme.White : Theme.Muted;
        _availableLabel.Text = _texts.Get(hasInvestigator ? "UI_RESEARCH_AVAILABLE" : "UI_RESEARCH_WAITS", TextSheets.Ui);
        _background.Shape =
            !isAvailable ? PlainShape
            : hasInvestigator ? AvailableShape
            : WaitingShape;
        _doneIcon.Node.Active = model.IsUnlocked;
        // Locked means that the parents are not finished. Research that is done never counts as
        // locked, whatever its parents say.
        var isLocked = !model.IsUnlocked && !_research.AreParentsUnlocked(Investigation);
        _lockIcon.Node.Active = isLocked;
        // The price goes as soon as the research has started and does not come back when it is
        // done.
        _pricePlate.Node.Active = model is { IsUnlocked: false, InProgress: false };

        // Grey while something is missing, such as the money, as on a button.
        _pricePlate.Color =
            isAvailable ? Theme.Confirm
            : isLocked ? Theme.Sand
            : Theme.Disabled;
        // The sprite tag puts the money icon into the label's own text.
        _priceLabel.Text = $"<sprite=icon_money> {Investigation.GetUnlockCost().ToShortUnitWithUnits(_texts)}";
        _priceLabel.Color = isLocked ? Theme.Muted : Theme.White;
        _progress.IsVisible = model.InProgress;
        // Refreshed even while hidden, so that no time text from an earlier state is left when the
        // bar appears.
        _progress.RefreshState();

        // The number ends the ids of three colours, so running research takes
        // investigation_square_text_1 for its name. Done is tested first and wins over running.
        var state =
            model.IsUnlocked ? 2
            : model.InProgress ? 1
            : 0;
        _background.Color = _colors.GetAssociatedColor($"investigation_square_background_{state}");
        _nameLabel.Color = _colors.GetAssociatedColor($"investigation_square_text_{state}");
        _progress.Slider!.Fill!.Color = _colors.GetAssociatedColor($"investigation_square_fill_{state}");
        _iconWidget.Refresh();
    }

    public void PlayUnlockEffect()
    {
        _reveal.SetData(null, Investigation.Model.Id, nameof(InvestigationsMenu));
        _reveal.TryPlay();
    }

    /// <summary>
    /// The investigation and the listener are read at the moment of the tap, so the wiring stays
    /// right after SetData has changed them.
    /// </summary>
    protected override void InitializeInternal() => Wire(_button, () => _listener.OnInvestigationWidgetClicked(Investigation));

    // The tile may go back to its pool in the middle of a flash.
    protected override void DisposeInternal() => _reveal.Node.KillTweens(complete: true);

    protected override void TickInternal(float deltaTime)
    {
        // Research that is not running skips the update. Investigation is read without a null
        // check, so SetData has to come before the first tick.
        if (Investigation.Model.InProgress)
            _progress.Tick(deltaTime);
    }

    /// <summary>
    /// Switches between a wide tile, with the icon beside the text, and a narrow one, with the icon
    /// above it. Each property is set in both cases, so the tile can change back and forth.
    /// </summary>
    private void Arrange(bool isWide)
    {
        var card = _background.Node.Require<StackLayout>();
        card.Axis = isWide ? Axis.Horizontal : Axis.Vertical;
        card.Spacing = isWide ? Space.Wide : Space.Tight / 2;
        card.Padding = isWide ? WideTilePadding : TilePadding;
        card.Node.Element().MinHeight = isWide ? WideTileHeight : TileHeight;
        // Beside the icon the lines take up the width that is left; under it they keep their own
        // size.
        _lines.Flex(isWide ? 1 : 0);
        _nameLabel.Align = isWide ? Align.Start : Align.Center;
        // Follows the name's alignment set just above, so the order of the two matters.
        _pricePlate.AlignSelf(_nameLabel.Align);
        _nameLabel.FontSize = isWide ? WideNameSize : NameSize;
        // SetData fills the description in either layout, so it is ready when the tile turns wide.
        _descriptionLabel.Node.Active = isWide;
    }
}
