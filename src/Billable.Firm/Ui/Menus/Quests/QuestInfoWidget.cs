/*
 * Draws one quest as a card and passes its claim on to a listener. SetData stores the listener and
 * RefreshQuest binds the quest, writes the card and prepares the two first-time animations, which
 * Reveal plays later. Pressing the claim button goes through the vault question with the money at
 * stake, and only its callback reaches the listener. Cards are pooled, so a card may be bound to
 * another quest after its first.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Management;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Colours;
using Billable.Modules.Quests;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>Hears a quest's claim button.</summary>
public interface IQuestInfoWidgetEventsListener
{
    void OnClaimQuestButtonClick(QuestController questController);
}

/// <summary>One quest: its reward, its text, and either its progress or the button that claims it.</summary>
public sealed class QuestInfoWidget : BaseWidget
{
    public const string POSITIVE_COLOR_KEY_ID = "quests_progress_positive_color";
    public const string NEGATIVE_COLOR_KEY_ID = "quests_progress_negative_color";
    public const string NEUTRAL_COLOR_KEY_ID = "quests_progress_neutral_color";

    private const string FlagContext = "QUESTS";
    private const float RewardWidth = 204;
    private const float StatusWidth = 228;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    [Inject]
    private readonly FullVaultQuestion _vault = null!;

    private Label _description = null!;
    private Image _rewardIcon = null!;
    private Label _reward = null!;
    private Component _achieved = null!;
    private Component _inProgress = null!;
    private Component _claimedTab = null!;
    private ButtonBase _claimButton = null!;
    private Label _progress = null!;
    private Slider _bar = null!;
    private QuestAppearAnim _appear = null!;
    private QuestCompletedAnim _completed = null!;
    private IQuestInfoWidgetEventsListener _listener = null!;

    /// <summary>
    /// Null until the first RefreshQuest, and the properties below read it unguarded.
    /// </summary>
    public QuestController QuestController { get; private set; } = null!;

    public bool IsQuestCompleted => QuestController.IsCompleted;

    public bool IsQuestClaimed => QuestController.DynamicModel.IsClaimed;

    private bool PaysMoney => QuestController.StaticModel.RewardResource[0] == CurrencyService.MONEY_CURRENCY;

    /// <summary>
    /// Gives 0 for a reward that is not money, so the vault question is asked about no money at
    /// all.
    /// </summary>
    private double MoneyReward => PaysMoney ? QuestController.StaticModel.RewardAmount[0] : 0;

    public static Node Build() => new QuestInfoWidget().LayOut();

    public void SetData(QuestController questController, IQuestInfoWidgetEventsListener listener)
    {
        _listener = listener;
        RefreshQuest(questController);
    }

    public void RefreshQuest(QuestController questController)
    {
        // Compared before the quest is overwritten. The same quest keeps the state of its
        // animations, or each refresh would set them up anew, while a reused card with another
        // quest is prepared from the start.
        var isShown = questController == QuestController;
        QuestController = questController;
        // The id gives each claim button a name of its own, which follows the quest when the card
        // is reused.
        _claimButton.Node.Name = $"QuestsMenu_Claim_{questController.Id}";
        Refresh();
        if (isShown)
            return;
        // The quest's id has to reach both animations before they are set up, because what they
        // show at first depends on its flags.
        _appear.SetData(Node, questController.Id, FlagContext);
        _completed.SetData(Node, questController.Id, FlagContext);
        _appear.SetUp();
        _completed.Setup();
    }

    /// <summary>Plays what the card has not shown before. Until then a new card is invisible.</summary>
    public void Reveal()
    {
        _appear.TryPlay();
        // The check is left alone on an unfinished quest, so its animation is still to come when
        // the quest is completed.
        if (IsQuestCompleted)
            _completed.TryPlay();
    }

    public void Refresh()
    {
        var definition = QuestController.StaticModel;
        _description.Text = _quests.GetQuestDescription(definition.Id);
        // A reward with no known icon clears the image, so a reused card does not keep the last
        // quest's.
        _rewardIcon.Sprite = UIQuestsAdapter.GetRewardIcon(definition) is { } icon ? new Sprite(icon) : null;
        _reward.Text = definition.RewardAmount[0].ToDotSeparatedWithPrefix("+");
        // Whatever is not money takes the colour of gems.
        _reward.Color = _colors.GetAssociatedColor(PaysMoney ? "quests_money_reward_color" : "quests_gems_reward_color");
        RefreshProgress();
        // Exactly one of the two blocks is on. The claim button and the claimed tab both sit in
        // the achieved one, so neither shows on an unfinished quest.
        _achieved.Node.Active = IsQuestCompleted;
        _inProgress.Node.Active = !IsQuestCompleted;
        ShowClaimed(IsQuestClaimed);
    }

    /// <summary>
    /// The lambda reads the reward at the press, not at wiring, since the card may hold another
    /// quest by then.
    /// </summary>
    protected override void InitializeInternal() => Wire(_claimButton, () => _vault.Ask(MoneyReward, Claim));

    // The card goes back to the pool, and must not come out of it half faded.
    protected override void DisposeInternal() => Node.KillTweens(complete: true);

    private void Claim()
    {
        _listener.OnClaimQuestButtonClick(QuestController);
        // Shown as claimed without waiting for the answer. After a failed claim the menu's refresh
        // writes the quest's real state back, and the button with it.
        ShowClaimed(true);
    }

    private void ShowClaimed(bool isClaimed)
    {
        _claimButton.Node.Active = !isClaimed;
        _claimedTab.Node.Active = isClaimed;
    }

    private void RefreshProgress()
    {
        var (current, target) = UIQuestsAdapter.GetProgress(QuestController);
        _progress.Text = Tinted(NEGATIVE_COLOR_KEY_ID, $"{current:N0}") + Tinted(NEUTRAL_COLOR_KEY_ID, $"/{target:N0}");
        // 3 out of 12 gives 0.25, and a target of 0 leaves the bar empty.
        _bar.Value = target > 0 ? (float)(current / target) : 0;

        string Tinted(string colour, string text) => $"<color={_colors.GetAssociatedColor(colour)}>{text}</color>";
    }

    private Node LayOut()
    {
        var check = Plate(Theme.Named(POSITIVE_COLOR_KEY_ID), Shapes.Round)
            .Sized(IconSize.Tiny)
            .With(Icon("glyph_check").Filling(Space.Tight / 2));
        // The status column holds both the progress and the claim blocks at one width, so the card
        // keeps its columns when one replaces the other.
        var card = ListRow(
                Lines(_rewardIcon = Icon().AlignSelf(Align.Center), _reward = Tag().Centered()).Width(RewardWidth),
                Lines(_description = Body().MaxLines(4)),
                Lines(
                        _inProgress = Lines(_progress = Tag().Centered(), _bar = ProgressBar()).Gap(Space.Tight / 2),
                        _achieved = Lines(
                            _claimButton = Button("QuestsMenu_Claim", Theme.Confirm, ButtonText("UI_QUESTS_CLAIM"))
                                .Width(StatusWidth),
                            _claimedTab = Pill(Theme.Slate, Tag("UI_QUESTS_CLAIMED"))
                        )
                    )
                    .Width(StatusWidth)
            )
            .With(check.Pinned(Anchor.TopLeft, Space.Tight, -Space.Tight));
        // The fade and the slide act on the whole card, while the second animation gets only the
        // check pinned to its corner.
        _appear = card.As(new QuestAppearAnim(card.Grouped(), card.Node.Rect()));
        _completed = card.As(new QuestCompletedAnim(check.Node));
        return card.As(this).Node;
    }
}
