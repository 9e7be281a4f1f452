using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Analytics;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>Celebrates a skill reward. Closing it while its show runs only skips to the end of that.</summary>
public sealed class SpecialRewardsMenu : ZodMenu
{
    private const float PanelFadeSeconds = 0.3f;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    private readonly CanvasGroup _panelNew = Display("UI_REWARD_NEW_SKILL_TITLE").Grouped();
    private readonly CanvasGroup _panelLevelUp = Display("UI_REWARD_SKILL_UPGRADE_TITLE").Grouped();
    private readonly CanvasGroup _panelChargesUp = Display("UI_REWARD_CHARGES_UPGRADE_TITLE").Grouped();
    private readonly SpecialRewardMenuCommonContent _content = SpecialRewardMenuCommonContent.Build();
    private readonly RewardNumberWidget _numberWidget = RewardNumberWidget.Build();
    private readonly BackgroundParallax _parallax = new()
    {
        Sprite = "glyph_pilcrow",
        BaseTile = new(5, 9),
        OffsetSpeed = new(0.1f),
        UseFrameUpdate = true,
    };
    private SpecialRewardData _prize;
    private ISpecialRewardsEventsListener _listener = null!;
    private Sequence? _show;

    private CanvasGroup ActivePanel =>
        _prize.Type == eSpecialRewardType.SKILL_CHARGE ? _panelChargesUp
        : _prize.IsNewSkill ? _panelNew
        : _panelLevelUp;

    public void SetData(SpecialRewardData prize, ISpecialRewardsEventsListener listener)
    {
        _prize = prize;
        _listener = listener;
        foreach (var panel in new[] { _panelNew, _panelLevelUp, _panelChargesUp })
        {
            panel.Node.KillTweens();
            panel.Node.Active = panel == ActivePanel;
            panel.Alpha = 0;
        }

        // Filled now, so that the popup has its final size from the start.
        _content.SetPrizeData(prize);
        _content.HideInstantly();
        _numberWidget.SetData(prize.Value);
        _numberWidget.HideInstantly();
    }

    /// <summary>Plays the show of the prize that is set.</summary>
    public void ShowPrize()
    {
        _show?.Kill();
        SoundService.PlaySound(ZodSounds.SEASON_PRIZE_CLAIM);
        _numberWidget.SetData(_prize.Value);
        ActivePanel.TweenAlpha(1, PanelFadeSeconds);
        _show = Node.Sequence().Append(_content.Show());
    }

    public override void OnCloseButtonClicked()
    {
        if (_show is { IsActive: true })
        {
            _show.Kill();
            _content.ShowInstantly();
            ActivePanel.Node.KillTweens(complete: true);
            return;
        }

        if (_prize.IsNewSkill)
            _analytics.SendEvent(
                new SkillProgressionEvent(SkillProgressionEvent.eSkillProgressionType.UNLOCK, _prize.ExternalId, "", 0)
            );
        _listener.OnSpecialRewardClaimed();
    }

    protected override void BuildLayout()
    {
        CloseButtonAlt = Button("SpecialRewardsMenu_Close", Theme.Confirm, ButtonText("UI_CONTINUE"))
            .Width(Widths.Button)
            .AlignSelf(Align.Center);
        Overlay(this, _panelNew, _panelLevelUp, _panelChargesUp, _content, _numberWidget, CloseButtonAlt)
            .Backdrop.Tinted(Theme.Named("special_reward_background"))
            .With(Layer().As(_parallax));
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _parallax.Initialize();
        _parallax.ChangeColor(Theme.Named("special_reward_tiles"));
    }

    protected override void PostShow()
    {
        base.PostShow();
        ShowPrize();
    }
}
