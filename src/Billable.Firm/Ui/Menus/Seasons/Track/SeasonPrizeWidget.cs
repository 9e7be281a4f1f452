using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Skills;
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
    private readonly Localizer _texts = null!;

    private readonly Image _icon = Icon(size: IconSize.Normal + Space.Normal);
    private readonly Label _name = Caption().MaxLines(2);
    private readonly Label _amount = Number();
    private readonly Image _lock = Icon("icon_lock", IconSize.Tiny);
    private readonly Panel _tick = Plate(Theme.Confirm, Shapes.Round)
        .Sized(IconSize.Tiny)
        .With(Icon("glyph_check").Filling(Space.Tight / 2));
    private readonly ButtonBase _claimButton = Button("", Theme.Confirm, ButtonText("UI_SEASON_CLAIM"));
    private ButtonBase _mainButton = null!;
    private Panel _card = null!;
    private SeasonPrizeModel _prize = null!;
    private ePrizeType _type;

    private SkillController? Skill =>
        _type is ePrizeType.SKILL_LEVEL or ePrizeType.SKILL_CHARGE ? _skills.Find(_prize.PrizeId) : null;

    public static SeasonPrizeWidget Build()
    {
        var prize = new SeasonPrizeWidget();
        prize._claimButton.Node.Element().MinHeight = IconSize.Normal;
        prize._card = Card(Row(prize._icon, Lines(prize._amount, prize._name, prize._claimButton).Flex()).Gap(Space.Tight).Flex())
            .Padded(new Insets(Space.Tight, 0, Space.Tight, Space.Tight))
            .Height(CardHeight)
            .With(prize._lock.Pinned(Anchor.TopLeft, 0, Space.Tight / 2), prize._tick.Pinned(Anchor.TopLeft, 0, Space.Tight / 2));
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

        var data = _season.GetPrizeDataProvider(prize);
        _icon.Sprite = _type switch
        {
            ePrizeType.MONEY => "icon_money_big",
            ePrizeType.GEMS => "icon_gems_big",
            _ => data.GetPrizeStepIconName(prize),
        };
        _name.Text =
            Skill is { } skill ? _skillTexts.GetSkillName(skill)
            : _type == ePrizeType.CLUE ? data.GetPrizeClaimSubtitle(prize)
            : data.GetPrizeStepTitle(prize);
        _amount.Text = _type switch
        {
            ePrizeType.CLUE => data.GetPrizeStepTitle(prize),
            ePrizeType.SKILL_LEVEL when Skill is { Level: 0 } => data.GetPrizeStepTitle(prize),
            ePrizeType.SKILL_LEVEL or ePrizeType.SKILL_CHARGE => data.GetPrizeAmountFormatted(prize),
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

    public void SetState(bool reached)
    {
        var isClaimed = reached && _season.IsPrizeClaimed(_prize);
        var isReady = reached && !isClaimed;
        _lock.Node.Active = !reached;
        _tick.Node.Active = isClaimed;
        _claimButton.Node.Active = isReady;
        _name.Node.Active = !isReady;
        _card.Color =
            isReady ? Theme.Named("season_prize_ready")
            : isClaimed ? Theme.Named("season_prize_claimed")
            : Theme.White;
        if (isClaimed && _type == ePrizeType.CLUE)
            _icon.Sprite = _season.GetPrizeDataProvider(_prize).GetPrizeClaimIconName(_prize);
    }

    protected override void InitializeInternal()
    {
        Wire(_claimButton, OnTapped);
        Wire(_mainButton, OnTapped);
    }

    private void OnTapped()
    {
        if (_claimButton.Node.Active)
            _listener.TryClaimPrize(_prize, _icon.Rect);
        else
            _listener.OnInfoButtonClicked(Explain(), _icon.Rect);
    }

    private string Explain()
    {
        var key = $"UI_PRIZE_TOOLTIP_{_type}";
        if (Skill is not { } skill)
            return _texts.Get(key, TextSheets.Ui);

        var bringsALevel = _type == ePrizeType.SKILL_LEVEL && !_tick.Node.Active;
        var level = Math.Max(bringsALevel ? skill.Level + 1 : skill.Level, 1);
        return _texts.Format(key, TextSheets.Ui, _skillTexts.GetSkillName(skill), _skillTexts.GetSkillDescription(skill, level));
    }
}
