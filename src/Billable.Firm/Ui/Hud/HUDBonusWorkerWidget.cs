/*
 * Shows the remaining time of one bonus worker kind in a tab that slides in and out. Refresh looks
 * up the worker's current type, then either hides the tab or sets its icon and shows it. Ticks
 * after that only rewrite the time for the stored type, so a change of type or icon needs another
 * Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Ui.Hud.TopBar;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Assets;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>Slides in from the edge with the time that the bonus workers of one kind have left.</summary>
public sealed class HUDBonusWorkerWidget(string bonusWorkerId) : BaseWidget
{
    private const float TabWidth = 336;
    private const float SlideSeconds = 0.3f;

    [Inject]
    private readonly UIBonusWorkersUseCases _workers = null!;

    [Inject]
    private readonly IAssetProvider _assets = null!;

    private Image _mainIcon = null!;
    private TimeLabel _progressLabel = null!;
    private ShopButton _button = null!;
    private EdgeSlide _slide = null!;
    /// <summary>
    /// Set by Refresh and read by each tick. Empty until the first Refresh, and also when no type
    /// is found for the id.
    /// </summary>
    private string _type = "";

    public static HUDBonusWorkerWidget Build(string bonusWorkerId, eFocusTarget buttonTarget)
    {
        var time = Number();
        // The label, the slide and the widget are components on nodes of one tab, so the widget
        // can be attached only after its parts exist.
        var widget = new HUDBonusWorkerWidget(bonusWorkerId) { _mainIcon = Icon(), _progressLabel = time.As(new TimeLabel(2)) };
        widget._button = HeaderPieces.PlusButton($"Hud_{bonusWorkerId}", buttonTarget);
        var tab = Counter(widget._mainIcon, time, widget._button).Width(TabWidth).Named(bonusWorkerId);
        widget._slide = tab.As(new EdgeSlide(TabWidth, SlideSeconds));
        return tab.As(widget);
    }

    public void Refresh()
    {
        _type = _workers.GetBonusWorkerType(bonusWorkerId);
        if (_type == "" || _workers.GetBonusWorkerRemainingTime(_type) <= 0)
        {
            Hide();
            return;
        }

        _mainIcon.Sprite = _assets.ProvideResourceByName<Sprite>(_workers.GetBonusWorkerIconForHUD(bonusWorkerId));
        Show();
    }

    public void Show()
    {
        // Slides first, then ticks once with no time passed, so that the label is right before the
        // next frame's tick. The tick writes only while the node is active.
        _slide.Show();
        TickInternal(0);
    }

    public void Hide() => _slide.Hide();

    protected override void InitializeInternal()
    {
        _button.Initialize();
        _slide.HideInstantly();
    }

    protected override void DisposeInternal() => Node.KillTweens();

    protected override void TickInternal(float deltaTime)
    {
        if (Node.Active)
            _progressLabel.Show(_workers.GetBonusWorkerRemainingTime(_type));
    }
}
