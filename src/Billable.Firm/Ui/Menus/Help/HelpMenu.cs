/*
 * Lists fixed questions and answers in a scrolling popup, with one row built from each entry in a
 * table of topics.
 */
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Help;

/// <summary>Short answers on how to play.</summary>
public sealed class HelpMenu : ZodMenu
{
    /// <summary>
    /// Rows appear in this order. Each id completes two text keys, so VAULT needs both
    /// UI_HELP_VAULT_QUESTION and UI_HELP_VAULT_ANSWER, and a new topic needs its pair of texts as
    /// well as an icon.
    /// </summary>
    private static readonly (string Id, string Icon)[] Topics =
    [
        ("CONTROLS", "icon_question"),
        ("COUNTERS", "icon_reputation"),
        ("MONEY", "icon_money"),
        ("CLIENTS", "icon_angry"),
        ("LAWYERS", "icon_lawyers"),
        ("DOCUMENTS", "icon_paralegal"),
        ("VAULT", "icon_vault"),
        ("STARS", "icon_star"),
        ("GEMS", "icon_gems"),
        ("TOKENS", "icon_tokens"),
        ("TRAINING", "icon_training"),
        ("SKILLS", "icon_skills"),
        ("EMERGENCIES", "icon_siren"),
        ("SEASONS", "icon_reward_points"),
        ("TRAVEL", "icon_building_02"),
        ("SAVES", "icon_clock"),
        ("PROFILE", "icon_key"),
    ];

    protected override void BuildLayout() =>
        FullPopup(
                this,
                Header(Icon("icon_question"), Title("UI_HELP_TITLE"), Subtitle("UI_HELP_DESC")),
                Scroll(Cards([.. Topics.Select(Answer)]))
            )
            .Widened();

    /// <summary>
    /// The icon is aligned to the start of the row, so it stays level with the question when the
    /// answer runs over several lines.
    /// </summary>
    private static Panel Answer((string Id, string Icon) topic) =>
        ListRow(
            IconTile(Icon(topic.Icon)).AlignSelf(Align.Start),
            Lines(Heading($"UI_HELP_{topic.Id}_QUESTION"), Caption($"UI_HELP_{topic.Id}_ANSWER"))
        );
}
