/*
 * Shows one improvement as a row and sells its next level. SetData stores the model, its
 * controller and the listener, and has to come before Refresh and Improve, which read them.
 * Refresh works out what changes with the level. A press on the button runs Improve, which goes
 * through the vault question to the adapter's purchase, and the adapter then informs the listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Management;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>One improvement in a list: what its next level gives, how far it has come, and its price.</summary>
public sealed class ZoneImprovementWidget : BaseWidget
{
    private const float SlideSeconds = 0.15f;

    [Inject]
    private readonly UIImprovementsAdapter _adapter = null!;

    [Inject]
    private readonly FullVaultQuestion _vault = null!;

    [Inject]
    private readonly OfficeGains _gains = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Image _icon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private Label _level = null!;
    private Slider _progress = null!;
    private Label _gain = null!;
    private BuyButtonRepeatable _improve = null!;
    private Component _maxLevel = null!;
    private ImprovementModel _model = null!;
    private ZodZoneImprovementSubController _improvements = null!;
    private IImprovementWidgetListener _listener = null!;

    /// <summary>
    /// The list uses this method as the template of its rows, so it hands back the node to which
    /// the widget has been attached.
    /// </summary>
    public static Node Build()
    {
        var row = new ZoneImprovementWidget();
        var lines = Lines(
            row._title = Heading(),
            row._description = Caption().Tinted(Theme.Positive).MaxLines(2),
            Row(row._level = Tag().Tinted(Theme.Muted), row._gain = Tag().Tinted(Theme.Positive)).Gap(Space.Tight)
        );
        var action = Lines(
                row._improve = RepeatPriceButton("Improve_Button"),
                row._progress = ProgressBar(),
                row._maxLevel = Pill(Theme.Gold, Icon("icon_star", IconSize.Tiny), Tag("UI_MAX").Tinted(Theme.Ink)).Hidden()
            )
            .Gap(Space.Tight / 2);
        return ListRow(IconTile(row._icon = Icon()), lines, action.Width(Widths.Price))
            .Padded(new Insets(Space.Normal, Space.Tight, Space.Normal, Space.Tight + Shapes.Card.Lip))
            .As(row)
            .Node;
    }

    public void SetData(ImprovementModel model, ZodZoneImprovementSubController improvements, IImprovementWidgetListener listener)
    {
        _model = model;
        _improvements = improvements;
        _listener = listener;
        _title.Text = model.Name;
        _icon.Sprite = model.StaticModel.IconName;
        // The bar is set directly here, so that a row given another improvement does not slide
        // over from the old one's progress. The tween in Refresh then starts at its target.
        _progress.Value = model.Progress;
        _improve.Node.Name = $"Improve_Button_{model.StatToImprove}";
        Refresh();
    }

    public void Refresh()
    {
        _level.Text = _texts.Format("UI_LEVEL_X", TextSheets.Ui, _model.Level);
        _description.Text = _texts.Format(
            CaptionKey(_model),
            TextSheets.Ui,
            UIImprovementsFormatProvider.GetDescriptionTextFormatted(_model)
        );
        _improve.SetPrice(_improvements.GetLevelUpPrice(_model.StaticModel.Id));
        // Quick purchases refresh the row before the last slide has ended, so the old tween is
        // stopped before a new one starts.
        _progress.Node.KillTweens();
        _progress.TweenValue(_model.Progress, SlideSeconds);
        _maxLevel.Node.Active = _model.IsAtMaxLevel;
        var canImprove = !_model.IsAtMaxLevel;
        _improve.Node.Active = canImprove;
        _progress.Node.Active = canImprove;
        // At the maximum there is no next level to gain from, so the gain counts as 0. The label
        // is hidden then, as it is for an improvement whose gain per hour is 0.
        var gain = canImprove ? _gains.GetGainPerHour(_improvements.ZoneId, _model) : 0;
        _gain.Node.Active = gain > 0;
        _gain.Text = _texts.Format("UI_IMPROVEMENT_GAIN", TextSheets.Ui, gain.ToDotSeparatedOptionalDecimals(0));
    }

    protected override void InitializeInternal() => Wire(_improve, Improve);

    protected override void TickInternal(float deltaTime) => _improve.Tick(deltaTime);

    // The figure counts every level so far, so after the first it must not read as what one purchase adds.
    private static string CaptionKey(ImprovementModel model) =>
        model switch
        {
            { IsAtMaxLevel: true } => "UI_IMPROVEMENT_FINAL",
            { Level: > 0 } when UIImprovementsFormatProvider.HasFigure(model) => "UI_IMPROVEMENT_NEXT_TOTAL",
            _ => "UI_IMPROVEMENT_NEXT",
        };

    /// <summary>
    /// Presses are dropped while the adapter waits for a claim, so the level cannot rise from here
    /// until the reply has come.
    /// </summary>
    private void Improve()
    {
        if (_adapter.IsClaiming)
            return;
        // The id is fixed at the press, whereas the callback reads the controller and the listener
        // from the row when it runs.
        var id = _model.StaticModel.Id;
        // The purchase happens only in the callback. The question is given the money prize that
        // the next level would bring, and the price.
        _vault.Ask(
            _improvements.GetMoneyPrizeOfNextLevel(),
            () => _adapter.ImprovementLevelUp(_improvements, id, _listener),
            _improvements.GetLevelUpPrice(id)
        );
    }
}
