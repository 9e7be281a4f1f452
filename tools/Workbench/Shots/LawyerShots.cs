/*
 * Shows lawyers being hired, assigned, won, trained and talked to. Of starts a firm, plays
 * briefly, runs the entry's arrangement and waits before the picture is taken. Veteran supplies a
 * lawyer with a fixed set of attributes, which the office, staff and talk shots share. OpenStaff
 * and Talk prepare their situation first and then pass the remaining button names to Tap, so one
 * helper serves a screen and the steps that follow from it.
 */
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Hiring, assigning, winning and training lawyers, and their talks.</summary>
public sealed class LawyerShots : IShotList
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    public IEnumerable<Shot> Shots =>
        [
            Of("hire", firm => Tap(firm, "Hud_Lawyers")),
            Of(
                "hire-accepted",
                firm =>
                {
                    // Gives attributes to the second candidate, at index 1. One tap on Next below
                    // moves from the first candidate to this one before the offer is made.
                    firm.Endow(
                        firm.Get<LawyerDraftSystem>().DraftCandidates[1].Candidate,
                        "SHARK",
                        "DIVORCE_SETTLER",
                        "TRAFFIC_SPECIALIST"
                    );
                    Tap(firm, "Hud_Lawyers", "LawyerDraftMenu_Next", "LawyerDraftMenu_MakeOffer");
                }
            ),
            Of(
                "hire-refused",
                firm =>
                {
                    // Offers the first candidate nothing before the menu opens, so the menu opens
                    // on the answer to that offer.
                    firm.Get<LawyerDraftSystem>().DraftCandidates[0].MakeOffer(0);
                    Tap(firm, "Hud_Lawyers");
                }
            ),
            Of("staff-empty", firm => Tap(firm, "Hud_Lawyers", "LawyerDraftMenu_StaffTab")),
            Of("staff", firm => OpenStaff(firm)),
            Of("info", firm => OpenStaff(firm, "AssignedLawyerWidget_0")),
            Of("info-idle", firm => OpenStaff(firm, "UnassignedLawyerWidget_0")),
            Of("fire", firm => OpenStaff(firm, "UnassignedLawyerWidget_0", "LawyerInfoPopup_Fire")),
            Of(
                "training",
                firm =>
                {
                    // Opens the attribute draft directly for a lawyer hired without a room, then
                    // picks one of its offers.
                    firm.Ui.AttributeDraftPopupController.ShowMenu(firm.HireLawyer());
                    Tap(firm, "AttributeDraftPopup_Offer1");
                }
            ),
            Of("office-empty", OpenOfficeTab),
            Of(
                "office",
                firm =>
                {
                    // The lawyer is hired into the office before its tab opens. Without this step
                    // the picture would match "office-empty".
                    Veteran(firm);
                    OpenOfficeTab(firm);
                }
            ),
            Of("assign-empty", firm => firm.Ui.AssignLawyerMenuController.Show((OfficeRoomController)firm.Build(Office), null)),
            Of(
                "assign",
                firm =>
                {
                    // One lawyer already has an office and another is hired without one, so the
                    // list for the divorce office has both kinds to offer.
                    Veteran(firm);
                    firm.HireLawyer();
                    firm.Ui.AssignLawyerMenuController.Show((OfficeRoomController)firm.Build("OFFICEROOM_DIVORCE_01"), null);
                }
            ),
            Of("spin", firm => firm.Spin("SPIN_COMMON")),
            Of(
                "spin-epic",
                firm =>
                {
                    var prize = new LawyerGachaPrizeModel { Json = "GACHA_EPIC", ExchangeId = "1" };
                    // The lawyer is created from the prize before the menu is shown. Both calls
                    // receive the same prize object, which ties the reveal to that lawyer.
                    firm.Get<LawyersSystem>().CreateLawyersFromGacha(eRarity.EPIC, [prize]);
                    firm.Get<LawyerGachaMenuController>().ShowMenu(prize, "SPIN_EPIC");
                }
            ),
            Of("raise", firm => Talk(firm, eDoctorEventType.SALARY)),
            Of("attribute", firm => Talk(firm, eDoctorEventType.SALARY, "Attribute_SHARK")),
            Of("raise-thinking", firm => Talk(firm, eDoctorEventType.SALARY, "SalaryIncreasePopup_Offer")),
            Of("raise-agreed", firm => Talk(firm, eDoctorEventType.SALARY, "SalaryIncreasePopup_Offer").Wait(8)),
            Of("raise-declined", firm => Talk(firm, eDoctorEventType.SALARY, "SalaryIncreasePopup_Decline").Wait(8)),
            Of(
                "raise-counter",
                firm =>
                {
                    Talk(firm, eDoctorEventType.SALARY);
                    // Calls the menu's counter-offer handler directly with an amount, then plays
                    // on so that the answer can arrive.
                    firm.Ui.SalaryIncreasePopupController.Menu.OnCounterOffer(1200);
                    firm.Play(3);
                }
            ),
            Of("talent-gained", firm => Talk(firm, eDoctorEventType.ADD_ATTRIBUTE)),
            Of("talent-lost", firm => Talk(firm, eDoctorEventType.LOSE_ATTRIBUTE)),
        ];

    /// <summary>
    /// The short play comes before the arrangement, so the firm has begun running when the first
    /// button is tapped or menu opened.
    /// </summary>
    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            $"lawyers-{name}",
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.Play(1);
                arrange(firm);
                game.Wait(1.5);
            }
        );

    /// <summary>
    /// Waits before each tap, not after it, so a button brought up by the previous tap has time to
    /// appear. After the last tap only the caller's waits remain: "raise-thinking" gets the 1.5
    /// seconds from Of, while "raise-agreed" adds 8 to see the answer.
    /// </summary>
    private static void Tap(FirmDriver firm, params string[] names)
    {
        foreach (var name in names)
        {
            firm.Game.Wait(0.5);
            firm.Game.Tap(name);
        }
    }

    /// <summary>
    /// Hires into the traffic office and adds four attributes, one of them for traffic. Each call
    /// hires another lawyer, so call it once per shot and keep the result if it is needed again.
    /// </summary>
    private static LawyerController Veteran(FirmDriver firm) =>
        firm.Endow(firm.HireLawyer(Office), "SHARK", "MONEY_UP_FRONT", "TRAFFIC_SPECIALIST", "SPEED_READING");

    private static void OpenOfficeTab(FirmDriver firm)
    {
        firm.Ui.OfficeRoomMenuController.ShowMenu((OfficeRoomController)firm.Build(Office));
        Tap(firm, "OfficeRoomMenu_LawyerTab");
        firm.Play(1);
    }

    /// <summary>
    /// Fills the staff page with lawyers who differ in office, mood and number of attributes. The
    /// one hired without an office is what "UnassignedLawyerWidget_0" refers to in the idle and
    /// firing shots.
    /// </summary>
    private static void OpenStaff(FirmDriver firm, params string[] taps)
    {
        // The investigation is finished before anyone is hired, so whatever it brings applies when
        // the page opens.
        firm.Investigation("TRAINING").FinishInvestigation();
        var veteran = Veteran(firm).LawyerModel;
        veteran.SetState(eLawyerHappinessState.HAPPY);
        // An eight-digit salary tests whether the widgets have room for a long number.
        veteran.BaseSalary = 98_765_432;
        firm.Endow(firm.HireLawyer(), "NAME_PARTNER", "RAINMAKER").LawyerModel.SetState(eLawyerHappinessState.ANGRY);
        firm.Endow(firm.HireLawyer("OFFICEROOM_DIVORCE_01"), "BILLS_LUNCH");
        firm.HireLawyer("OFFICEROOM_HACKING_01");
        Tap(firm, ["Hud_Lawyers", "LawyerDraftMenu_StaffTab", .. taps]);
    }

    /// <summary>
    /// Starts the given event for a new veteran and waits for its popup before tapping. It returns
    /// the game so that a caller can chain a longer wait, as the agreed and declined raises do.
    /// </summary>
    private static SimulatedGame Talk(FirmDriver firm, eDoctorEventType kind, params string[] taps)
    {
        firm.Get<DoctorEventsGenerateService>().TryRun(kind, Veteran(firm));
        firm.Game.Wait(5);
        Tap(firm, taps);
        return firm.Game;
    }
}
