/*
 * Builds the few nodes that are needed as ready instances, then hands them to the installers and
 * registers the features group by group. The camera goes to the camera installer, the one
 * ZodUISystem is shared by the interface, HUD and dialog installers, and root goes on to the
 * tutorials and dialogs. The container is built from these registrations afterwards, so features
 * can depend on one another across the groups.
 */
using Autofac;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Firm.Dialogs;
using Billable.Firm.Economy.GemPrices;
using Billable.Firm.Economy.Salaries;
using Billable.Firm.LiveOps;
using Billable.Firm.People;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Video;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Hud;
using Billable.Firm.Ui.Menus.Lawyers;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Cameras;
using Billable.Firm.World.JobProgress;
using Billable.Firm.World.Scenery;
using Billable.Modules.People;
using Billable.Modules.SceneParts;
using Billable.Modules.Selection;
using Billable.Modules.Tasks;
using Billable.Modules.TimedJobs;
using Billable.Modules.Walk;
using Billable.Modules.Zones;

namespace Billable.Firm.Boot;

/// <summary>Places the firm's own nodes in the game scene and installs every feature.</summary>
public sealed class ZodGameInstaller(Node root, ContentFolder content) : IInstaller
{
    /// <summary>
    /// Call it once for a root: each call adds another camera, interface, GameSystem and job view
    /// node beneath it.
    /// </summary>
    public void Install(ContainerBuilder builder)
    {
        var camera = root.AddChild(WorldCamera.Build(Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance));
        // Made by hand rather than by the container, because three installers below take it as an
        // argument while registrations are still being collected.
        var ui = new ZodUISystem();
        root.AddChild(ui.Node);
        // GameSystem is a component on a node of its own, so the node creates it and the container
        // is given the finished instance. The boot tasks that inject GameSystem are meant to share
        // this one.
        builder.Instance(root.AddChild(nameof(GameSystem)).Add<GameSystem>());
        // The explicit type argument offers the pool as ITimedJobViewsPool; left out, it would be
        // inferred as ZodTimedJobViewsPool.
        builder.Instance<ITimedJobViewsPool>(new ZodTimedJobViewsPool(root.AddChild("JobViews")));

        // The world
        builder.Install(
            new ZodCameraInstaller(camera),
            new SceneryInstaller(content),
            new SceneFinderModuleInstaller(),
            new SelectModuleInstaller(),
            new TaskServiceInstaller(),
            new PathFindingModuleInstaller(),
            new UnitWalkModuleInstaller(),
            new TimedJobsModuleInstaller(),
            ActionSource.Of<ZodGameInstaller>(),
            new CoreInstaller()
        );

        // Rooms
        builder.Install(new ZonesModuleInstaller(), new ZodZonesGameInstaller());

        // People
        builder.Install(
            new PeopleModuleInstaller(),
            new ZodPeopleGameInstaller(),
            new LawyerGameInstaller(),
            new LawyerMenusInstaller(),
            new LawyerAttributesGameInstaller(),
            new LawyerDraftGameInstaller(),
            new ZodGachaGameInstaller(),
            new DoctorEventsGameInstaller(),
            new ZodEmployeesGameInstaller()
        );

        // Progression
        builder.Install(
            new BalanceGameInstaller(),
            new ZodBonusesGameInstaller(),
            new ZodImprovementsGameInstaller(),
            new InvestigationGameInstaller(),
            new PrestigeGameInstaller(),
            new ReputationGameInstaller(),
            new ReputationUpgradesGameInstaller(),
            new ManagerGameInstaller(),
            new MarketingGameInstaller(),
            new SkillsGameInstaller(),
            new VipGameInstaller(),
            new ZodBuildersInstaller(),
            new BonusWorkersInstaller(),
            new ProgressTimeReducerInstaller(),
            new TimeToGemsInstaller(),
            new VideoGameInstaller()
        );

        builder.Install(new LiveOpsInstaller(), new TutorialGameInstaller(root), new ZodUIInstaller(ui), new HudInstaller(ui));
        // The dialogs must get the same ui as the installers above, since a second ZodUISystem
        // would not be the one whose node was added to root.
        builder.Install(new DialogInstaller(ui, root));
    }
}
