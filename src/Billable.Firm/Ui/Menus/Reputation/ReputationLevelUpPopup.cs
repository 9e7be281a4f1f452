/*
 * Fills and lays out the popup for a reputation level: the points before and after, the upgrades
 * of that rank and the investigations that require that level. BuildLayout creates the labels and
 * sections, and SetData writes into them, so the layout has to exist first. The controller calls
 * SetData before it shows the menu. The points come from the level passed in, while both lists
 * follow the level that the reputation system reports, so the two agree only when that level is
 * already the current one.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>Celebrates a new reputation level with the points, upgrades and research that it brings.</summary>
public sealed class ReputationLevelUpPopup : ZodMenu
{
    /// <summary>
    /// The wait runs beside the opening animation, so the longer of the two decides: an animation
    /// of 0.3 seconds still gives a sequence of 1 second.
    /// </summary>
    private const float SecondsToNotice = 1;

    private static readonly PanelShape Medallion = Shapes.Round with { Border = 8, BorderColor = Theme.Ink, Sheen = 0.3f };

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    /// <summary>
    /// The first function builds an empty card and the second fills it from one upgrade, so the
    /// list can make cards without knowing what they show.
    /// </summary>
    private readonly WidgetList<ReputationUpgradeLevelUpWidget, ReputationUpgradeController> _upgradeCards = new(
        ReputationUpgradeLevelUpWidget.Build,
        (card, upgrade) => card.SetData(upgrade)
    );

    private readonly WidgetList<ReputationInvestigationWidget, InvestigationController> _investigationIcons = new(
        ReputationInvestigationWidget.Build,
        (icon, investigation) => icon.SetData(investigation)
    );

    private Label _levelLabel = null!;
    private Label _oldPointsLabel = null!;
    private Label _newPointsLabel = null!;
    private Component _oldPointsElements = null!;
    private Component _upgradesElements = null!;
    private Component _investigationsElements = null!;
    private ButtonBase _acceptButton = null!;

    public void SetData(ReputationLevel level)
    {
        // The copy differs only in Level, which Math.Max keeps from falling below zero. Level 3 is
        // compared with level 2, while level 0 is compared with itself and so shows no old points.
        var before = _reputation.GetReputationPoints(level with { Level = Math.Max(level.Level - 1, 0) });
        var now = _reputation.GetReputationPoints(level);
        // The old figure and the arrow share this row, so they vanish together when the level adds
        // no points, and the new figure stands alone.
        _oldPointsElements.Node.Active = before != now;
        _oldPointsLabel.Text = before.ToDotSeparated();
        _newPointsLabel.Text = now.ToDotSeparated();
        // Levels count from zero in the data and from one on the screen, so level 0 reads 1.
        _levelLabel.Text = $"{level.Level + 1}";

        var current = _reputation.GetReputationLevel().Level;
        _upgradeCards.Show(_upgrades.ReputationUpgrades.Where(upgrade => upgrade.Model.StaticModel.Rank == current));
        // The count is right only after Show has filled the list. With no upgrade of this rank the
        // heading goes too, as it sits in the same column.
        _upgradesElements.Node.Active = _upgradeCards.Widgets.Count > 0;
        // The match is exact: at level 2 an investigation that requires level 1 is left out, as it
        // is not news. Level 0 selects nothing, which keeps those that require level 0 from being
        // announced as opened.
        _investigationIcons.Show(
            _investigations.FindAll(item => current > 0 && item.Model.StaticModel.RequiredReputationLevel == current)
        );
        _investigationsElements.Node.Active = _investigationIcons.Widgets.Count > 0;
    }

    protected override void BuildLayout()
    {
        // It comes by itself, often under a player who is busy clicking.
        ClosesOnOutsideClick = false;
        // The assignments within the tree keep hold of the pieces that SetData and
        // InitializeInternal use later. A piece that is moved without its assignment leaves its
        // field null.
        Popup(
            this,
            Header(Icon("icon_reputation"), Title("UI_REPUTATION_UP_TITLE"), Subtitle("UI_REPUTATION_UP_DESC")),
            Row(
                    Showcase(
                        Plate(Theme.Gold, Medallion).Sized(IconSize.Huge - Space.Loose).With(_levelLabel = Display().Filling())
                    ),
                    Well(
                            Caption("UI_REPUTATION_POINTS").Centered(),
                            Row(
                                    Icon("icon_reputation"),
                                    _oldPointsElements = Row(
                                        _oldPointsLabel = Number().Tinted(Theme.Muted),
                                        Icon("glyph_next", Space.Wide).Tinted(Theme.Muted)
                                    ),
                                    _newPointsLabel = Number().Tinted(Theme.Positive)
                                )
                                .Justified(Align.Center)
                        )
                        .Gap(Space.Tight)
                        .Flex()
                )
                .Gap(Space.Loose),
            Scroll(
                Column(
                    _upgradesElements = Column(
                            Section(Heading("UI_REPUTATION_NEW_UPGRADES")),
                            Column().Gap(Space.Tight).As(_upgradeCards)
                        )
                        .Gap(Space.Tight),
                    _investigationsElements = Column(
                            Section(Heading("UI_REPUTATION_NEW_RESEARCH")),
                            Grid(3).As(_investigationIcons)
                        )
                        .Gap(Space.Tight)
                )
            ),
            _acceptButton = Button("ReputationLevelUpPopup_Accept", Theme.Confirm, ButtonText("UI_ACCEPT"))
                .Width(Widths.Button)
                .AlignSelf(Align.Center)
        );
    }

    // Until the sequence ends the popup takes no click or key, as the player meant it for what was there before.
    protected override Sequence ShowInternal() =>
        Node.Sequence().Append(base.ShowInternal()).Join(Node.Sequence().AppendInterval(SecondsToNotice));

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_acceptButton, OnCloseButtonClicked);
        Own(_upgradeCards);
        Own(_investigationIcons);
    }
}
