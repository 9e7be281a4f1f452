/*
 * Composes three menus from fixed texts and numbers: a room sheet, a page of controls and a page
 * of cards. Each method takes the menu to fill and passes it to Sheet or FullPopup together with
 * content built from nested calls to Pieces. The private helpers wrap combinations that recur,
 * such as a stat tile or a price button, and return the piece so that it can be nested further. No
 * click handlers are attached here, so the pieces show only the behaviour they have of themselves.
 */
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Gallery;

/// <summary>Made-up menus that between them hold every piece of the kit. A button whose name ends in "Off" is shown disabled.</summary>
internal static class SampleLayouts
{
    /// <summary>
    /// Names without their icon_ prefix, which Tile adds. The shelf in Cards makes one tile for
    /// each entry, so a further icon needs only its name here.
    /// </summary>
    private static readonly string[] Icons = ["warning", "question", "offline", "upgrade", "tokens", "lock", "builder"];

    /// <summary>
    /// The pages follow the order of the tabs: the first holds the office's level, figures and
    /// improvements, the second the lawyer. A new tab needs a page in the same place. The level
    /// bar's value is worked out by hand from its text, 19 / 30 being about 0.63, which puts it
    /// past the milestone at 0.25 and short of the one at 1.
    /// </summary>
    public static void RoomSheet(ZodMenu menu) =>
        Sheet(
            menu,
            Header(
                Icon("icon_scales"),
                Title().Says("Traffic Office 1"),
                Subtitle().Says("Speeding tickets and parking disputes")
            ),
            Tabbed(
                TabBar(
                    Tab("Office", ButtonText().Says("Office")),
                    Tab("Lawyer", ButtonText().Says("Lawyer")).With(Badge(Tag().Says("1")))
                ),
                Page(
                    new Leaf(),
                    Row(
                            Heading().Says("Level 3"),
                            Bar(0.63f, Theme.Gold, "19 / 30")
                                .Flex()
                                .With(Milestone(0.25f, Icon("icon_gems")), Milestone(1, Icon("icon_star")))
                        )
                        .Padded(new Insets(Space.Tight, Space.Tight, Space.Wide, Space.Tight)),
                    Split(
                        Stat("icon_money", "Fee", "2,450"),
                        Stat("icon_clock", "Case time", "18s"),
                        Stat("icon_notice", "Documents", "4/12")
                    ),
                    Scroll(
                        Column(
                                Improvement("icon_notice", "Framed diploma", "Fee +12%", 0.8f, Price("Buy1", "18,200")),
                                Improvement("icon_clock", "Wall clock", "Case time -5%", 0.5f, Price("Buy2", "46,000")),
                                Improvement("icon_scales", "Brass scales", "Fee +20%", 0.25f, Price("Buy3Off", "92,400,000")),
                                Improvement("icon_lock", "Safe", "Fee +25%", 0, Price("Buy4Off", "1.25B"))
                            )
                            .Gap(Space.Tight)
                    )
                ),
                Page(new Leaf(), Person("03", "Rare", Theme.Info))
            )
        );

    /// <summary>
    /// The null in the header skips the subtitle, so that the pill lands in the place after it. Of
    /// the three price buttons only Gems has a caption, which shows both forms side by side. The
    /// repeating button gets its price through Do, because the Price helper builds only the plain
    /// kind. The three bars cover the range: nearly empty at 0.02, partly filled at 0.6, and full
    /// with a text.
    /// </summary>
    public static void Controls(ZodMenu menu) =>
        FullPopup(
            menu,
            Header(
                Icon("icon_builder"),
                Title().Says("Controls"),
                null,
                Pill(Theme.Ink, Icon("icon_clock", IconSize.Tiny), Tag().Says("2h"))
            ),
            Split(Plain("Rest", Theme.Confirm), Plain("Hover", Theme.Confirm), Plain("Off", Theme.Confirm)),
            Split(
                Plain("Action", Theme.Action),
                Plain("Gold", Theme.Gold),
                Plain("Alert", Theme.Alert),
                Plain("Slate", Theme.Slate)
            ),
            Split(
                Price("Money", "18,200"),
                Price("Gems", "45", eCurrencyType.GEMS, "Finish now"),
                Price("TokensOff", "300", eCurrencyType.TOKENS)
            ),
            Row(
                RepeatPriceButton("Repeat", Caption().Says("Hold")).Do(button => button.PriceLabel.Text = "950"),
                Button("Premium", Theme.Premium, Icon("icon_tokens", IconSize.Small), ButtonText().Says("Recruit")).Flex(),
                IconButton("Back", Theme.Action, "glyph_back"),
                IconButton("NextOff", Theme.Action, "glyph_next"),
                IconButton("Add", Theme.Confirm, "glyph_plus").With(Badge(Tag().Says("+9")))
            ),
            Well(
                Fact(Heading().Says("Music"), Switch("Music")),
                Divider(),
                Fact(Heading().Says("Sounds"), Row(Tappable("Explain", Icon("icon_question", IconSize.Small)), Switch("Muted")))
            ),
            Section(Heading().Says("Progress")),
            Row(
                Column(Bar(0.02f), Bar(0.6f), Bar(1, Theme.Confirm, "Done")).Flex(),
                ProgressRing(Icon("icon_builder"), Theme.Gold).Do(ring => ring.Value = 0.7f),
                Spinner(IconSize.Normal).Tinted(Theme.Info)
            ),
            Split(Counter(Icon("icon_money"), Number().Says("1,284,500")), Counter(Icon("icon_gems"), Number().Says("145"))),
            Bubble(Body().Says("I would like to <b>sue</b> my neighbour's <i>hedge</i>.")).AlignSelf(Align.Center)
        );

    /// <summary>
    /// The header is tinted, so its subtitle is switched to the style for dark grounds, as are the
    /// texts on the navy banner. The three people differ in look, rarity and colour, to compare the
    /// same card in several tints. The last row calls Icon without a name, to show a portrait with
    /// nobody in it.
    /// </summary>
    public static void Cards(ZodMenu menu) =>
        FullPopup(
            menu,
            Header(Icon("icon_star"), Title().Says("Cards and text"), Subtitle().Says("A header may take any colour").OnDark())
                .Tinted(Theme.Premium),
            Scroll(
                Column(
                    Grid(
                        3,
                        Person("01", "Common", Theme.Disabled),
                        Person("02", "Rare", Theme.Info),
                        Person("07", "Epic", Theme.Premium)
                    ),
                    Banner(
                        Theme.Navy,
                        Row(
                            Icon("icon_gems", IconSize.Large),
                            Lines(Heading().Says("Starter brief").OnDark(), Caption().Says("500 gems and a builder").OnDark())
                                .Flex(),
                            Plain("Claim", Theme.Gold)
                        )
                    ),
                    Slides(Dots()),
                    Shelf(Row([.. Icons.Select(Tile)])),
                    ListRow(
                        Portrait(Icon(), IconSize.Large),
                        Lines(Heading().Says("Nobody yet"), Caption().Says("An empty desk"))
                    )
                )
            )
        );

    /// <summary>
    /// The same dots widget goes to the pager, which it belongs to, and into the column, which lays
    /// it out below the pages. Two separate widgets would leave the visible one unconnected. Each
    /// page gets a Slide of its own, and the first one's body mixes bold, coloured text and an
    /// inline sprite to show what markup a text can hold.
    /// </summary>
    private static StackLayout Slides(PaginationDotsWidget dots) =>
        Column(
            Pager(
                dots,
                Well(
                        Heading().Says("A heading"),
                        Body()
                            .Says(
                                "Body text wraps, and may be <b>bold</b>, <color=red>coloured</color> or cost <sprite=icon_gems> 20."
                            ),
                        Caption().Says("A caption says the small print. Drag for more.")
                    )
                    .As(new Slide()),
                Banner(Theme.Info, Display().Says("Case won!")).Justified(Align.Center).As(new Slide())
            ),
            dots
        );

    /// <summary>
    /// Turns a bare name into a sprite name, so lock becomes icon_lock. That one alone is drawn
    /// grey, to show the look beside the coloured tiles.
    /// </summary>
    private static Component Tile(string icon) => IconTile(Icon($"icon_{icon}").Do(image => image.Grey = icon == "lock"));

    /// <summary>
    /// The name doubles as the label, so what the button is called can be read off the screen.
    /// </summary>
    private static ZodButtonBase Plain(string name, Rgba color) => Button(name, color, ButtonText().Says(name));

    private static Panel Stat(string icon, string name, string value) =>
        StatTile(Icon(icon), Caption().Says(name), Number().Says(value));

    /// <summary>
    /// The value is a share from 0 for empty to 1 for full. Without a text no tag is made at all,
    /// and a null colour leaves the choice to ProgressBar.
    /// </summary>
    private static Slider Bar(float value, Rgba? color = null, string? text = null) =>
        ProgressBar(color, text is null ? null : Tag().Says(text)).Do(bar => bar.Value = value);

    /// <summary>
    /// The price is shown exactly as written, so "1.25B" is a finished text and not a number to be
    /// formatted. The currency defaults to money, and a null caption leaves the caption piece out.
    /// </summary>
    private static BuyButton Price(
        string name,
        string price,
        eCurrencyType currency = eCurrencyType.MONEY,
        string? caption = null
    ) =>
        PriceButton(name, currency, caption is null ? null : Caption().Says(caption))
            .Do(button => button.PriceLabel.Text = price);

    /// <summary>
    /// The bar under the texts shows the progress as a share, so 0 leaves it empty. The buy button
    /// comes from the caller, whose choice of name also settles whether it is shown disabled.
    /// </summary>
    private static Panel Improvement(string icon, string name, string effect, float progress, Component buy) =>
        ListRow(
            IconTile(Icon(icon)),
            Column(Lines(Heading().Says(name), Caption().Says(effect).Tinted(Theme.Positive)), Bar(progress)).Gap(Space.Tight),
            buy
        );

    /// <summary>
    /// The look is the ending of a sprite name: "03" gives a button named Person03 with the
    /// portrait portrait_lawyer_03. One colour tints both the portrait and the rarity pill, which
    /// keeps the two in step. The person's name and rate are the same on each card.
    /// </summary>
    private static ZodButtonBase Person(string look, string rarity, Rgba color) =>
        Tappable(
            $"Person{look}",
            Card(
                    Portrait(Icon($"portrait_lawyer_{look}")).Tinted(color),
                    Lines(Heading().Says("Ada Tort").Centered(), Caption().Says("120 an hour").Centered()),
                    Pill(color, Tag().Says(rarity))
                )
                .Gap(Space.Tight)
        );

    /// <summary>
    /// Gives a tab's page the submenu it is built with. It adds nothing, and each page is handed a
    /// new one.
    /// </summary>
    private sealed class Leaf : SubMenu;

    /// <summary>
    /// Lets a piece stand as a page in the pager. Both notifications are ignored, since the sample
    /// pages have nothing to update when they are scrolled or selected.
    /// </summary>
    private sealed class Slide : Component, IPaginationScrollElementHandler
    {
        public void OnScroll() { }

        public void OnSelect() { }
    }
}
