using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Timing;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Users;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Framework.Ui.StartUp;

/// <summary>What the player sees from the first frame until the game stands: progress, tips, the version and their id.</summary>
public class SplashScreen : LoadingScreen
{
    public const int GameSceneId = 1;

    private const float VersionOffset = -90f;
    private const int ShownIdLength = 8;

    [Inject]
    private readonly UserModel _userModel = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private SceneModel? _sceneModel;
    private TaskManager? _enterTasks;
    private Sequence? _tipChange;
    private float _secondsSinceLastTip;

    public int TipsCount { get; init; } = 17;

    public float SecondsBetweenTips { get; init; } = 5f;

    public CanvasGroup ProgressBarArea { get; set; } = null!;

    public CanvasGroup TipArea { get; set; } = null!;

    public CanvasGroup VersionArea { get; set; } = null!;

    public Label VersionLabel { get; set; } = null!;

    public Label UserIdLabel { get; set; } = null!;

    public Label TipLabel { get; set; } = null!;

    /// <summary>Covers the screen at once and brings its parts in. Does nothing while it is up already.</summary>
    public void Open()
    {
        Initialize();
        if (IsVisible || IsTransitioning)
            return;
        Progress = 0f;
        _enterTasks = null;
        _secondsSinceLastTip = 0f;
        ChangeTipForRandomTip();
        HideInstantly();
        Show();
        GainFocus();
    }

    public void OnEnterButtonClick() => Kernel.EnterScene(GameSceneId);

    protected override void InitializeInternal()
    {
        _sceneModel = Kernel.Settings.GetSceneById(GameSceneId);
        VersionLabel.Text = _application.Info.Version;
    }

    protected override void PreShow() { }

    protected override Sequence ShowInternal() =>
        Node.Sequence()
            .Append(CanvasGroup.FadeIn(StandardDuration))
            .Append(ProgressBarArea.BouncyScaleIn(StandardBounciness, StandardDuration))
            .Append(TipArea.BouncyScaleIn(StandardBounciness, StandardDuration))
            .Join(VersionArea.AppearHorizontal(0f, VersionOffset, StandardDuration));

    /// <summary>Hides the parts only: the backdrop stays, so that nothing half-loaded shows through.</summary>
    protected override void HideInstantlyInternal()
    {
        Node.Active = true;
        CanvasGroup.Alpha = 1f;
        ProgressBarArea.Node.Active = false;
        TipArea.Node.Active = false;
        VersionArea.Node.Active = false;
    }

    protected override Sequence HideInternal()
    {
        _tipChange?.Kill();
        Progress = 1f;
        return Node.Sequence()
            .Append(ProgressBarArea.BouncyScaleOut(StandardBounciness, StandardDuration))
            .Join(TipArea.BouncyScaleOut(StandardBounciness, StandardDuration))
            .AppendInterval(StandardDuration)
            .Append(CanvasGroup.FadeOut(StandardDuration));
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!IsInitialized)
            return;
        RefreshUserId();
        Progress = Math.Max(Progress, MeasureProgress());
        _secondsSinceLastTip += deltaTime;
        if (_secondsSinceLastTip >= SecondsBetweenTips && !IsTransitioning)
        {
            _secondsSinceLastTip = 0f;
            ChangeRandomTipAnimated();
        }
    }

    // The id arrives with the login, behind this screen. It is all that a login needs, so a screenshot gets only its start.
    private void RefreshUserId()
    {
        var shown = _userModel.IdUser.AsSpan(0, Math.Min(_userModel.IdUser.Length, ShownIdLength));
        if (!shown.SequenceEqual(UserIdLabel.Text))
            UserIdLabel.Text = shown.ToString();
    }

    // A third each for the boot list, the scene's load and its enter list: the load alone is over in a few frames.
    private float MeasureProgress()
    {
        if (_sceneModel is null || Kernel.CurrentScene != _sceneModel)
            return Kernel.Tasks.GetBootProgress() / 3f;
        if (!Kernel.ChangingMainScene)
            return 0f;
        if (!Kernel.EnterMainSceneLocked)
            _enterTasks ??= Kernel.ControllerOf(_sceneModel)?.EnterTasks;
        return (1f + _sceneModel.LoadProgress + (_enterTasks?.GetBootProgress() ?? 0f)) / 3f;
    }

    private void ChangeTipForRandomTip() => TipLabel.Text = _texts.Get($"UI_TIP_{_dice.Range(1, TipsCount + 1)}", TextSheets.Ui);

    private void ChangeRandomTipAnimated() =>
        _tipChange = Node.Sequence()
            .Append(TipArea.BouncyScaleOut(StandardBounciness, StandardDuration))
            .AppendCallback(ChangeTipForRandomTip)
            .Append(TipArea.BouncyScaleIn(StandardBounciness, StandardDuration));
}
