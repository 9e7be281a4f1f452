/*
 * Shows the money earned during an absence and lets one video double it. Build ties the widget to
 * a VideoButton that the caller creates and places. SetData stores the result and resets the
 * multiplier and the button's watched state, but draws nothing, so Refresh has to follow it.
 * Refresh compares IncomeAmount with the vault's free capacity to set the labels, the warning pill
 * and the button.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Away;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.TimeAway;

/// <summary>The income of an absence, which one video doubles.</summary>
public sealed class OfflineIncomeWidget(VideoButton videoButton) : BaseWidget
{
    public const int VIDEO_MULTIPLIER = 2;

    [Inject]
    private readonly IWelcomeMenuEventsListener _listener = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _incomeAmountLabel = null!;
    private Panel _incomeOutOfLimitVersion = null!;
    private Label _outOfLimitLabel = null!;
    private IAwaySimulationResult? _result;

    /// <summary>
    /// Worked out anew on each read, so it changes as soon as the button counts as watched, and it
    /// is 0 before SetData. A balance of 500 with a multiplier of 1.5 gives 750; after the video it
    /// is twice the ToWritten form of 750.
    /// </summary>
    public double IncomeAmount
    {
        get
        {
            var income = (_result?.MoneyBalance ?? 0) * AddedManagerIncomeMultiplier;
            return videoButton.VideoWatched ? VIDEO_MULTIPLIER * income.ToWritten() : income;
        }
    }

    /// <summary>
    /// SetData puts this back to 1, so a bonus has to be set after it.
    /// </summary>
    public double AddedManagerIncomeMultiplier { get; set; } = 1;

    /// <param name="videoButton">Placed by the menu, beside its own buttons.</param>
    public static OfflineIncomeWidget Build(VideoButton videoButton)
    {
        videoButton.HasVideoWatchedState = true;
        var widget = new OfflineIncomeWidget(videoButton);
        return Column(
                Showcase(Icon("icon_money_big", IconSize.Huge)),
                Lines(Caption("UI_WELCOME_EARNED").Centered(), widget._incomeAmountLabel = Display().Tinted(Theme.Gold)),
                widget._incomeOutOfLimitVersion = Pill(
                    Theme.Alert,
                    Icon("icon_warning", IconSize.Tiny),
                    widget._outOfLimitLabel = Tag()
                )
            )
            .Gap(Space.Tight)
            .As(widget);
    }

    public void SetData(IAwaySimulationResult result)
    {
        _result = result;
        AddedManagerIncomeMultiplier = 1;
        videoButton.SetVideoAsNoWatchedYet();
    }

    public void Refresh()
    {
        var room = _currencies.MoneyController.GetFreeCapacity();
        _incomeAmountLabel.Text = IncomeAmount.ToShortUnitWithUnits(_texts);
        _incomeOutOfLimitVersion.Node.Active = IncomeAmount >= room;
        // The order of the tests matters. With less than 1 of room the vault counts as full
        // whatever the income; with room for 300, an income of 500 is too large and one of exactly
        // 300 just fills it.
        _outOfLimitLabel.Text = _texts.Format(
            room < 1 ? "UI_VAULT_IS_FULL"
                : IncomeAmount > room ? "UI_WELCOME_VAULT_TOO_SMALL"
                : "UI_WELCOME_VAULT_FULL",
            TextSheets.Ui,
            Math.Floor(room).ToNoDecimalsNoUnit(_texts)
        );

        // Nobody should sit through a video for money that the vault cannot hold.
        videoButton.Node.Active = videoButton.VideoWatched || IncomeAmount < room;
        videoButton.Refresh();
    }

    protected override void OnCreated() => videoButton.VideoFinished += OnVideoWatched;

    protected override void InitializeInternal() => videoButton.Initialize();

    protected override void DisposeInternal() => videoButton.Dispose();

    protected override void TickInternal(float deltaTime) => videoButton.Refresh();

    private void OnVideoWatched()
    {
        _listener.OnVideoWatched();
        Refresh();
        _incomeAmountLabel.Bump();
    }
}
