/*
 * Builds the HUD's tree and stores in fields the pieces that the rest of the class wires,
 * refreshes and hides. BuildLayout makes a bottom row, a left column and a right column, then adds
 * them to the menu, with Side placing the two columns. It has to run before InitializeInternal,
 * which uses those fields without a null check.
 */
using System.Numerics;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Hud.TopBar;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Video;
using static Billable.Firm.Ui.Hud.HudPieces;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

public sealed partial class ZodMainMenu
{
    // Under a top bar of two lines. A wide window has room beside the bar.
    private const float SideTop = ZodHeader.Overhang + 216;
    private const float WideSideTop = ZodHeader.Overhang + Space.Normal;

    protected override void BuildLayout()
    {
        // PrestigeAlertsCalculator overrides only IsCalling, so its count stays 0, while the staff
        // one also counts vacant posts.
        var bottom = Row(
            _lawyersButton = Tile(new ZodButtonBase(), "Hud_Lawyers", Icon("icon_lawyers"), Tag("UI_HUD_LAWYERS")),
            _employeesButton = Tile(new ZodButtonBase(), "Hud_Staff", Icon("icon_staff"), Tag("UI_HUD_STAFF"))
                .Alerted(new EmployeeAlertsCalculator()),
            _investigationsButton = InvestigationsButtonWidget.Build().Alerted(new InvestigationAlertsCalculator()),
            _statisticsButton = Tile(new ZodButtonBase(), "Hud_Statistics", Icon("icon_statistics"), Tag("UI_HUD_STATISTICS")),
            _prestigeButton = Tile(new ZodButtonBase(), "Hud_Prestige", Icon("icon_travel"), Tag("UI_HUD_PRESTIGE"))
                .Alerted(new PrestigeAlertsCalculator()),
            _skillsButton = Tile(new SkillsButtonWidget(), "Hud_Skills", Icon("icon_skills"), Tag("UI_HUD_SKILLS"))
        );
        bottom.Adaptive(isWide => bottom.Gap(isWide ? Space.Normal : Space.Tight / 2));
        // The group covers the whole row, so FadeBottomContent can fade and block every button in
        // it at once.
        _bottomContent = bottom.Pinned(Anchor.Bottom, 0, Space.Normal).Grouped();

        // Kept as a column of its own so that Refresh can hide these three together until the
        // first lessons are over. The passing offers beside it are not affected.
        _offers = Column(
            _shopButton = Tile(new ShopButton(eFocusTarget.SALES), "Hud_Shop", Icon("icon_shop"), Tag("UI_HUD_SHOP")),
            _multiplierButton = VideoMultiplierButtonWidget.Build(),
            _noAdsButton = Disc(new ShopButton(eFocusTarget.NO_ADS), "Hud_NoAds", Icon("icon_no_videos"))
        );

        // A menu's X is never at the left, so one click too many on it cannot reach an offer.
        var passingOffers = Column(
            _seasonOfferButton = SeasonPassOfferButtonWidget.Build(),
            _salesWidget = MainMenuSalesWidget.Build(),
            _emergencyBoostWidget = EmergenciesBoostWidget.Build()
        );

        // This order is only the starting one: ShowVipButton moves the VIP button to the end, past
        // the emergency widget.
        var left = Column(
            _questsButtonWidget = QuestsButtonWidget.Build(),
            Row(_offers, passingOffers.Aligned(Align.Start)).Aligned(Align.Start),
            _bonusWorkerBuilderWidget = HUDBonusWorkerWidget.Build("BONUS_BUILDER", eFocusTarget.BUILDERS),
            _bonusWorkerInvestigatorWidget = HUDBonusWorkerWidget.Build("BONUS_RESEARCHER", eFocusTarget.INVESTIGATORS),
            _activeSeasonWidget = ActiveSeasonWidget.Build(),
            _vipButton = Tile(new ZodButtonBase(), "Hud_Vip", Icon("icon_vip"), Tag("UI_HUD_VIP")).With(Badge(Tag().Says("!"))),
            _emergencyWidget = MainMenuEmergencyWidget.Build()
        );

        // The trophy icon is kept apart from its button because RefreshSocialStatus greys the icon
        // alone.
        var right = Column(
            _settingsButton = Disc(new ZodButtonBase(), "Hud_Settings", Icon("icon_settings")),
            _gameServicesButton = Disc(new ZodButtonBase(), "Hud_GameServices", _gameServicesIcon = Icon("icon_trophy")),
            Disc(new ZodButtonBase(), "Hud_Medals", Icon("icon_reputation")).Hidden()
        );

        // These discs carry no Tag, unlike the tiles, so their names appear on hover.
        HoverName.AddTo(_settingsButton, "UI_HUD_SETTINGS");
        HoverName.AddTo(_gameServicesButton, "UI_HUD_ACHIEVEMENTS");
        HoverName.AddTo(_noAdsButton, "UI_HUD_NO_ADS");
        this.With(
            Side(left.Aligned(Align.Start), Anchor.TopLeft, Space.Normal),
            Side(right.Aligned(Align.End), Anchor.TopRight, -Space.Normal),
            bottom
        );
    }

    /// <summary>
    /// Offsets grow to the right and upwards, so the top is negated to bring a column down, and the
    /// right column passes a negative inset to move inwards.
    /// </summary>
    private static StackLayout Side(StackLayout column, Vector2 corner, float inset) =>
        column.Adaptive(isWide => column.Pinned(corner, inset, isWide ? -WideSideTop : -SideTop));
}
