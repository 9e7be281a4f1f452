/*
 * Shows the draft's candidates as pages and carries the player's offers to the listener. Refresh
 * compares the cards on show with the draft to choose between starting again at the first page and
 * only redrawing the offer. OnSelect sets _selected, the one index into the pages, the shortlist
 * and the draft's candidates, and RefreshOffer draws what stands there. Both lists must be filled
 * before an offer is drawn, since it reads their cards by that index. Between refreshes, Tick
 * keeps the countdown and the video button current.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Figures;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>Carries an offer to a candidate.</summary>
public interface ILawyerDraftHireSubMenuEventListener
{
    /// <summary>Whether the offer was accepted.</summary>
    bool OnClickMakeOffer(float amount, LawyerDraftCandidate candidate);
}

/// <summary>The draft's candidates, one page each, over the offer to the one in view.</summary>
public sealed partial class LawyerDraftHireSubMenu : SubMenu, IPaginationScrollHandler
{
    [Inject]
    private readonly ILawyerDraftHireSubMenuEventListener _listener = null!;

    [Inject]
    private readonly ILawyerHiringSystem _hiring = null!;

    [Inject]
    private readonly LawyerDraftSystem _draft = null!;

    [Inject]
    private readonly UILawyerAdapter _adapter = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Index of the candidate in view, kept by OnSelect between 0 and the last card.
    /// </summary>
    private int _selected;
    /// <summary>
    /// Whole seconds last written to the footer. It starts at -1, which matches no remaining time
    /// of zero or more.
    /// </summary>
    private int _secondsShown = -1;

    public override void Initialize()
    {
        base.Initialize();
        Own(_stepper);
        Own(_cards);
        Own(_shortlist);
        Wire(_makeOfferButton, OnMakeOffer);
        // The arrows check no bounds themselves: OnSelect disables this one on the first page and
        // the next one on the last.
        Wire(_previousButton, () => _pager.SlideTo(_selected - 1));
        Wire(_nextButton, () => _pager.SlideTo(_selected + 1));
        _shopButton.Initialize();
        _refreshVideoButton.Initialize();
        // Dispose takes this same handler off again, so the two lines must name the same method.
        _refreshVideoButton.VideoFinished += _draft.RefreshCandidatesWithVideo;
        _pager.SetHandler(this);
    }

    public override void Dispose()
    {
        base.Dispose();
        _shopButton.Dispose();
        _refreshVideoButton.VideoFinished -= _draft.RefreshCandidatesWithVideo;
        _refreshVideoButton.Dispose();
    }

    public override void Refresh()
    {
        var candidates = _draft.DraftCandidates;
        // Has to be worked out before Show replaces the cards. Only the lawyers and their order
        // count: if A, B and C are on show and B has just answered an offer, the sequence is still
        // equal and the player stays on B's page.
        var isNewDraft = !_cards.Widgets.Select(card => card.Lawyer).SequenceEqual(candidates.Select(item => item.Candidate));
        var hasCandidates = candidates.Count > 0;
        _offerBackground.Node.Active = hasCandidates;
        _paging.Active = hasCandidates;
        _pager.Node.Active = hasCandidates;
        _cards.Show(candidates);
        _shortlist.Show(candidates);
        if (isNewDraft)
        {
            // Also resets the stepper and draws the offer. If the new draft is empty it returns at
            // once, and only the pager is refreshed.
            OnSelect(0);
            _pager.Refresh();
        }
        else if (hasCandidates)
        {
            RefreshOffer();
        }

        RefreshFooter();
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        // The cast drops the fraction, so 59.8 and 59.1 both count as 59 and the footer is
        // rewritten only when the whole second changes.
        if ((int)_draft.TimeLeft() != _secondsShown)
            RefreshFooter();
        if (_draft.CanRefreshFromVideo())
            _refreshVideoButton.Refresh();
        else if (_refreshVideoButton.Interactable)
            _refreshVideoButton.Interactable = false;
    }

    public void OnScroll() { }

    public void OnSelect(int index)
    {
        var last = _cards.Widgets.Count - 1;
        // -
        if (last < 0)
            return;
        // With three cards, an index of 5 becomes 2 and the next button goes off. The return above
        // is needed because Math.Clamp throws when the upper bound, here -1, lies below the lower.
        _selected = Math.Clamp(index, 0, last);
        _previousButton.Interactable = _selected > 0;
        _nextButton.Interactable = _selected < last;
        // Must come before RefreshOffer, whose SetData keeps the steps taken; otherwise the raises
        // made for the last candidate would carry over to this one.
        _stepper.Restart();
        RefreshOffer();
    }

    protected override void PostHide()
    {
        _cards.DespawnAllWidgets();
        _shortlist.DespawnAllWidgets();
    }

    private static void ShowCandidate(LawyerDetailInfoWidget card, LawyerDraftCandidate candidate) =>
        card.SetLawyer(candidate.Candidate, FaceOf(candidate));

    /// <summary>
    /// Hired is tested first because a hired candidate can have OfferReceived set too; the other
    /// way round, an accepted offer would show a cross face.
    /// </summary>
    private static Mood FaceOf(LawyerDraftCandidate candidate) =>
        candidate.Hired ? Mood.Glad
        : candidate.OfferReceived ? Mood.Cross
        : Mood.Calm;

    /// <summary>
    /// First throws if no card shows the lawyer. The shortlist and the pages are filled from the
    /// same candidates, so a lawyer picked there has a page.
    /// </summary>
    private void TurnTo(LawyerController lawyer) =>
        _pager.SlideTo(_cards.Widgets.Index().First(card => card.Item.Lawyer == lawyer).Index);

    private void RefreshOffer()
    {
        // Needs at least one candidate and lists filled from the current draft, as _selected is
        // used on all three without a check.
        var candidate = _draft.DraftCandidates[_selected];
        var lawyer = candidate.Candidate;
        _offerInProgress.Active = !candidate.OfferReceived;
        _offerAnswered.Active = candidate.OfferReceived;
        _offerBackground.Color =
            !candidate.OfferReceived ? Theme.Cream
            : candidate.Hired ? Verdicts.Good
            : Verdicts.Bad;
        _cards.Widgets[_selected].SetFace(FaceOf(candidate));
        _shortlist.Widgets[_selected].SetFace(FaceOf(candidate));
        // Goes over the whole shortlist, because the card selected before has to lose its mark as
        // well.
        foreach (var (index, card) in _shortlist.Widgets.Index())
        {
            card.MarkSelected(index == _selected);
            card.MarkAnswer(_draft.DraftCandidates[index]);
        }
        // An answered offer leaves the method here, so the stepper, now hidden, keeps its old
        // data.
        if (candidate.OfferReceived)
        {
            var amount = _adapter.GetSalaryText(lawyer, (float)candidate.OfferReceivedAmount);
            _answerIcon.Sprite = candidate.Hired ? "icon_handshake" : "icon_forbidden";
            _answer.Text = candidate.Hired ? _adapter.GetLawyerHiredText(lawyer) : _texts.Get("UI_DRAFT_REFUSED", TextSheets.Ui);
            var detail =
                !candidate.Hired ? "UI_DRAFT_REFUSED_DESC"
                : lawyer.Office is null ? "UI_DRAFT_ACCEPTED_DESC"
                : "UI_DRAFT_SEATED_DESC";
            _answerDetail.Text = _texts.Format(detail, TextSheets.Ui, amount);
            return;
        }

        // The global is used as a plain factor: at 0.8, an ideal salary of 1000 would open at 800.
        var opening =
            _hiring.GetIdealSalaryForCandidate(lawyer) * _globals.GetFloat(VendrelGlobalsConstants.HIRE_BASE_OFFER_PERCENTAGE);
        // Keeps the steps already taken, so a refresh does not undo the player's raises: opening
        // at 800 with steps of 50, two steps up remain 900.
        _stepper.SetData(lawyer, opening, offer => _adapter.CanReduceCurrentSalaryOffer(lawyer, offer));
    }

    private void RefreshFooter()
    {
        _secondsShown = (int)_draft.TimeLeft();
        _timeNextDraft.Text = _adapter.GetNextDraftTimeText(_secondsShown);
        _videosLeft.Text = _texts.Format(
            "UI_DRAFT_REFRESHES_LEFT",
            TextSheets.Ui,
            _draft.LeftRefreshWithVideo,
            _draft.MaxRefreshWithVideo
        );
    }

    private void OnMakeOffer()
    {
        // The offer is read before Restart, which sets the steps to zero and so brings Offer back
        // to the opening amount.
        var accepted = _listener.OnClickMakeOffer(_stepper.Offer, _draft.DraftCandidates[_selected]);
        _stepper.Restart();
        RefreshOffer();
        _answerIcon.Node.PunchScale(0.25f, 0.4f);
        _sounds.PlaySound(accepted ? "offer_accepted" : "offer_rejected");
    }
}
