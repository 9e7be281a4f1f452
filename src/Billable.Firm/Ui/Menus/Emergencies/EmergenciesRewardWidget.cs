/*
 * Draws one reward as a tappable card and celebrates the moment it is won. SetData binds an
 * emergency and a reward, fills in what stays fixed for that pair, and ends in Refresh, which
 * repaints everything that depends on whether the goal is reached. Refresh compares the new state
 * with the last one, so the bump and the sound come only on the change from locked to won. A tap
 * sends the description and the icon's position to the menu's listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>The card of one reward, grey and locked until enough clients have been served. A tap explains it.</summary>
public sealed class EmergenciesRewardWidget : BaseWidget
{
    private const string WonSound = "emergency_reward_won";

    [Inject]
    private readonly IEmergenciesMenuEventsListener _listener = null!;

    [Inject]
    private readonly UIEmergenciesAdapter _adapter = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    private ButtonBase _button = null!;
    private Image _rewardIcon = null!;
    private Image _rays = null!;
    private Label _rewardText = null!;
    private Label _rewardKind = null!;
    private Panel _goalPlate = null!;
    private Image _goalMark = null!;
    private Label _rewardGoal = null!;
    private Panel _newSkillMark = null!;
    private Image _levelUpMark = null!;
    private Panel _chargeMark = null!;
    private string _emergencyId = "";
    private string _rewardId = "";

    /// <summary>
    /// The state at the last SetData or Refresh. It does not follow the emergency by itself.
    /// </summary>
    public bool IsWon { get; private set; }

    public static Node Build() => new EmergenciesRewardWidget().LayOut().Node;

    public void SetData(string emergencyId, string rewardId)
    {
        _emergencyId = emergencyId;
        _rewardId = rewardId;
        _button.Node.Name = $"EmergenciesMenu_{rewardId}";
        _rewardIcon.Sprite = _adapter.GetEmergencyRewardIcon(rewardId);
        _rewardKind.Text = _adapter.GetEmergencyRewardKind(rewardId);
        _rewardGoal.Text = _adapter.GetEmergencyRewardPatientsGoal(emergencyId, rewardId);
        // At most one of the new-skill and level-up marks is active, since they depend on the
        // skill's level being 0 or above 0. For rewards that are not skills both stay hidden.
        _newSkillMark.Node.Active = _adapter.IsNewSkillReward(rewardId);
        _levelUpMark.Node.Active = _adapter.IsLevelUpSkillReward(rewardId);
        _chargeMark.Node.Active = _adapter.IsSkillChargeReward(rewardId);
        // Set ahead of Refresh so that it finds no change. Without this, binding a card to a
        // reward that was won earlier would play the sound again.
        IsWon = _adapter.IsRewardAvailable(emergencyId, rewardId);
        Refresh();
    }

    public void Refresh()
    {
        // Kept before the new state overwrites it. With a goal of 5, the refresh that first sees 5
        // healed clients finds false then true and celebrates, and the next finds true twice and
        // stays quiet.
        var wasWon = IsWon;
        IsWon = _adapter.IsRewardAvailable(_emergencyId, _rewardId);
        // Read again on each refresh, because the amount can change while the card is shown.
        _rewardText.Text = _adapter.GetEmergencyRewardText(_rewardId);
        _rewardText.Color = IsWon ? Theme.Ink : Theme.Muted;
        _rewardIcon.Grey = !IsWon;
        _levelUpMark.Grey = !IsWon;
        _newSkillMark.Color = IsWon ? Theme.Alert : Theme.Slate;
        _chargeMark.Color = IsWon ? Theme.Alert : Theme.Slate;
        _rays.Node.Active = IsWon;
        _goalPlate.Color = IsWon ? Theme.Confirm : Theme.Slate;
        _goalMark.Sprite = IsWon ? "glyph_check" : "icon_lock";
        if (IsWon && !wasWon)
        {
            _rewardIcon.Bump();
            _sounds.PlaySound(WonSound);
        }
    }

    /// <summary>
    /// The description is looked up at the time of the tap, so one wiring serves whichever reward
    /// the card is bound to by then.
    /// </summary>
    protected override void InitializeInternal() =>
        Wire(_button, () => _listener.OnWidgetButtonClicked(_adapter.GetEmergencyRewardDescription(_rewardId), _rewardIcon.Rect));

    private EmergenciesRewardWidget LayOut()
    {
        _rays = Icon("glyph_rays").Tinted(Theme.Gold).Filling(-Space.Wide);
        _rays.Node.Add(new Spin(degreesPerSecond: 14));
        var prize = Layer(
            _rays,
            _rewardIcon = Icon().Filling(),
            _newSkillMark = Badge(Tag("UI_EMERGENCY_NEW_SKILL")).Pinned(Anchor.TopRight, IconSize.Normal, Space.Tight),
            _levelUpMark = Icon("icon_upgrade", IconSize.Small).Pinned(Anchor.TopRight, Space.Wide, 0),
            _chargeMark = Badge(Tag().Says("+1")).Pinned(Anchor.TopRight, Space.Loose, Space.Tight)
        );
        var card = Card(
            prize.Sized(IconSize.Large - Space.Tight).AlignSelf(Align.Center),
            Lines(_rewardText = Number().Centered(), _rewardKind = Caption().Centered()),
            _goalPlate = Pill(Theme.Slate, _goalMark = Icon(size: Space.Wide), _rewardGoal = Tag())
        );
        _button = Tappable("EmergenciesMenu_Reward", card.Gap(Space.Tight / 2).Padded(new Insets(Space.Tight, Space.Normal)));
        return _button.Width(0).Flex().As(this);
    }
}
