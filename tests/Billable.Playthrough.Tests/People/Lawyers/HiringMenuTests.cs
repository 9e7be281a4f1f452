/*
 * Plays the hiring, staff and assignment menus by tapping controls by name, then compares what is
 * on screen with what the firm holds. A test first shapes the firm through Firm, Tune and Draft,
 * and then walks the menus with Tap, whose names must come in the order in which the controls
 * appear. Expect, Shown and OpenMenus read the screen, while Lawyers, Draft and the office
 * controllers give the state behind it. Some tests change that state directly while a menu is
 * open, to see that the menu follows.
 */
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.People.Lawyers;

public sealed class HiringMenuTests : LawyerTest
{
    [Fact]
    public void AnEmptyOfficeLeadsToHiringAndTheHireCanBeAssigned()
    {
        var office = (OfficeRoomController)Firm.Build(Office);
        Firm.Ui.OfficeRoomMenuController.ShowMenu(office);
        // Index 1 is the candidate reached by one tap on Next, so the first More below is tapped
        // while another candidate is on show.
        var second = Draft.DraftCandidates[1].Candidate;
        // Read before the offer, since hiring sets the salary that is compared with it; an ideal
        // of 200 would have to end as 220.
        var ideal = Lawyers.GetLawyerIdealSalary(second);

        Tap("OfficeRoomMenu_Assign", "AssignLawyerMenu_Hire");
        Tap("LawyerDraftMenu_More", "LawyerDraftMenu_Next", "LawyerDraftMenu_More", "LawyerDraftMenu_MakeOffer");
        Expect("Your lawyers 1/");
        Tap("LawyerDraftMenu_Close", "UnassignedLawyerWidget_0_Choose");

        Assert.Same(second, office.Lawyer);
        // The tolerance is needed because 1.1 has no exact binary form.
        Assert.Equal(ideal * 1.1, second.LawyerModel.BaseSalary, tolerance: 0.001);
        Assert.Equal(["OfficeRoomMenu"], OpenMenus);
        Tap("OfficeRoomMenu_LawyerTab", "LawyerSubMenu_Change");
        // The one hired lawyer already sits in this office, so there is nobody to offer a move to.
        Assert.Equal(0, Shown("Move here"));
        Tap("AssignLawyerMenu_Close", "LawyerSubMenu_Remove");
        Assert.Null(office.Lawyer);
        Expect("The chair is empty");
    }

    [Theory]
    [InlineData("LawyerDraftMenu_More", "400/min")]
    [InlineData("LawyerDraftMenu_Less", "100/min")]
    public void AnOfferStepsAllTheWayToItsLimitAndNoFurther(string button, string limit)
    {
        // A floor of 200 and a candidate endowed with no attributes make the limits fixed numbers:
        // 400 is twice the floor and 100 is half of it. Twelve presses must end exactly there.
        Tune("DOCTOR_MIN_SALARY", 200);
        Firm.Endow(Draft.DraftCandidates[0].Candidate);

        Tap(["Hud_Lawyers", .. Enumerable.Repeat(button, 12)]);

        Assert.Equal(1, Shown(limit));
    }

    [Fact]
    public void AFullRosterKeepsTheCandidateOpen()
    {
        // One place and one hired lawyer fill the roster, so the offer must fail for want of room
        // and leave the candidate unmarked.
        Tune("BASE_DOCTOR_CAPACITY", 1);
        Firm.HireLawyer();
        Draft.GenerateCandidates();

        Tap("Hud_Lawyers", "LawyerDraftMenu_MakeOffer");

        Expect("No room on the letterhead");
        Assert.False(Draft.DraftCandidates[0].OfferReceived);
    }

    [Fact]
    public void ADraftRenewedWhileTheMenuOpensOrShowsIsTheOneOnScreen()
    {
        Firm.Ui.LawyerDraftMenuController.Show();
        // Ten renewals, four ticks apart, so that they fall at different moments of the menu's
        // opening. The cards are compared in order, so a stale or misplaced card fails too.
        for (var frame = 0; frame < 40; frame += 4)
        {
            Draft.GenerateCandidates();
            Game.Tick(4);
            var cards = Firm
                .Ui.LawyerDraftMenuController.Menu.LawyerDraftHireSubMenu.Node.Find("Pager")!
                .FindAll<LawyerDetailInfoWidget>();
            Assert.Equal(Draft.DraftCandidates.Select(entry => entry.Candidate), cards.Select(card => card.Lawyer));
        }
    }

    [Fact]
    public void TheTimerRenewsNoCandidatesWhileThePlayerChooses()
    {
        var first = Draft.DraftCandidates[0];

        Tap("Hud_Lawyers");
        // Waits one second past the moment when the draft was due. The candidate must survive that
        // while the menu is open and be gone soon after it closes.
        Game.Wait(Draft.TimeLeft() + 1);
        Assert.Same(first, Draft.DraftCandidates[0]);
        Tap("LawyerDraftMenu_Close");

        Assert.DoesNotContain(first, Draft.DraftCandidates);
    }

    [Fact]
    public void AVideoRenewsTheDraftAndIsCounted()
    {
        var first = Draft.DraftCandidates[0];

        Tap("Hud_Lawyers", "LawyerDraftMenu_Refresh");

        Expect("Left today 4/5");
        Assert.DoesNotContain(first, Draft.DraftCandidates);
    }

    [Fact]
    public void TheStaffTabUnassignsAndThenFiresAfterAsking()
    {
        var lawyer = Firm.HireLawyer(Office);

        Tap("Hud_Lawyers", "LawyerDraftMenu_StaffTab", "AssignedLawyerWidget_0", "LawyerInfoPopup_Option");
        Assert.Null(lawyer.Office);
        // Rejecting must leave the lawyer's popup open, because the next Fire is tapped without
        // opening it again.
        Tap("UnassignedLawyerWidget_0", "LawyerInfoPopup_Fire", "BinaryChoicePopup_Reject");
        Assert.Same(lawyer, OnlyLawyer);
        Tap("LawyerInfoPopup_Fire", "BinaryChoicePopup_Confirm");

        Expect("Your lawyers 0/");
        Assert.Equal(["LawyerDraftMenu"], OpenMenus);
        Assert.Equal(0, Shown(lawyer.GetName()));
    }

    [Fact]
    public void ALawyerFiredUnderTheHireTabListsNobodyTwice()
    {
        var leaver = Firm.HireLawyer();
        var stayer = Firm.HireLawyer();
        Tap("Hud_Lawyers");

        // Fired behind the menu's back, while the staff list is not the tab on show. The list must
        // then name the other lawyer once.
        Lawyers.FireLawyer(leaver);
        Tap("LawyerDraftMenu_StaffTab");

        Assert.Equal(1, Shown(stayer.GetName()));
    }

    [Fact]
    public void TheAssignMenuMovesALawyerAndForgetsOneFiredOverIt()
    {
        var mover = Firm.HireLawyer(Office);
        var leaver = Firm.HireLawyer("OFFICEROOM_DIVORCE_01");
        var target = (OfficeRoomController)Firm.Build("OFFICEROOM_HACKING_01");
        Firm.Ui.AssignLawyerMenuController.Show(target, null);

        Tap("AssignLawyerMenu_Hire", "LawyerDraftMenu_StaffTab");
        // The assign menu lies under the draft menu at this point, so it has to drop the leaver by
        // the time it is uncovered. Widget 0 is then the mover.
        Lawyers.FireLawyer(leaver);
        Tap("LawyerDraftMenu_Close");
        Assert.Equal(1, Shown("#1"));
        Tap("AssignedLawyerWidget_0", "LawyerInfoPopup_Option");

        Assert.Equal(mover, target.Lawyer);
        Assert.Null(Firm.Room<OfficeRoomController>(Office).Lawyer);
    }

    [Fact]
    public void ASecondPressOnChangeMovesNobodyAndOneOnMoveHereRemovesNobody()
    {
        // The size is fixed because the test needs buttons of two menus to overlap on screen.
        Game.Get<Screen>().Resize(450, 800);
        var lawyer = Firm.HireLawyer(Office);
        Firm.HireLawyer();
        // These fill the list of assigned lawyers, so that it has a second entry whose button can
        // be measured.
        foreach (var office in new[] { "OFFICEROOM_TRAFFIC_02", "OFFICEROOM_DIVORCE_01", "OFFICEROOM_DIVORCE_02" })
            Firm.HireLawyer(office);
        Game.Tap(Office);
        Tap("OfficeRoomMenu_LawyerTab");
        var remove = PlaceOf("LawyerSubMenu_Remove");
        var change = PlaceOf("LawyerSubMenu_Change");
        Tap("LawyerSubMenu_Change");
        var move = PlaceOf("AssignedLawyerWidget_1_Choose");
        Tap("AssignLawyerMenu_Close");

        // The first click opens the assign menu and the second falls where its Move here button
        // has just appeared.
        PressTwice(change.Intersect(move));
        Assert.Same(lawyer, Firm.Room<OfficeRoomController>(Office).Lawyer);

        // The assign menu is still open, so the first click now moves a lawyer in and the second
        // falls where Remove comes back into view. The newcomer must keep the office.
        PressTwice(remove.Intersect(move));
        Assert.Equal(["OfficeRoomMenu"], OpenMenus);
        Assert.Null(lawyer.Office);
        Assert.NotNull(Firm.Room<OfficeRoomController>(Office).Lawyer);

        Box PlaceOf(string name) => Game.Stage.Root.Find(name)!.Rect().ScreenBox;

        // Clicks a point and not a name, because the second click must hit whatever has taken the
        // first button's place.
        void PressTwice(Box place)
        {
            Game.Click(place.Center);
            Game.Wait(0.8);
            Game.Click(place.Center);
            Game.Wait(1);
        }
    }
}
