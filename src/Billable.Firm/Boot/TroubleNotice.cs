/*
 * Compares the counters of ErrorWatch with what was already told on every update, and puts up at
 * most one card at a time. A replaced login arrives through the global bus instead and only sets a
 * flag, which a later update turns into a card. OnUpdate picks the notice, Show builds it, and
 * Close clears _card, the field that holds back further notices while it is set.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Boot;

/// <summary>
/// Tells the player that the disk refuses the game's files, that the account is in use elsewhere, or where an unexpected
/// error was logged. It stands outside the menu stack, which may be what has failed, and blocks nothing but its own card.
/// </summary>
public sealed class TroubleNotice : Component
{
    private const double SecondsBetweenDiskNotices = 300;

    [Inject]
    private readonly ErrorWatch _errors = null!;

    [Inject]
    private readonly DataFolder _data = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    private Node? _card;
    private int _diskFailuresSeen;
    private double _nextDiskNotice;
    private bool _hasToldOfError;
    private bool _hasToldOfLogin;
    /// <summary>
    /// Stays set while another card is up or a disk notice goes first, so the login notice is
    /// delayed, not lost.
    /// </summary>
    private bool _mustTellOfLogin;

    protected override void OnCreated() => _bus.SubscribeToGlobalBus<OnCallAnotherDeviceError>(OnLoginReplaced);

    protected override void OnDestroyed() => _bus.UnSubscribeFromGlobalBus<OnCallAnotherDeviceError>(OnLoginReplaced);

    protected override void OnUpdate(float deltaTime)
    {
        if (_card is not null)
            return;

        var diskFailedAgain = _errors.DiskFailures > _diskFailuresSeen;
        // Counted as seen even when the pause below keeps the card away, so such a failure is
        // dropped, not put off. With a card shown at 100 s and soon closed, a failure at 250 s
        // shows nothing, and only a further one from 400 s on brings the notice back.
        _diskFailuresSeen = _errors.DiskFailures;
        if (diskFailedAgain && Stage.Clock.RealTime >= _nextDiskNotice)
        {
            _nextDiskNotice = Stage.Clock.RealTime + SecondsBetweenDiskNotices;
            Show("UI_TROUBLE_DISK_TITLE", "UI_TROUBLE_DISK", _data.Root);
        }
        else if (_mustTellOfLogin)
        {
            _hasToldOfLogin = true;
            _mustTellOfLogin = false;
            Show("UI_TROUBLE_LOGIN_TITLE", "UI_TROUBLE_LOGIN");
        }
        else if (_errors.OtherFailures > 0 && !_hasToldOfError)
        {
            // Set for as long as this component lives, so later errors bring no second card.
            _hasToldOfError = true;
            Show("UI_TROUBLE_ERROR_TITLE", "UI_TROUBLE_ERROR", _data.LogFolder);
        }
    }

    // Calls that the game makes by itself are tried again and again, which is worth telling only once.
    private void OnLoginReplaced(OnCallAnotherDeviceError error) =>
        _mustTellOfLogin |=
            !_hasToldOfLogin || error.CallObject is not (CallSaveData or CallEmergencyReserveGems or CallStartSeason);

    private void Show(string titleKey, string messageKey, string folder = "")
    {
        var card = Column(
                Heading(titleKey).Tinted(Theme.Negative).Centered(),
                Body().Says(_texts.Format(messageKey, TextSheets.Ui, folder)).MaxLines(0).Centered(),
                Caption("UI_TROUBLE_CLOSE").Centered()
            )
            .Named(nameof(TroubleNotice))
            .Gap(Space.Tight)
            .Padded(Space.Wide)
            .Width(Widths.Popup)
            .As(new Panel { Color = Theme.Paper, Shape = Shapes.Window });
        card.As(new Button()).Clicked += Close;
        // The outer column is kept, not the card inside it, so that Close removes the whole
        // layout.
        _card = Node.AddChild(Column(card).Aligned(Align.Center).Padded(Space.Wide).Node);
    }

    private void Close()
    {
        _card?.Destroy();
        _card = null;
    }
}
