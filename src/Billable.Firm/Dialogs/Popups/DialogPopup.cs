using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Dialogs.Popups;

/// <summary>
/// A message box at the foot of the screen, at the left of a wide one, with the speakers behind it. A tap anywhere
/// continues, and so do Enter and Space.
/// </summary>
public sealed class DialogPopup : Component
{
    public const string BackgroundButtonName = "DialogBackgroundButton";

    // Over every menu and the flying rewards, and under the loading screen.
    public const int SortingOrder = 2000;

    private const float HiddenY = -100;
    private const float ShownY = 108;
    private const float Seconds = 0.2f;

    private readonly DialogMessageWidget _messageWidget = DialogMessageWidget.Build();

    [Inject]
    private readonly FilteredInputModule _input = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly Screen _screen = null!;

    [Inject]
    private readonly InputState _keys = null!;

    [Inject]
    private readonly PointerDispatcher _pointer = null!;

    private Engine.Ui.Button _background = null!;
    private UiRect _speakers = null!;
    private Sequence? _showSequence;
    private Sequence? _lineChange;
    private Action? _onShown;
    private bool _isHiding;
    private bool _isSeriesForText;
    private (bool IsReady, bool IsTyping) _stateWhenPressed;

    public event Action? LineDismissed;

    public event Action? LineFinishedDisplaying;

    public event Action? Closed;

    public DialogPopupCharactersContent Characters { get; } =
        DialogPopupCharactersContent.Build(ShownY + DialogMessageWidget.Height);

    public DialogPopupExtraImageContent ExtraImage { get; } = DialogPopupExtraImageContent.Build();

    /// <summary>From the end of a show to the end of a hide.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>A show, a hide or a change of line is running, or the text has only just appeared.</summary>
    public bool IsChangingVisibility => _showSequence is not null || _lineChange is not null;

    private (bool IsReady, bool IsTyping) TextState => (IsVisible && !IsChangingVisibility, _messageWidget.IsPlayingLine);

    public static DialogPopup Build()
    {
        var popup = new DialogPopup();
        popup._background = Layer().Named(BackgroundButtonName).As(new Engine.Ui.Button());
        popup._background.Clicked += popup.OnContinueButtonClicked;
        popup._speakers = Layer(popup.ExtraImage, popup.Characters, popup._messageWidget).Named("Speakers");
        return Layer(popup._speakers, popup._background)
            .Named(nameof(DialogPopup))
            .Hidden()
            .As(new Canvas { SortingOrder = SortingOrder })
            .As(popup);
    }

    public void Initialize() => HideInstantly();

    public void Dispose()
    {
        ExtraImage.Clear();
        HideInstantly();
    }

    public void Show(Action? onComplete)
    {
        if (IsVisible && !_isHiding)
        {
            onComplete?.Invoke();
            return;
        }

        // Whoever asks during the slide waits for the same one.
        _onShown += onComplete;
        if (_showSequence is not null && !_isHiding)
            return;

        _showSequence?.Kill();
        _isHiding = false;
        IsVisible = false;
        Node.Active = true;
        _messageWidget.ClearLine();
        _sounds.PlaySound(Sounds.DialogAppear);
        _showSequence = Node.Sequence()
            .SetRealTime()
            .Append(Node.Tween(0, 1, Seconds, PlaceBox))
            .AppendCallback(() =>
            {
                var waiting = _onShown;
                _showSequence = null;
                _onShown = null;
                IsVisible = true;
                waiting?.Invoke();
            });
    }

    public void Hide(Action? onFinished)
    {
        // An empty box on its way out would push an open menu aside.
        if (!Node.Active)
        {
            onFinished?.Invoke();
            return;
        }

        StopChanging();
        _isHiding = true;
        _messageWidget.Title.Hide();
        if (IsVisible)
            _sounds.PlaySound(Sounds.DialogDisappear);
        var slide = Node.Tween(_messageWidget.Node.Group().Alpha, 0, Seconds, PlaceBox);
        _showSequence = Node.Sequence()
            .SetRealTime()
            .Append(slide)
            .AppendCallback(() =>
            {
                HideInstantly();
                Closed?.Invoke();
                onFinished?.Invoke();
            });
    }

    public void ShowMessage(DialogMessageData message, DialogTitleData? title)
    {
        var area = _messageWidget.LineArea;
        _lineChange?.Kill();
        _lineChange = Node.Sequence().SetRealTime();
        if (area.Alpha > 0)
            _lineChange.Append(area.TweenAlpha(0, Seconds));
        _lineChange
            .AppendCallback(() => _messageWidget.ShowLine(message, title).OnComplete(OnLineDisplayed))
            .Append(area.TweenAlpha(1, Seconds))
            .AppendInterval(UIAnimations.NoticeDuration - Seconds)
            .AppendCallback(() => _lineChange = null);
    }

    protected override void OnUpdate(float deltaTime)
    {
        var isKeyPressed = _keys.WasPressed(Key.Enter) || _keys.WasPressed(Key.Space);
        if (isKeyPressed || _keys.PointerPressed)
            _stateWhenPressed = TextState;
        if (isKeyPressed || _keys is { PointerPressed: true, Clicks: <= 1 })
            _isSeriesForText = IsVisible;
        if (isKeyPressed)
            _pointer.Click(_background.Node);
    }

    protected override void OnLateUpdate()
    {
        // While taps are kept for something else, the popup must not cover that thing.
        Node.Group().BlocksRaycasts = !_input.IsFilterEnabled || _input.ClickableObject == BackgroundButtonName;
        Characters.IsSpeaking = _messageWidget.IsPlayingLine;

        // What is explained stands in the middle of a wide window or at its right.
        var aside = _screen.IsWide ? (Widths.Speaker - Node.Rect().Width) / 2 : 0;
        _speakers.AnchoredPosition = new Vector2(aside, 0);
    }

    private void HideInstantly()
    {
        StopChanging();
        Characters.ClearAll();
        _messageWidget.ClearLine();
        _messageWidget.Title.HideInstantly();
        _messageWidget.LineArea.Alpha = 0;
        PlaceBox(0);
        Node.Active = false;
        IsVisible = false;
        _isHiding = false;
        _isSeriesForText = false;
    }

    private void StopChanging()
    {
        _showSequence?.Kill();
        _lineChange?.Kill();
        _showSequence = null;
        _lineChange = null;
        _onShown = null;
    }

    private void PlaceBox(float shown)
    {
        _messageWidget.Node.Group().Alpha = shown;
        Characters.Node.Group().Alpha = shown;
        _messageWidget.Rect.AnchoredPosition = new Vector2(0, float.Lerp(HiddenY, ShownY, shown));
        Characters.Transform.LocalPosition = new Vector3(0, _messageWidget.Rect.AnchoredPosition.Y - ShownY, 0);
    }

    private void OnLineDisplayed()
    {
        // The whole line is there, with the arrow that asks for a click. Whoever has not stopped clicking gets through now.
        _isSeriesForText = true;
        LineFinishedDisplaying?.Invoke();
    }

    private void OnContinueButtonClicked()
    {
        // Whoever goes on clicking or holding a button as somebody begins to speak has not read that yet.
        if (!TextState.IsReady || TextState != _stateWhenPressed || !_isSeriesForText)
            return;

        // What a tap has just completed is as new to the player as a new line.
        var wasTyping = _messageWidget.IsPlayingLine;
        _messageWidget.Continue(LineDismissed);
        if (wasTyping)
            _lineChange = Node.Sequence()
                .SetRealTime()
                .AppendInterval(UIAnimations.NoticeDuration)
                .AppendCallback(() => _lineChange = null);
    }
}
