/*
 * Builds the tree of the hire page: a pager with one card per candidate, and beside it a column of
 * shortlist, offer box and footer. Build makes the page object first, and the helper methods then
 * store the pieces they create in its fields. Initialize, Refresh and Tick work on those fields,
 * so a page has to come from Build before it can be used. The offer box holds two groups, the
 * offer in progress and its answer, of which RefreshOffer activates one at a time.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

public sealed partial class LawyerDraftHireSubMenu
{
    /// <summary>
    /// Fixed, so that the box keeps its size when the stepper gives way to the answer.
    /// </summary>
    private const float OfferHeight = 288;

    private PaginationScroll _pager = null!;
    private WidgetList<LawyerDetailInfoWidget, LawyerDraftCandidate> _cards = null!;
    /// <summary>
    /// Filled from the same candidates in the same order as _cards, so one index serves both lists.
    /// </summary>
    private WidgetList<LawyerDetailStaffWidget, LawyerDraftCandidate> _shortlist = null!;
    private Node _paging = null!;
    private ZodButtonBase _previousButton = null!;
    private ZodButtonBase _nextButton = null!;
    private Panel _offerBackground = null!;
    private Node _offerInProgress = null!;
    private OfferStepper _stepper = null!;
    private ZodButtonBase _makeOfferButton = null!;
    private Node _offerAnswered = null!;
    private Image _answerIcon = null!;
    private Label _answer = null!;
    private Label _answerDetail = null!;
    private Label _timeNextDraft = null!;
    private Label _videosLeft = null!;
    private ShopButton _shopButton = null!;
    private VideoButton _refreshVideoButton = null!;

    public static LawyerDraftHireSubMenu Build()
    {
        // The page must exist before its nodes, because the card factories and helpers below are
        // bound to it.
        var page = new LawyerDraftHireSubMenu();
        // One set of dots serves twice: the pager is built with it, and Paging places it between
        // the arrows.
        var dots = Dots().Do(row => row.UnselectedColor = Theme.White);
        page._pager = Pager(dots).Flex();
        // The cards go into the stack layout found inside the pager's own node, so the pager has
        // to be built first.
        page._cards = page
            ._pager.Node.Find<StackLayout>()!
            .As(new WidgetList<LawyerDetailInfoWidget, LawyerDraftCandidate>(() => CandidateCard().Node, ShowCandidate));
        page._shortlist = new(() => LawyerDetailStaffWidget.Build(page.TurnTo, showSalary: false).Node, ShowCandidate);

        // A wide window has room to show at a glance whom the pages hold.
        var shortlist = Scroll(Column(Column().Gap(Space.Tight).As(page._shortlist)));
        // A narrow window only switches the shortlist's node off. Refresh goes on filling its
        // cards, so their indexes stay in step with the pages.
        var dealing = Column(shortlist, page.Offer(), page.Footer()).Adaptive(isWide => shortlist.Node.Active = isWide);
        return Page(page, Beside(Column(page._pager, page.Paging(dots)).Flex(), dealing).Flex());
    }

    private static LawyerDetailInfoWidget CandidateCard() =>
        LawyerDetailInfoWidget
            .BuildPoster(showSalary: false, isTallWhenWide: true)
            .Flex()
            .Do(card => card.As(new LawyerWidgetPaginationListener()));

    /// <summary>
    /// _paging is the node of the whole row, so switching it off takes both arrows and the dots
    /// away together.
    /// </summary>
    private StackLayout Paging(PaginationDotsWidget dots) =>
        Row(
                _previousButton = IconButton("LawyerDraftMenu_Previous", Theme.Slate, "glyph_back", IconSize.Normal),
                dots,
                _nextButton = IconButton("LawyerDraftMenu_Next", Theme.Slate, "glyph_next", IconSize.Normal)
            )
            .Pinned(Anchor.TopRight, -Space.Loose, -Space.Wide)
            .Do(row => _paging = row.Node);

    /// <summary>
    /// Both groups are built once and kept; showing an answer only changes which of them is active.
    /// </summary>
    private Panel Offer() =>
        _offerBackground = Well(
                Column(
                        _stepper = OfferStepper.Build("LawyerDraftMenu"),
                        _makeOfferButton = Button("LawyerDraftMenu_MakeOffer", Theme.Confirm, ButtonText("UI_DRAFT_MAKE_OFFER"))
                    )
                    .Do(group => _offerInProgress = group.Node),
                Row(_answerIcon = Icon(size: IconSize.Large), Lines(_answer = Heading(), _answerDetail = Body()).Flex())
                    .Gap(Space.Wide)
                    .Padded(Space.Normal)
                    .Do(group => _offerAnswered = group.Node)
            )
            .Justified(Align.Center)
            .Height(OfferHeight);

    /// <summary>
    /// The shop and video buttons have their own Initialize and Dispose, which the page calls by
    /// hand.
    /// </summary>
    private StackLayout Footer() =>
        Row(
            Icon("icon_clock", IconSize.Small),
            (_timeNextDraft = Caption()).Flex(),
            _shopButton = Button(
                new ShopButton(eFocusTarget.GACHA),
                "LawyerDraftMenu_Shop",
                Theme.Gold,
                Icon("icon_shop", IconSize.Small)
            ),
            _refreshVideoButton = VideoButton.Build(
                "LawyerDraftMenu_Refresh",
                "RefreshDraft",
                ButtonText("UI_DRAFT_REFRESH"),
                _videosLeft = Caption().MaxLines(1),
                mustBeMeant: true
            )
        );
}
