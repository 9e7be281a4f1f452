/*
 * Shows the first quest of the active main group in a panel that folds, and moves on to the next
 * once that one is claimed. Refresh rewrites the texts and, for a completed quest, starts a claim
 * through the adapter, which answers on the listener methods. Success takes the next quest, folds
 * the panel, then unfolds it again or hides it if no quest is left. Every movement goes through
 * Restart, which finishes the one before, so that two never run over each other.
 */
using Billable.Engine.Animation;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Animations;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Quests;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>A folding panel with the next goal of the whole firm. Refreshed with that goal reached, it claims it by itself.</summary>
public sealed class PendingTaskWidget : BaseWidget, IZodUIQuestListener
{
    private const float FoldSeconds = 0.15f;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly UIQuestsAdapter _adapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _title = null!;
    private Label _rewardAmount = null!;
    private Label _description = null!;
    private Image _rewardImage = null!;
    private Label _progress = null!;
    private Slider _bar = null!;
    private PendingTaskButton _taskButton = null!;
    private CanvasGroup _canvasGroup = null!;
    private CinematicWidgetAnimation _folding = null!;
    /// <summary>
    /// The last sequence begun, which may still be running. Only Restart sets it, so a new movement
    /// must begin there.
    /// </summary>
    private Sequence? _sequence;
    private QuestController? _quest;
    /// <summary>
    /// Good for one enabling: OnEnabled uses it up.
    /// </summary>
    private bool _expandOnEnable;
    /// <summary>
    /// Holds back a second claim of the same quest. It is cleared when the widget is enabled and
    /// when a new quest is taken.
    /// </summary>
    private bool _hasTriedToClaim;

    /// <summary>
    /// Changes as the fold starts, not as it ends, so a tap halfway through already turns the panel
    /// back.
    /// </summary>
    public bool IsTaskFullyShown { get; private set; }

    public bool IsWidgetVisible => Node.Active;

    public static PendingTaskWidget Build() => new PendingTaskWidget().LayOut();

    public void SetExpandedOnEnable() => _expandOnEnable = true;

    public void Refresh()
    {
        WriteTexts();
        if (_hasTriedToClaim || _quest is not { IsCompleted: true })
            return;
        // A claim that failed is tried again when the menu is next opened.
        _hasTriedToClaim = true;
        // The flag is set before the claim starts, so a Refresh that comes while it is under way
        // does not send another.
        _adapter.ClaimQuest(_quest, this);
    }

    /// <summary>
    /// A widget already in view gets an empty sequence, so a caller can still chain on the result.
    /// </summary>
    public Sequence ShowWidget() =>
        IsWidgetVisible
            ? Restart()
            : Restart().Append(_canvasGroup.BouncyScaleIn(UIAnimations.StandardBounciness, UIAnimations.StandardDuration));

    /// <summary>
    /// Folds the details first and scales the panel out after, in the one sequence that
    /// ShowTaskShort began.
    /// </summary>
    public Sequence HideWidget() =>
        IsWidgetVisible
            ? ShowTaskShort().Append(_canvasGroup.BouncyScaleOut(UIAnimations.StandardBounciness, UIAnimations.StandardDuration))
            : Restart();

    public Sequence ShowTaskShort()
    {
        var sequence = Restart();
        if (!IsTaskFullyShown)
            return sequence;
        IsTaskFullyShown = false;
        // Comes after Restart, which may have just completed an unfolding whose last callback
        // turns the arrow up. In the other order the arrow would be left pointing the wrong way.
        _taskButton.SetAsClosed();
        return sequence.Append(_folding.Hide());
    }

    public Sequence ShowTaskFull()
    {
        var sequence = Restart();
        if (IsTaskFullyShown)
            return sequence;
        IsTaskFullyShown = true;
        return sequence.Append(_folding.Show()).OnComplete(_taskButton.SetAsOpened);
    }

    public void OnQuestClaimedSuccess()
    {
        // The next quest is taken before the fold, so its texts are already in place when the
        // panel opens again. With none left, the old texts stay while the panel goes.
        TakeNextQuest();
        ShowTaskShort().OnComplete(ShowNext);

        void ShowNext()
        {
            CheckActivation();
            // CheckActivation has already hidden the widget if there is no quest, and unfolding
            // would restart over that.
            if (_quest is not null)
                ShowTaskFull();
        }
    }

    /// <summary>
    /// Nothing is undone here: the flag of the attempt stays set, which keeps the next periodic
    /// Refresh from claiming again.
    /// </summary>
    public void OnQuestClaimedError() { }

    protected override void InitializeInternal()
    {
        // The quest comes first, since CheckActivation shows or hides the widget by it.
        TakeNextQuest();
        Wire(_taskButton, Toggle);
        CheckActivation();
    }

    /// <summary>
    /// The sequence is let go without being completed, so its last callback is not run from here.
    /// </summary>
    protected override void DisposeInternal() => _sequence = null;

    protected override void OnEnabled()
    {
        if (_expandOnEnable)
            ShowTaskFull();
        _expandOnEnable = false;
        _hasTriedToClaim = false;
        WriteTexts();
    }

    private void Toggle()
    {
        if (IsTaskFullyShown)
            ShowTaskShort();
        else
            ShowTaskFull();
    }

    private void CheckActivation()
    {
        if (_quest is null)
            HideWidget();
        else
            ShowWidget();
    }

    private Sequence Restart()
    {
        // The sequence that completes may start another from its last callback.
        while (_sequence is { } running)
        {
            // Cleared before Complete, because a callback may call Restart itself and would
            // otherwise complete the same sequence again. The loop then finishes whatever that
            // callback began.
            _sequence = null;
            running.Complete();
        }

        _sequence = Node.Sequence();
        return _sequence;
    }

    private void TakeNextQuest()
    {
        // Null both when no main group is active and when the active one holds no quests.
        _quest = _quests.ActiveMainQuestGroup?.Quests.Values.FirstOrDefault();
        _hasTriedToClaim = false;
        WriteTexts();
    }

    private void WriteTexts()
    {
        // Without a quest the labels keep what they had.
        if (_quest?.StaticModel is not { } definition)
            return;
        // Only the first reward of the quest is shown, here and in the icon below.
        _rewardAmount.Text = ((double)definition.RewardAmount[0]).ToNoDecimalsNoUnit(_texts);
        if (UIQuestsAdapter.GetRewardIcon(definition) is { } icon)
            _rewardImage.Sprite = icon;
        else
            Log.Error(
                $"Resource {definition.RewardResource[0]} unknown. If it is a valid one edit this script to take it into account"
            );
        _description.Text = _quests.GetQuestDescription(definition.Id);
        WriteProgress();
    }

    private void WriteProgress()
    {
        if (_quest is null)
            return;

        var (current, target) = UIQuestsAdapter.GetProgress(_quest);
        _title.Text = _texts.Get(_quest.IsCompleted ? "UI_QUESTS_LONG_TERM_DONE" : "UI_QUESTS_LONG_TERM", TextSheets.Ui);
        _progress.Text = $"{current.ToDotSeparated()}/{target.ToDotSeparated()}";
        // A progress of 30 out of 120 fills the bar to 0.25. A target of 0, which is also what
        // unreadable progress gives, leaves it empty instead of dividing by zero.
        _bar.Value = target > 0 ? (float)(current / target) : 0;
    }

    private PendingTaskWidget LayOut()
    {
        // The arrow points down and the description is hidden, to agree with IsTaskFullyShown,
        // which starts false.
        var arrow = Icon("glyph_down", IconSize.Tiny).Tinted(Theme.Mist);
        var details = Lines(_description = Body().OnDark().Hidden());
        _taskButton = Tappable(
            new PendingTaskButton(arrow),
            "QuestsMenu_PendingTask",
            Banner(
                Theme.Navy,
                Lines(
                        Row(
                                Icon("icon_trophy", IconSize.Small),
                                (_title = Heading()).OnDark().Flex(),
                                Pill(
                                    Theme.Ink,
                                    Tag("UI_QUESTS_REWARD").Tinted(Theme.Mist),
                                    _rewardImage = Icon(size: IconSize.Tiny),
                                    _rewardAmount = Number().OnDark()
                                ),
                                arrow
                            )
                            .Gap(Space.Tight),
                        details,
                        _bar = ProgressBar(Theme.Gold, _progress = Tag())
                    )
                    .Gap(Space.Tight / 2)
                    .Flex()
            )
        );

        var fade = details.Grouped();
        // Hiding runs the unfolding backwards: at a time of 0.25 it asks for an amount of 0.75.
        details.As(
            new Animator(
                new AnimatorController("PendingTask")
                    .State("Closed", 0, _ => { })
                    .State(CinematicMenuAnimation.SHOW_STATE_NAME, FoldSeconds, Unfold)
                    .State(CinematicMenuAnimation.HIDE_STATE_NAME, FoldSeconds, time => Unfold(1 - time))
            )
        );
        _folding = details.As(new CinematicWidgetAnimation());
        // Hidden until CheckActivation finds a quest to show.
        var widget = Lines(_taskButton).Hidden();
        _canvasGroup = widget.Grouped();
        return widget.As(this);

        void Unfold(float amount)
        {
            fade.Alpha = amount;
            // The description is switched off only at amount 0, so it stays in view while it
            // fades.
            _description.Node.Active = amount > 0;
        }
    }
}
