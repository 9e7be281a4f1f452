using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Firm.Data.Saves;
using Billable.Firm.World.Travel;
using Billable.Framework.Core.Languages;
using Billable.Framework.Core.Restarts;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Bundles;
using Billable.Framework.GameData.Offers;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Consent;
using Billable.Framework.Services.Notifications;
using Billable.Framework.Services.Push;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Services.Tracking;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot;

/// <summary>Starts the game: the boot list logs in behind the splash, and the splash scene then enters the game scene.</summary>
public sealed class BootSequence(
    Stage stage,
    SceneLoader scenes,
    Kernel kernel,
    RestartManager watchdog,
    SplashScreen splash,
    ConsentErrorPopup consentPopup,
    LocalPushNotificationApi reminders
)
{
    public void Start()
    {
        FillBootList(kernel.Tasks);
        FillRestartList(watchdog.RestartTasks);
        stage.Root.AddChild(kernel.Node);
        stage.Root.AddChild(StartUpScreens.Build(splash, consentPopup));
        stage.Root.AddChild("Reminders").Add(reminders);
        scenes.Load(SplashScene.SceneName, SceneLoadMode.Replace);
        kernel.Initialize();
    }

    // The login is here and not in the game scene's enter list, which every travel runs again.
    private static void FillBootList(TaskManager list)
    {
        var locale = list.Add<TaskInitLocale>();
        var showSplash = list.Add<TaskShowSplashScreen>(locale);
        list.Add<TaskSplashAnimation>(showSplash);
        var check = list.Add<TaskCheckSaveVersion>(locale);
        var consent = list.Add<TaskConsentForm>(check);
        var push = list.Add<TaskInitializePushMessaging>(consent);
        var analytics = list.Add<TaskInitAnalytics>(consent);
        var signIn = list.Add<TaskAuthenticate>(analytics);
        var login = list.Add<TaskLoginOrRegister>(locale, signIn, push);
        list.Add<TaskLoadBundles>(login);
        list.Add<TaskInitSalesWarehouse>(login);
        list.Add<TaskSetCrashReportUserID>(login);

        var tracking = list.Add<TaskIDFATracking>(consent);
        var attribution = list.Add<TaskInitializeAttribution>(analytics, tracking);
        var attributing = list.Add<TaskStartAttribution>(attribution);
        list.Add<TaskTrackAppLaunch>(login, attributing);
    }

    // A change of scene or a travel would wait for ever on a stopped list, and a running boot would set off for the game again.
    private static void FillRestartList(TaskManager list)
    {
        var settled = list.Add<TaskWaitForSceneChange>();
        var arrived = list.Add<TaskWaitForTravel>(settled);
        var stop = list.Add<TaskStopKernel>(arrived);
        var leave = list.Add<TaskEnterInitialScene>(stop);
        var dropCalls = list.Add<TaskStopWebCallEngine>(leave);
        list.Add<TaskStartKernel>(dropCalls);
    }
}
