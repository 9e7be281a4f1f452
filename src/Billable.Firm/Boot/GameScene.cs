/*
 * Describes the game scene to the scene loader. Build installs the firm's services, adds the
 * reminder generator and a controller, and fills that controller's enter and exit lists. Each task
 * names the tasks it waits for, so the lists are graphs and not plain sequences. Entering leads
 * from reading data through initialising and restoring to the start of play; leaving pauses,
 * covers the screen and disposes.
 */
using Autofac;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Boot.Tasks;
using Billable.Firm.Data.Saves;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.LiveOps.Reminders;
using Billable.Firm.LiveOps.Shop;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot;

/// <summary>
/// The scene in which the firm is played. Its container lasts until a restart; travel only runs the enter list again.
/// </summary>
public sealed class GameScene(ContentFolder content) : ISceneDefinition
{
    public const string SceneName = "Vod - Game";
    /// <summary>
    /// The kernel settings name the controller by this constant and Build creates it under the same
    /// one, so the two agree.
    /// </summary>
    public const string ControllerName = "GameSceneController";

    public string Name => SceneName;

    public void Build(Node root, ContainerBuilder builder)
    {
        builder.Install(new ZodGameInstaller(root, content));
        root.AddChild("Reminders").Add<ZodLocalNotificationGenerator>();
        var controller = SceneController.AddTo(root, ControllerName);
        FillEnterList(controller.EnterTasks);
        FillExitList(controller.ExitTasks);
    }

    private static void FillEnterList(TaskManager list)
    {
        // Reading waits for the silence, and the volume comes back only after the restore, so the
        // whole restore falls between the two.
        var silence = list.Add<TaskLoadVolumeData>();
        var read = list.Add<TaskLoadData>(silence);
        var initialize = list.Add<TaskInitializeGame>(read);
        var restore = list.Add<TaskLoadPersistents>(initialize);
        var reputation = list.Add<TaskRefreshReputation>(restore);
        list.Add<TaskSetupCurrentOfficeCameraBounds>(restore);
        list.Add<TaskHideLoadingScreen>(restore);
        list.Add<TaskPlayOfficeMusic>(restore);
        list.Add<TaskRestoreAudioVolume>(restore);
        list.Add<TaskLoadStoreProducts>(restore);
        list.Add<TaskSendInitialAnalytics>();
        Later<TaskHideSplashScreen>(restore);

        var away = Later<TaskSimulateOffline>(reputation);
        // This task takes an argument, so Later, which needs a parameterless constructor, cannot
        // make it. It is handed the away task but waits in the list only for reputation.
        var start = list.Add(new TaskStartGame(away), reputation);
        start.IsBoot = false;
        var season = Later<TaskTryStartCurrentSeason>(away, start);
        // From here each step waits for the one before, so tutorial, main menu and sales menu do
        // not open over one another.
        var tutorial = Later<TaskTryStartTutorial>(season);
        var hud = Later<TaskShowMainMenu>(tutorial);
        Later<TaskReportReady>(hud);
        var sales = Later<TaskTryShowSalesMenu>(hud);
        Later<TaskEnableSeasonServices>(sales);

        // Travel and restarts wait for every boot task, so those that may wait for the player are not among them.
        T Later<T>(params Task[] after)
            where T : Task, new()
        {
            var task = list.Add<T>(after);
            task.IsBoot = false;
            return task;
        }
    }

    private static void FillExitList(TaskManager list)
    {
        // Play has to stand still and the splash has to be up before the systems are emptied,
        // which takes several frames.
        var pause = list.Add<TaskPauseGame>();
        var splash = list.Add<TaskShowSplashScreen>(pause);
        list.Add<TaskDisposeGame>(splash);
    }
}
