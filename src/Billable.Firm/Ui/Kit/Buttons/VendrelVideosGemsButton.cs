using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Progression.TimeReduction;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>The two ways to hurry a build or an investigation: a video that shortens it, and gems that finish it.</summary>
public sealed class VendrelVideosGemsButton : BaseWidget
{
    [Inject]
    private readonly UIProgressTimeReducerUseCases _timeReducerUseCases = null!;

    [Inject]
    private readonly AdsCooldownUseCases _adsCooldownUseCases = null!;

    [Inject]
    private readonly ISaveService _saveService = null!;

    private ReduceTimeVideoButton _videoButton = null!;
    private BuyButton _finishButton = null!;
    private Label _remainingVideosLabel = null!;
    private string _videosId = "";
    private int _maxProgressTime;
    private int _remainingTime;
    private (string Id, int MaxTime) _watchedFor;

    /// <summary>With the seconds that the host is to take off.</summary>
    public event Action<int>? OnVideoWatched;

    public event Action? OnBuyButtonPressed;

    /// <summary>The buttons are named <c>{prefix}_Video</c> and <c>{prefix}_Finish</c>.</summary>
    public static VendrelVideosGemsButton Build(string prefix)
    {
        var widget = new VendrelVideosGemsButton();
        widget._videoButton = ReduceTimeVideoButton.Build($"{prefix}_Video", widget._remainingVideosLabel = Caption());
        return Split(
                // Keeps its place when the button hides, or the gem button would come under the pointer.
                Column(widget._videoButton.Flex()).Named("VideoPlace"),
                widget._finishButton = PriceButton($"{prefix}_Finish", eCurrencyType.GEMS, Caption("UI_POPUP_FINISH_NOW"))
            )
            .As(widget);
    }

    public void SetData(string videosId, int maxProgressTime, string adsContext)
    {
        _videosId = videosId;
        _maxProgressTime = maxProgressTime;
        _videoButton.SetData(videosId, maxProgressTime, adsContext);
        Refresh();
    }

    public void Refresh()
    {
        _remainingVideosLabel.Text = _timeReducerUseCases.GetAdsWatchedText(_videosId, _maxProgressTime);
        _videoButton.Refresh();
    }

    public void Tick(float deltaTime, int remainingTime, double finishPrice)
    {
        _remainingTime = remainingTime;
        _videoButton.Tick(deltaTime);
        _finishButton.SetPrice(finishPrice);
        _videoButton.RefreshReduceTime(remainingTime);
    }

    protected override void InitializeInternal()
    {
        _videoButton.Initialize();
        Wire(_finishButton, () => OnBuyButtonPressed?.Invoke());
    }

    protected override void DisposeInternal() => _videoButton.Dispose();

    // Kept while the menu is hidden: a popup may take the focus while the video plays, and the reward must still come.
    protected override void OnCreated()
    {
        // Taken at the press: by the video's end a build may have finished, and the host gone on to the next level.
        _videoButton.VideoRequested += () => _watchedFor = (_videosId, _maxProgressTime);
        _videoButton.VideoFinished += Reward;
    }

    private void Reward()
    {
        OnVideoWatched?.Invoke(_timeReducerUseCases.GetReductionTime(_remainingTime));
        _adsCooldownUseCases.StartCooldown(_watchedFor.Id, _watchedFor.MaxTime);
        Refresh();
        _saveService.Save(null);
    }
}
