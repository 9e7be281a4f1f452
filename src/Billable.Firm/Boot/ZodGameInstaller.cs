namespace Billable.Firm.Boot;

/// <summary>Places the firm's own nodes in the game scene and installs every feature.</summary>
public sealed class ZodGameInstaller(Node root, ContentFolder content) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        var camera = root.AddChild(WorldCamera.Build(Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance));
        var ui = new ZodUISystem();
        root.AddChild(ui.Node);
        builder.Instance(root.AddChild(nameof(GameSystem)).Add<GameSystem>());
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
            new TimedJobsGameDefaultInstaller(),
            new TimedJobsModuleInstaller(),
            new CoreInstaller());

        // Rooms
        builder.Install(
            new ZonesModuleInstaller());

        // People
        builder.Install(
            new PeopleModuleInstaller());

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
            new TimeToGemsInstaller());

        builder.Install(new LiveOpsInstaller(), new TutorialsInstaller(), new ZodUIInstaller(ui));
    }
}
