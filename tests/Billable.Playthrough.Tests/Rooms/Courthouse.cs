/*
 * Supplies a small court for tests: its scene, design rows, people and behaviour graphs. Install
 * runs while the container is being built and registers the people and the scene; Furnish runs
 * later, on a started firm, and must come before the journey to the court. When the scene loads,
 * Build makes the nodes and the tasks for entering and leaving. The parts are joined by text: the
 * template ids in Rooms, the scene and controller names, and the graph names must match wherever
 * they are used.
 */
using System.Numerics;
using Autofac;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.Data.Design;
using Billable.Firm.People;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.Looks;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Courts;
using Billable.Firm.World.Travel;
using Billable.Framework.Core.Scenes;
using Billable.Modules.Cameras;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>A court scene with a bench, two tables and a back room of work tables, and the staff's graphs for it.</summary>
internal sealed class Courthouse : IInstaller, ISceneDefinition
{
    public const string SceneName = "Court";
    /// <summary>
    /// Build sets the camera planes from 190 to 210 around this point, so the two have to be moved
    /// together.
    /// </summary>
    public static readonly Vector3 Middle = new(200, 0, 200);

    private const string ControllerName = "CourtController";

    /// <summary>
    /// KIND is replaced before the graph is stored, so the step becomes DetectiveGoToSubState or
    /// InternGoToSubState. The worker goes straight to Rest on starting.
    /// </summary>
    private const string Investigator = """
        variables: { PeopleId: int, AssociatedZoneId: string }
        states:
          Start: { do: [KINDGoToSubState: Rest] }
        """;

    /// <summary>
    /// Serves as both the Rest and the Investigation graph. Busy waits for an event: the start of a
    /// job leads through Begin to Investigation, and its end leads through End to Rest.
    /// </summary>
    private const string Activity = """
        shared: { PeopleId: int, AssociatedZoneId: string }
        events: [INVESTIGATION_STARTED, INVESTIGATION_FINISHED]
        states:
          Busy: { on: { INVESTIGATION_STARTED: Begin, INVESTIGATION_FINISHED: End } }
          Begin: { do: [KINDGoToSubState: Investigation] }
          End: { do: [KINDGoToSubState: Rest] }
        """;

    /// <summary>
    /// The ids are those of templates, not of rooms: the one TABLE row serves TABLE_0, TABLE_1 and
    /// TABLE_2.
    /// </summary>
    private static readonly (string Id, string Controller, string Worker)[] Rooms =
    [
        ("BENCH", ZodZonesConstants.COURT_ZONE_TYPE, "PARTNER"),
        ("PROSECUTOR", ZodZonesConstants.PROSECUTOR_TABLE_TYPE, "PARTNER"),
        ("DEFENDANT", ZodZonesConstants.DEFENDANT_TABLE_TYPE, ""),
        ("DETECTIVES", ZodZonesConstants.DETECTIVEROOM_TYPE, ""),
        ("TABLE", ZodZonesConstants.DETECTIVE_TABLE_TYPE, "DETECTIVE"),
        ("CUBICLE", ZodZonesConstants.CUBICLE_TYPE, "PARALEGAL"),
    ];

    public string Name => SceneName;

    /// <summary>Adds the court's design rows and graphs to a firm that has started.</summary>
    public static void Furnish(FirmDriver firm)
    {
        foreach (var (id, controller, worker) in Rooms)
        {
            // The lists have one entry per level, in step with MaxLevel, so the first level costs
            // 100 and takes 20 seconds to build. The tests rely on the price of 100 and on the job
            // time of 62 seconds.
            firm.Get<RuvAdevOzorudOvezo>().Zones[id] = new ZodZoneStaticModel
            {
                Id = id,
                MaxLevel = 2,
                ControllerType = controller,
                WorkerType = worker,
                BuildDuration = [20, 20],
                JobDuration = [62, 62],
                MoneyCost = [100, 200],
            };
        }

        var graphs = firm.Get<BehaviourLibrary>();
        // The judge has a single state with no steps and no events, so he stays in it for the
        // whole visit.
        graphs.Add("people/Judge/Main", "{ variables: { PeopleId: int, AssociatedZoneId: string }, states: { Preside: {} } }");
        foreach (var kind in new[] { "Detective", "Intern" })
        {
            graphs.Add($"people/{kind}/Main", Investigator.Replace("KIND", kind));
            graphs.Add($"people/{kind}/Rest", Activity.Replace("KIND", kind));
            graphs.Add($"people/{kind}/Investigation", Activity.Replace("KIND", kind));
        }
    }

    public void Install(ContainerBuilder builder)
    {
        var people = new ZodPeopleViewsPoolService.Settings();
        // Inserting at 0 puts these entries ahead of whatever the settings already hold. The name
        // given to Running matches the folder of the graphs added in Furnish, such as
        // people/Detective/Main.
        people.PoolsSetup.Insert(0, new(eZodPeopleType.PARTNER, ZodPeopleView.Running<CourtPeopleFsm>("Judge"), 0));
        people.PoolsSetup.Insert(0, new(eZodPeopleType.DETECTIVE, ZodPeopleView.Running<DetectiveFsm>("Detective"), 0));
        people.PoolsSetup.Insert(0, new(eZodPeopleType.PARALEGAL, ZodPeopleView.Running<InternFsm>("Intern"), 0));
        builder.Instance(people);

        var court = new SceneModel
        {
            Id = 9,
            SceneName = SceneName,
            SceneControllerName = ControllerName,
            LoadType = LOAD_TYPE.ADDITIVE_ASYNC,
        };
        // Decorating the settings keeps the firm's own scenes and adds the court after them,
        // whereas a new registration would have to list them again.
        builder.RegisterDecorator<KernelSettings>((_, _, firm) => firm with { Scenes = [.. firm.Scenes, court] });
        builder.Instance<ISceneDefinition>(this);
    }

    /// <summary>
    /// The rooms are made before the tasks that load and unload them, and both tasks get the same
    /// court node, so that leaving removes what entering brought in.
    /// </summary>
    public void Build(Node root, ContainerBuilder builder)
    {
        var court = root.AddChild("CourtView");
        AddRoom(court, "BENCH", "BENCH", level: 1);
        AddRoom(court, "PROSECUTOR", "PROSECUTOR", level: 1);
        AddRoom(court, "DEFENDANT", "DEFENDANT", level: 1);
        var detectives = AddRoom(court, "DETECTIVES", "DETECTIVES", level: 1);
        // One table is unbuilt and two are built, which lets the tests check that a free table is
        // chosen by its level and that the menu can build the missing one.
        AddRoom(detectives, "TABLE_0", "TABLE", level: 0);
        AddRoom(detectives, "TABLE_1", "TABLE", level: 1);
        AddRoom(detectives, "TABLE_2", "TABLE", level: 1);
        AddRoom(court, "CUBICLE", "CUBICLE", level: 1);

        var middle = court.AddChild("Middle").Transform;
        middle.Position = Middle;
        var view = court.Add(
            new CourtView
            {
                ZoomPoint = middle,
                Zoom = 0.25f,
                Planes = CameraMarkers.Around(court, new(190), new(210)),
            }
        );

        // The name is the same constant that the scene's model carries as SceneControllerName; if
        // they differed, the controller could not be found by it.
        var controller = SceneController.AddTo(root, ControllerName);
        controller.EnterTasks.Add(new TaskLoadCourtZones(court));
        controller.EnterTasks.Add(new TaskSetCourtCameraBounds(view));
        controller.EnterTasks.Add(new TaskPlayCourtMusic(new AudioClip("anthem", 60, () => new short[1])));
        controller.ExitTasks.Add(new TaskUnloadCourtZones(court));
    }

    /// <summary>
    /// Returns the new room's node so that other rooms can be placed under it, as the tables are
    /// under DETECTIVES. The id names this one room, while templateId picks its design row.
    /// </summary>
    private static Node AddRoom(Node parent, string id, string templateId, int level) =>
        parent
            .AddChild(id)
            .Add(
                new ZoneView
                {
                    Id = id,
                    TemplateId = templateId,
                    InitialLevel = level,
                    PrefabPrefix = "Look",
                }
            )
            .Node;
}
