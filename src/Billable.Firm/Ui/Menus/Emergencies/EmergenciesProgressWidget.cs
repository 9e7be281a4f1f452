/*
 * Shows how far one emergency's clients have come, as a strip of travel above three counters that
 * follow the emergency's model. Build creates the pieces, SetData binds an emergency and
 * refreshes, and each tick then brings the counters up to date. The captions are chosen in Refresh
 * alone, by whether rewards are pending, so Refresh has to run again once the emergency ends.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Where an emergency's clients are: at the scene, on the road, in the firm, or served.</summary>
public sealed class EmergenciesProgressWidget : BaseWidget
{
    [Inject]
    private readonly UIEmergenciesAdapter _adapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _toPickUpCaption = Caption();
    private readonly Label _processedCaption = Caption();
    private readonly Tally _toPickUp = new();
    private readonly Tally _processed = new();
    private readonly Tally _healed = new();
    private AmbulancesTravelWidget _travel = null!;
    private Label _areaName = null!;
    private Image _areaImage = null!;
    private EmergencyController? _emergency;

    /// <summary>The kind of case, for the menu to place.</summary>
    public Panel Area { get; private set; } = null!;

    public static EmergenciesProgressWidget Build() => new EmergenciesProgressWidget().LayOut();

    public void SetData(EmergencyController emergency)
    {
        _emergency = emergency;
        _areaName.Text = _adapter.GetEmergencyTypeName(emergency);
        _areaImage.Sprite = _adapter.GetEmergencyTypeSprite(emergency);
        Refresh();
    }

    public void Refresh()
    {
        _travel.Refresh();
        var isOver = _emergency is { RewardsPending: true };
        _toPickUpCaption.Text = _texts.Get(isOver ? "UI_EMERGENCY_NOT_FETCHED" : "UI_EMERGENCY_TO_PICK_UP", TextSheets.Ui);
        _processedCaption.Text = _texts.Get(isOver ? "UI_EMERGENCY_TOO_LATE" : "UI_EMERGENCY_BROUGHT_IN", TextSheets.Ui);
        // Writes the counters at once, so they do not keep the previous emergency's figures until
        // the next tick.
        TickInternal(0);
    }

    protected override void InitializeInternal() => Own(_travel);

    protected override void TickInternal(float deltaTime)
    {
        // Ticks can arrive before SetData has bound an emergency, and then there is nothing to
        // count.
        if (_emergency?.Model is not { } model)
            return;

        _toPickUp.Show(model.RemainingPatientsToFetch);
        // Fetched clients include those already healed, so the difference is who is still in the
        // firm: 7 fetched and 4 healed show as 3.
        _processed.Show(model.FetchedPatients - model.HealedPatients);
        _healed.Show(model.HealedPatients);
    }

    // The figures run in the direction in which the clients travel, from the scene at the right.
    private EmergenciesProgressWidget LayOut()
    {
        Area = Pill(Theme.Paper, _areaImage = Icon(size: IconSize.Tiny), _areaName = Tag().Tinted(Theme.Ink));
        _travel = AmbulancesTravelWidget.BuildRoad();
        return Column(
                _travel,
                Split(
                        StatTile(Icon("icon_handshake"), Caption("UI_EMERGENCY_SERVED"), _healed.Label.Named("Served")),
                        StatTile(Icon("icon_waiting_client"), _processedCaption, _processed.Label.Named("BroughtIn")),
                        StatTile(Icon("icon_scene"), _toPickUpCaption, _toPickUp.Label.Named("ToFetch"))
                    )
                    .Gap(Space.Tight)
            )
            .Gap(Space.Tight)
            .As(this);
    }

    /// <summary>A number that is written, and swells, only when it changes.</summary>
    private sealed class Tally
    {
        /// <summary>
        /// Null until the first Show, so that a first count of 0 differs from it and is written
        /// too.
        /// </summary>
        private int? _shown;

        public Label Label { get; } = Number();

        public void Show(int count)
        {
            // Show runs on each tick, and without this check the label would be rewritten and
            // bumped every time.
            if (count == _shown)
                return;

            _shown = count;
            Label.Text = count.ToDotSeparated();
            Label.Bump();
        }
    }
}
