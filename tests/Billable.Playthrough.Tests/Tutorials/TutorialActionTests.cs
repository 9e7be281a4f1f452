/*
 * Runs tutorial actions one at a time from a small graph of the test's own and looks at their
 * effect on the firm, the camera, the sound and the input. Lesson loads the graph into a machine
 * on first use, and Run jumps to a state, plays a moment and checks where the machine has come to
 * rest. Values reach the graph through its variables, set directly or by Handover, which stands in
 * for a tutorial's controller. The state names given to Run and the variable names have to match
 * those in Graph.
 */
using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Tutorials;
using Billable.Firm.Tutorials.Catalogue;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Modules.Behaviours;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Tutorials;

/// <summary>The actions that a tutorial's graph may use and that none of the firm's does.</summary>
public sealed class TutorialActionTests : FirmTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    // A test jumps to a state. When its actions have finished, the machine says how in the state that it rests in.
    private const string Graph = """
        variables: { target: node, person: int, share: float, word: string }
        events: [YES, NO]
        any: { YES: Agreed, NO: Refused }
        states:
          Done: {}
          Agreed: {}
          Refused: {}
          Pause: { do: [PauseGame], next: Done }
          Resume: { do: [ResumeGame], next: Done }
          HideHud: { do: [SetMainMenuVisibility: false], next: Done }
          ShowHud: { do: [SetMainMenuVisibility: true], next: Done }
          AskForRoom: { do: [HasParalegalRoomBuilt] }
          AskForImprovement: { do: [HasParalegalImprovementUnlocked] }
          PointAtHire:
            do:
              - GetEmployeeHireWidget: { employeeType: RECEPTIONIST, newHireButtonName: Hire, newFireButtonName: Fire }
              - LockInputToElement: Hire
              - ShowScreenPointerOverElement: Hire
            next: Done
          LookForDetective: { do: [GetEmployeeHireWidget: { employeeType: DETECTIVE, onWidgetNotFound: NO }] }
          Release: { do: [UnlockInput, HideScreenPointer, HideWorldPointer], next: Done }
          PointAtTarget: { do: [ShowWorldPointerOverElement: { sceneElement: $target, offset: [0, 2, 0] }], next: Done }
          LookAtVault: { do: [LockCameraOnZone: MONEY_VAULT_01], next: Done }
          FollowPerson: { do: [LockCameraOnPerson: { peopleId: $person }], next: Done }
          FollowReceptionist: { do: [LockCameraOnPerson: { searchByType: true, peopleType: RECEPTIONIST }], next: Done }
          CloseBuildMenu: { do: [ForceCloseBuildMenu], next: Done }
          CloseLawyer: { do: [ForceCloseLawyerInfoPopup], next: Done }
          Pay: { do: [AddMoney: { constant: 100, variable: $person }], next: Done }
          CountStars: { do: [RefreshPrestigeAmount], next: Done }
          Song: { do: [PlaySong: { song: bus_horn, loop: true }] }
          Playlist: { do: [PlayMusicPlaylist] }
          Obsolete: { do: [GetDataFromImprovementsSubMenu, SetPendingTaskWidgetExpandedOnEnabled, SetGameTime: 9], next: Done }
        """;

    /// <summary>
    /// Made at its first use and then kept, so the jumps and variables of one test work on the same
    /// machine. xUnit creates a new instance of the class for each test, so none of it carries over
    /// to the next.
    /// </summary>
    private Fsm Lesson => field ??= StartLesson();

    /// <summary>
    /// Null when no hand is shown. Two visible hands at once would throw, which also fails the
    /// test.
    /// </summary>
    private PointingHand? Hand => Game.Stage.Root.FindAll<PointingHand>().SingleOrDefault(hand => hand.IsVisible);

    /// <summary>
    /// The node that the camera is locked on, or null when it follows none, as after looking at a
    /// room.
    /// </summary>
    private Node? Followed => ((CameraService)Get<ICameraService>()).ElementLockedOn;

    [Fact]
    public void AGraphStopsTheGameHidesTheHudAndBringsBothBack()
    {
        Run("Pause");
        Run("HideHud");
        Assert.False(Get<GameSystem>().IsPlaying);
        Assert.False(Firm.Ui.MainMenu.IsVisible);

        // This state is reached and left while the game is paused, so the machine must keep
        // running then, or a graph could not end its own pause.
        Run("Resume");
        Run("ShowHud");
        Assert.True(Get<GameSystem>().IsPlaying);
        Assert.True(Firm.Ui.MainMenu.IsVisible);
    }

    [Fact]
    public void AGraphLoopsASongAndGoesBackToThePlaylist()
    {
        // The state has no next, so the machine stays in it and the expected end is the state
        // itself. The same goes for Playlist.
        Run("Song", endsIn: "Song");
        Firm.PlayUntil(IsSongPlaying, limitSeconds: 10);

        Run("Playlist", endsIn: "Playlist");
        Assert.False(IsSongPlaying());

        bool IsSongPlaying() => Get<AudioMixer>().Playing.Any(sound => sound is { IsPlaying: true, Clip.Name: "bus_horn" });
    }

    [Fact]
    public void AQuestionIsAnsweredByAnEvent()
    {
        // The action answers by sending YES or NO, and the graph's any table turns that into
        // Agreed or Refused from whatever state it is in. Without the room the answer is NO, and
        // after the build it is YES.
        Run("AskForRoom", endsIn: "Refused");
        Firm.Build("PARALEGALROOM_01");

        Run("AskForRoom", endsIn: "Agreed");
        Run("AskForImprovement", endsIn: "Refused");
    }

    [Fact]
    public void ARenamedButtonIsPointedAtAndAloneTakesTaps()
    {
        Firm.Ui.EmployeesMenuController.ShowMenu();
        Firm.Play(1);
        // The menu offers no detective, so the action sends the event named in onWidgetNotFound,
        // here NO, and the machine ends in Refused.
        Run("LookForDetective", endsIn: "Refused");

        Run("PointAtHire");
        // The result is ignored on purpose: input is locked to the button renamed Hire, and what
        // matters is that this attempt does not close the menu. The next tap goes to the spot
        // where the hand points.
        Game.TryTap("EmployeesMenu_Close", out _);
        Game.Get<InputState>().PushTap(Hand!.Rect.ScreenBox.Center);
        Firm.Play(1);
        // One employee proves that the hand was over the hire button and that its tap got through
        // the lock.
        Assert.Single(Get<EmployeesSystem>().HiredEmployees);

        Run("Release");
        Assert.Null(Hand);
        // The same button that was shut out above works again after the release.
        Game.Tap("EmployeesMenu_Close");
    }

    [Fact]
    public void TheHandAndTheCameraGoToWhatTheControllerHandedOver()
    {
        var lawyer = Firm.OpenForBusiness();
        // The firm did not create this controller, so it has to be injected by hand before its
        // setters can look up people and rooms.
        var handover = Get<Injector>().Inject(new Handover(lawyer.Model.Id));
        handover.SetVariables(Lesson);
        Assert.Equal(0.5f, Lesson.GetFloat("share"));
        Assert.Equal("Objection", Lesson.GetString("word"));

        Run("PointAtTarget");
        var pointer = Game.Stage.Root.Find(nameof(WorldPointer))!;
        // The graph's offset [0, 2, 0] puts the pointer two units above the zoom point of the
        // office's view.
        Assert.Equal(Firm.Room(Office).View!.ZoomPoint.Position + new Vector3(0, 2, 0), pointer.Transform.Position);
        Run("Release");
        Assert.False(pointer.Active);

        Run("LookAtVault");
        // The camera's zoom is compared with a small tolerance. A room gives the camera a point to
        // look at and not a node to follow, hence the null below.
        Assert.Equal(Firm.Room("MONEY_VAULT_01").View!.ZoomPoint.Zoom, Get<ICameraService>().ZoomFactor, tolerance: 0.01f);
        Assert.Null(Followed);
        Run("FollowPerson");
        Assert.Same(lawyer.View!.Node, Followed);
        // Finds the person by type and not by id. The check relies on a single employee being
        // hired.
        Run("FollowReceptionist");
        Assert.Same(Get<EmployeesSystem>().HiredEmployees.Values.Single().View!.Node, Followed);

        // Replaces the office in the same variable by the lawyer's node, so the last value set
        // counts.
        handover.PointAtPerson(Lesson);
        Assert.Same(lawyer.View.Node, Lesson.Machine.FindVariable<Node?>("target")!.Value);
    }

    [Fact]
    public void AGraphClosesTheBuildMenuAndALawyersDetails()
    {
        Get<RoomTaps>().OnRoomTapped(Firm.Room("PARALEGALROOM_01"));
        // Waiting for the focus, and not just for the menu to be on the stack, makes sure that it
        // has opened before the graph closes it.
        Firm.PlayUntil(() => Firm.Ui.CurrentMenuInStack is BuildMenu { HasFocus: true }, 5);
        Run("CloseBuildMenu");
        Assert.Empty(Firm.Ui.MenusStack);

        Firm.Ui.LawyerInfoPopupController.ShowMenu(Firm.HireLawyer(), "", null!);
        Firm.Play(1);
        Run("CloseLawyer");
        Assert.Empty(Firm.Ui.MenusStack);
    }

    [Fact]
    public void AGraphGivesTheSumOfAConstantAndAVariable()
    {
        Firm.SetMoney(0);
        Lesson.SetInt("person", 20);

        Run("Pay");

        // The action adds its constant and the variable: 100 + 20 = 120, starting from no money.
        Assert.Equal(120, Firm.Money);
    }

    [Fact]
    public void AGraphRewritesTheStarsAndGetsPastObsoleteActions()
    {
        // A text that cannot be a count of stars, so the check fails unless the action writes the
        // widget anew.
        Firm.Ui.Header.PrestigeWidget.RefreshText("?");
        Run("CountStars");
        Assert.Equal($"{Get<IPrestigeService>().CurrentPrestige}", Firm.Ui.Header.PrestigeWidget.Text);

        Run("Obsolete");
        // The state lists three such actions and still ends in Done, with exactly one error in the
        // log.
        Assert.Contains("OBSOLETE", Assert.Single(Game.Log.TakeErrors()));
    }

    /// <summary>
    /// Jumps from wherever the machine is, so the order of calls is free as far as the graph goes.
    /// The actions have 1.5 seconds to finish, and a machine without an active state gives null and
    /// fails the comparison.
    /// </summary>
    private void Run(string state, string endsIn = "Done")
    {
        Lesson.Machine.JumpTo(state);
        Firm.Play(1.5);
        Assert.Equal(endsIn, Lesson.Machine.ActiveState?.Name);
    }

    /// <summary>
    /// Registers the graph before the machine that names it, and puts both components on the node
    /// before it joins the firm's UI. The Fsm is then initialized and enabled by hand, and
    /// IsManualUpdate is false so that it runs along with the game.
    /// </summary>
    private Fsm StartLesson()
    {
        Get<BehaviourLibrary>().Add("tutorials/Scratch", Graph);
        var node = new Node("Lesson");
        node.Add(new StateMachine("tutorials/Scratch"));
        var lesson = node.Add(new Fsm { IsManualUpdate = false });
        Firm.Ui.Node.AddChild(node);
        lesson.Initialize();
        lesson.Enable();
        return lesson;
    }

    /// <summary>
    /// A controller for the test alone, built on the view of FirstTrial. It makes the setters of
    /// its base class reachable, and the names that it passes have to be declared with matching
    /// types in the graph's variables.
    /// </summary>
    private sealed class Handover(int personId) : ZodTutorialController(ZodTutorialView.Build(eZodTutorial.FirstTrial))
    {
        public override void SetVariables(IFsm controller)
        {
            SetIntReference(controller, "person", personId);
            SetFloatReference(controller, "share", 0.5f);
            SetStringReference(controller, "word", "Objection");
            SetStringReference(controller, "word", "");
            // Stores the node of the office's view, which PointAtTarget later reads as $target.
            SetZoneViewObjectReference(controller, "target", Office);
        }

        public void PointAtPerson(IFsm controller) => SetPeopleViewObjectReference(controller, "target", personId);
    }
}
