/*
 * Shows one prize of the track as a tappable card and keeps its locked, ready or claimed state.
 * SetData stores the prize and fills in icon, name and amount by prize type; SetState must follow
 * it, and can be repeated as the season moves on. SetState computes IsReady, which decides what is
 * visible and what a tap does. Claims and explanations both go out through the listener, so the
 * card does not change until SetState is called again.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>One prize of the track: locked, ready or claimed. A tap claims it if it is ready, and otherwise explains it.</summary>
public sealed class SeasonPrizeWidget : BaseWidget
{
    private const float CardHeight = 192;

    [Inject]
    private readonly ISpecialCaseMenuEventsListener _listener = null!;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly UISkillAdapter _skillTexts = null!;

    [Inject]
    private readonly SpecialRewardsUIAdapter _skillRewards = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Image _icon = Icon(size: IconSize.Normal + Space.Normal);
    private readonly Label _name = Caption().MaxLines(2);
    private readonly Label _amount = Number();
    private readonly Image _lock = Icon("icon_lock", IconSize.Tiny);
    /// <summary>
    /// Shares its corner with the lock. They cannot both show, because the lock needs an unreached
    /// prize and the tick a reached one.
    /// </summary>
    private readonly Panel _tick = Plate(Theme.Confirm, Shapes.Round)
        .Sized(IconSize.Tiny)
        .With(Icon("glyph_check").Filling(Space.Tight / 2));
    private readonly ButtonBase _claimButton = Button("", Theme.Confirm, ButtonText("UI_SEASON_CLAIM"));
    private ButtonBase _mainButton = null!;
    private Panel _card = null!;
    private SeasonPrizeModel _prize = null!;
    private ePrizeType _type;

    /// <summary>Whether it has been reached and not claimed yet.</summary>
    public bool IsReady { get; private set; }

    /// <summary>
    /// Null for prizes that are not skills, and also when the skills system finds no such skill, so
    /// callers have a fallback for both.
    /// </summary>
    private SkillController? Skill =>
        _type is ePrizeType.SKILL_LEVEL or ePrizeType.SKILL_CHARGE ? _skills.Find(_prize.PrizeId) : null;

    // A prize goes on saying what it was once it is claimed.
    private bool IsNewSkill => Skill?.Level == (_season.IsPrizeClaimed(_prize) ? 1 : 0);

    public static SeasonPrizeWidget Build()
    {
        var prize = new SeasonPrizeWidget();
        prize._claimButton.Node.Element().MinHeight = IconSize.Normal;
        prize._card = Card(
                Row(prize._icon, Lines(Lines(prize._amount, prize._name), prize._claimButton).Gap(Space.Tight).Flex())
                    .Gap(Space.Tight)
                    .Flex()
            )
            .Padded(new Insets(Space.Tight, 0, Space.Tight, Space.Tight))
            .Height(CardHeight)
            .With(prize._lock.Pinned(Anchor.TopLeft, 0, Space.Tight / 2), prize._tick.Pinned(Anchor.TopLeft, 0, Space.Tight / 2));
        // With no preferred width the name's length has no say, and the two prizes of a row get
        // equal shares.
        prize._card.Node.Element().PreferredWidth = 0;
        prize._mainButton = Tappable("", prize._card);
        return prize._card.As(prize);
    }

    public void SetData(SeasonPrizeModel prize)
    {
        _prize = prize;
        _type = SeasonUIAdapter.GetTypeFromString(prize.Type);
        Node.Name = $"SpecialCaseMenu_Prize_{prize.ListIndex}";
        _claimButton.Node.Name = $"SpecialCaseMenu_Claim_{prize.ListIndex}";

        // Also undoes the claimed clue's picture that SetState may have left on the icon.
        _icon.Sprite = _type switch
        {
            ePrizeType.MONEY => "icon_money_big",
            ePrizeType.GEMS => "icon_gems_big",
            _ => _season.GetPrizeStepIcon(prize),
        };
        // A skill prize whose skill is not found falls through to the step title.
        _name.Text =
            Skill is { } skill ? _skillTexts.GetSkillName(skill)
            : _type == ePrizeType.CLUE ? _season.GetPrizeClaimSubtitle(prize)
            : _season.GetPrizeStepTitle(prize);
        // A clue swaps its texts: the step title stands here and the claim subtitle serves as its
        // name. A skill counts as new at level 0 before the claim and at level 1 after it, so it
        // keeps the title; a skill at level 2 shows the amount instead.
        _amount.Text = _type switch
        {
            ePrizeType.CLUE => _season.GetPrizeStepTitle(prize),
            ePrizeType.SKILL_LEVEL when IsNewSkill => _season.GetPrizeStepTitle(prize),
            ePrizeType.SKILL_LEVEL or ePrizeType.SKILL_CHARGE => _season.GetPrizeAmountFormatted(prize),
            _ => prize.Amount.ToDotSeparated(),
        };
        _amount.Color = _type switch
        {
            ePrizeType.MONEY => Theme.Named("season_money_amount"),
            ePrizeType.GEMS => Theme.Named("season_gems_amount"),
            ePrizeType.TEACHERTOKEN => Theme.Named("season_tokens_amount"),
            _ => Theme.Ink,
        };
    }

    /// <summary>
    /// Unreached gives the lock, reached and unclaimed gives the claim button, and reached and
    /// claimed gives the tick. A prize that is not reached is treated as unclaimed whatever the
    /// season says.
    /// </summary>
    public void SetState(bool reached)
    {
        var isClaimed = reached && _season.IsPrizeClaimed(_prize);
        IsReady = reached && !isClaimed;
        _lock.Node.Active = !reached;
        _tick.Node.Active = isClaimed;
        _claimButton.Node.Active = IsReady;
        // The claim button takes the name's place, since the card's height is fixed.
        _name.Node.Active = !IsReady;
        _card.Color =
            IsReady ? Theme.Named("season_prize_ready")
            : isClaimed ? Theme.Named("season_prize_claimed")
            : Theme.White;
        // A claimed clue shows its claim icon in place of the step icon that SetData chose.
        if (isClaimed && _type == ePrizeType.CLUE)
            _icon.Sprite = _season.GetPrizeClaimIcon(_prize);
    }

    protected override void InitializeInternal()
    {
        // The button and the card around it share one handler, so a tap on either does the same.
        Wire(_claimButton, OnTapped);
        Wire(_mainButton, OnTapped);
    }

    private void OnTapped()
    {
        // Goes by the state last given to SetState. The icon's rect tells the listener where on
        // screen the prize is.
        if (IsReady)
            _listener.TryClaimPrize(_prize, _icon.Rect);
        else
            _listener.OnInfoButtonClicked(Explain(), _icon.Rect);
    }

    /// <summary>
    /// The skill cases need a skill that was found. Everything else, including a skill that was
    /// not, takes a text by type, such as UI_PRIZE_TOOLTIP_MONEY.
    /// </summary>
    private string Explain() =>
        (_type, Skill) switch
        {
            (ePrizeType.SKILL_LEVEL, { } skill) => _skillRewards.GetRewardTooltip(
                eSpecialRewardType.SKILL,
                skill,
                _season.IsPrizeClaimed(_prize)
            ),
            (ePrizeType.SKILL_CHARGE, { } skill) => _skillRewards.GetRewardTooltip(eSpecialRewardType.SKILL_CHARGE, skill),
            _ => _texts.Get($"UI_PRIZE_TOOLTIP_{_type}", TextSheets.Ui),
        };
}
