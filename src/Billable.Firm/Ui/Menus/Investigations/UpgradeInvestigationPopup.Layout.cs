/*
 * Builds the popup for one investigation: a title, an icon beside the description, and below them
 * four sections for the locked, solvable, running and finished states. BuildLayout creates all
 * four sections together and keeps the parts that vary in fields. Those fields are null until it
 * has run, so nothing may touch them earlier.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

public sealed partial class UpgradeInvestigationPopup
{
    /// <summary>
    /// Name, description, time and requirement are created without a text key, so they depend on
    /// the investigation and must be filled before the popup makes sense.
    /// </summary>
    private Label _name = null!;
    private Label _description = null!;
    private Label _time = null!;
    private Label _requirement = null!;
    /// <summary>
    /// Unlike the labels above, its text is fixed, so only whether it is visible can vary.
    /// </summary>
    private Label _pausedNote = null!;
    private InvestigationIconWidget _icon = null!;
    private InvestigationProgressBarWidget _progress = null!;
    private VendrelVideosGemsButton _hurry = null!;
    private DeactivableBuyButton _upgrade = null!;
    private SolvableButton _solve = null!;
    /// <summary>
    /// The four sections are siblings in one popup and the layout itself hides none of them. A new
    /// state needs a section here and a rule for when it is visible.
    /// </summary>
    private Component _lockedContent = null!;
    private Component _solvableContent = null!;
    private Component _inProgressContent = null!;
    private Component _unlockedContent = null!;

    /// <summary>
    /// The fields are assigned inside the arguments, so the tree reads in the order it appears on
    /// screen. Brackets matter: _hurry and _progress hold the widget as built, before Flex or Width
    /// is applied, while _upgrade and _solve take the result of the whole chain.
    /// </summary>
    protected override void BuildLayout()
    {
        ShowHeader = true;
        // Money pays for a start and gems for hurrying one, so the header shows both balances
        // beside the investigators.
        Counters = HeaderCounters.Money | HeaderCounters.Investigators | HeaderCounters.Gems;
        Popup(
            this,
            Header(null, _name = Title()),
            Row(
                    Well(_icon = InvestigationIconWidget.Build(IconSize.Huge - Space.Loose)).Padded(Space.Wide).Tinted(Theme.Sky),
                    _description = Body().Flex()
                )
                .Gap(Space.Wide),
            _lockedContent = Row(
                StatTile(Icon("icon_clock"), Caption("UI_RESEARCH_TIME"), _time = Number()).Flex(),
                _upgrade = PriceButton(
                        new DeactivableBuyButton(),
                        "UpgradeInvestigationPopup_Start",
                        caption: Caption("UI_RESEARCH_START")
                    )
                    .Width(Widths.Price)
            ),
            _solvableContent = Well(
                Row(
                    Icon("icon_lock"),
                    _requirement = Body().Tinted(Theme.Negative).Flex(),
                    _solve = Button(
                            new SolvableButton(),
                            "UpgradeInvestigationPopup_Solve",
                            Theme.Action,
                            ButtonText("UI_SHOW_ME")
                        )
                        .Width(Widths.Price)
                )
            ),
            // The bar stands where the price was, so a click too many spends nothing.
            _inProgressContent = Column(
                Row(
                    (_hurry = VendrelVideosGemsButton.Build("UpgradeInvestigationPopup")).Flex(),
                    (_progress = InvestigationProgressBarWidget.Build()).Width(Widths.Price)
                ),
                _pausedNote = Caption("UI_RESEARCH_PAUSED").Centered()
            ),
            _unlockedContent = Well(
                Row(
                        Icon("glyph_check", IconSize.Small).Tinted(Theme.Positive),
                        Heading("UI_RESEARCH_DONE").Tinted(Theme.Positive)
                    )
                    .Justified(Align.Center)
            )
        )
            .Window.Width(Widths.Column - Space.Normal);
    }
}
