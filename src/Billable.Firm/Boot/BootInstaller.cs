/*
 * Fills the root container: the framework's installers first, then the error watch, the game
 * settings, the splash screen, the two scene definitions and the boot sequence. The kernel gets
 * its settings from CreateKernelSettings, where the scenes appear a second time as SceneModels.
 * Their names and controller names come from constants on SplashScene and GameScene, so the list
 * and the definitions cannot drift apart. BootSequence, resolved from this container, then builds
 * the start-up screens and starts the kernel.
 */
using Autofac;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Firm.Data.Design;
using Billable.Framework.Core;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Offers;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Audio;
using Billable.Framework.Services.Rankings;
using Billable.Framework.Services.ServerStatistics;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Services.Tracking;
using Billable.Framework.Ui.Assets;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot;

/// <summary>The root container: what lives as long as the program does, through every restart and change of scene.</summary>
public sealed class BootInstaller(string localProfileId, ErrorWatch errors, bool hasTutorials) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(
            new DIMessageBusInstaller(),
            new DITaskManagerInstaller(),
            new DIKernelInstaller(CreateKernelSettings()),
            new AudioInstaller(),
            new DIColorLibraryInstaller(),
            new DIAnalyticsControllerInstaller(),
            new TrackingInstaller(),
            new TestABUtilsInstaller(),
            new DiAssertionSystemInstaller(),
            new DIAuthenticationSystemInstaller(new SignInSettings { LocalProfileId = localProfileId }),
            new DIJsonInstaller(),
            new ZodGeneralSettingsInstaller(),
            new ZodGlobalGameDataInstaller(),
            new DICoreServerInstaller { BindUserModel = false },
            new DIBundleInstaller(),
            new DISalesInstaller(),
            new DIRankingInstaller(),
            new PlatformInstaller(),
            new DIStatisticsSystemInstaller()
        );

        // The caller made this object before there was a container, so the ready instance is
        // registered and everyone who asks for it shares the caller's own.
        builder.RegisterInstance(errors);
        // The flag is turned round here: hasTutorials = false gives TUTORIAL_DISABLED = true.
        builder.Instance(new GameSettings { APP_NAME = "Billable Hours", TUTORIAL_DISABLED = !hasTutorials });
        // Registered under the base type, because BootSequence asks for a SplashScreen and knows
        // nothing of the subclass.
        builder.Instance<SplashScreen>(new ZodSplashScreen());
        // Both scenes go in under one service type. Autofac keeps them side by side, so ask for a
        // collection of ISceneDefinition to get both; a single one would be the last registered.
        builder.Single<ISceneDefinition, SplashScene>();
        builder.Single<ISceneDefinition, GameScene>();
        builder.Single<BootSequence>();
    }

    private static KernelSettings CreateKernelSettings() =>
        new()
        {
            Scenes =
            [
                new SceneModel
                {
                    // Matches InitialSceneId below, which makes the splash the initial scene. The
                    // game scene's id has to differ from it.
                    Id = 0,
                    SceneName = SplashScene.SceneName,
                    SceneControllerName = SplashScene.ControllerName,
                },
                new SceneModel
                {
                    Id = SplashScreen.GameSceneId,
                    SceneName = GameScene.SceneName,
                    SceneControllerName = GameScene.ControllerName,
                },
            ],
            InitialSceneId = 0,

            // Every caller has a loading popup to take down.
            BlockCallOnInvalidSession = false,
            // A minimised game plays on. Only a standstill too long to be played counts, and the restart pays the player for it.
            MaxMinimizedDuration = FramePacer.SecondsUntilAway,
            // Watching without touching is how this game is played.
            MaxInactivityDuration = float.PositiveInfinity,
        };
}
