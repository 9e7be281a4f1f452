/*
 * Presents one skill reward at a time, with a title, the skill itself and, below it, a detail that
 * depends on the kind of reward. SetData must come first: it picks the parts, fills them and hides
 * them, and ShowPrize then plays them in. ShowPrize runs by itself once the menu has opened, while
 * a menu that is already open needs it called after each SetData. The close button first skips a
 * running show, and only a press after that reports the reward as dismissed to the listener, which
 * decides whether another follows.
 */
using Billable.Engine.Injection;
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
    private readonly SpecialRewardMenuSkillContent _skillContent = SpecialRewardMenuSkillContent.Build();
    private readonly SpecialRewardMenuSkillChargeContent _chargeContent = SpecialRewardMenuSkillChargeContent.Build();
    private readonly RewardNumberWidget _numberWidget = RewardNumberWidget.Build();
    private readonly BackgroundParallax _pattern = new()
    {
        Sprite = "glyph_pilcrow",
        BaseTile = new(5, 9),
        OffsetSpeed = new(0.1f),
        UseFrameUpdate = true,
    };
    private SpecialRewardData _prize;
    private ISpecialRewardsEventsListener _listener = null!;
    private Sequence? _show;

    /// <summary>
    /// Worked out from the prize each time, so it changes as soon as the prize does. The charge is
    /// tested first, so a charge reward gets its own title whatever IsNewSkill says.
    /// </summary>
    private CanvasGroup ActivePanel =>
        _prize.Type == eSpecialRewardType.SKILL_CHARGE ? _panelChargesUp
        : _prize.IsNewSkill ? _panelNew
        : _panelLevelUp;

    /// <summary>What is shown under the skill. A new one has neither a bar to fill nor charges to add to.</summary>
    private SpecialRewardMenuContent? Detail =>
        _prize.Type == eSpecialRewardType.SKILL_CHARGE ? _chargeContent
        : _prize.IsNewSkill ? null
        : _skillContent;

    public void SetData(SpecialRewardData prize, ISpecialRewardsEventsListener listener)
    {
        // The prize is stored before the rest, since the choice of panel and detail below reads
        // it.
        _prize = prize;
        _listener = listener;
        ConfigurePanels();

        // Filled now, so that the popup has its final size from the start.
        _content.SetPrizeData(prize);
        Detail?.SetPrizeData(prize);
        _numberWidget.SetData(prize.Value);
        // Comes last, so that the parts are filled and take up their room but cannot be seen until
        // ShowPrize.
        HidePreviousContent();
    }

    /// <summary>Plays the show of the prize that is set.</summary>
    public void ShowPrize()
    {
        _show?.Kill();
        SoundService.PlaySound(ZodSounds.SEASON_PRIZE_CLAIM);
        _numberWidget.SetData(_prize.Value);
        // The callback only starts the title's fade, which then runs beside the detail's show and
        // is no part of this sequence. Killing the sequence therefore doesn't stop the fade.
        _show = Node.Sequence().Append(_content.Show()).AppendCallback(() => ActivePanel.TweenAlpha(1, PanelFadeSeconds));
        if (Detail is { } detail)
            _show.Append(detail.Show());
    }

    public override void OnCloseButtonClicked()
    {
        // A press during the show ends it and leaves the reward on screen. The sequence is then no
        // longer active, so the next press goes on to dismiss.
        if (_show is { IsActive: true })
        {
            SkipShow();
            return;
        }

        // Reported on dismissal and not when shown, so a press that only skips sends nothing.
        // Levels and charges are not reported from here.
        if (_prize.IsNewSkill)
            _analytics.SendEvent(
                new SkillProgressionEvent(SkillProgressionEvent.eSkillProgressionType.UNLOCK, _prize.ExternalId, "", 0)
            );
        // Must stay the last step: the listener may call SetData at once and replace the prize
        // that the lines above read.
        _listener.OnSpecialRewardClaimed();
    }

    protected override void BuildLayout()
    {
        CloseButtonAlt = Button("SpecialRewardsMenu_Close", Theme.Confirm, ButtonText("UI_CONTINUE"))
            .Width(Widths.Button)
            .AlignSelf(Align.Center);
        var details = Row(_skillContent.Flex(), _chargeContent.Flex(), _numberWidget.AlignSelf(Align.Center));
        Overlay(this, _panelNew, _panelLevelUp, _panelChargesUp, _content, details, CloseButtonAlt)
            .Backdrop.Tinted(Theme.Named("special_reward_background"))
            .With(Layer().As(_pattern), Sunburst());
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _pattern.Initialize();
        _pattern.ChangeColor(Theme.Named("special_reward_tiles"));
    }

    protected override void PostShow()
    {
        base.PostShow();
        ShowPrize();
    }

    /// <summary>
    /// Switches off the titles and details that this prize doesn't use. For a new skill Detail is
    /// null, so both details go.
    /// </summary>
    private void ConfigurePanels()
    {
        foreach (var panel in new[] { _panelNew, _panelLevelUp, _panelChargesUp })
            panel.Node.Active = panel == ActivePanel;
        _skillContent.Node.Active = Detail == _skillContent;
        _chargeContent.Node.Active = Detail == _chargeContent;
    }

    private void HidePreviousContent()
    {
        // A fade left over from an earlier prize would otherwise raise the title again after it
        // was hidden.
        ActivePanel.Node.KillTweens();
        ActivePanel.Alpha = 0;
        _numberWidget.HideInstantly();
        _content.HideInstantly();
        Detail?.HideInstantly();
    }

    /// <summary>
    /// Puts each part in the state that the show would have led to. The title's own tween is killed
    /// apart, as it runs outside the sequence, and its alpha is then set by hand.
    /// </summary>
    private void SkipShow()
    {
        _show?.Kill();
        _content.ShowInstantly();
        Detail?.ShowInstantly();
        ActivePanel.Node.KillTweens();
        ActivePanel.Alpha = 1;
    }
}
