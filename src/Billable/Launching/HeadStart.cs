using System.Runtime;
using System.Threading.Tasks;
using Billable.Engine.Audio;
using Billable.Engine.Content;
using Billable.Engine.Desktop.Painting;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Engine.Ui.Typesetting;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Saves;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Scenery;
using Billable.Framework.Core.Scenes;
using Billable.Framework.GameData.Json;
using Billable.LocalServer.Design;
using Billable.Modules.Zones;

namespace Billable.Launching;

/// <summary>Puts the other cores to work on what start-up is about to ask for, while this one opens the window.</summary>
internal static class HeadStart
{
    // Most icons are in menus, which nobody opens before the game stands.
    private static readonly TimeSpan IconsDelay = TimeSpan.FromSeconds(4);

    /// <summary>Has the runtime compile, ahead of need, the methods that the last run began with.</summary>
    public static void CompileCode(DataFolder data)
    {
        ProfileOptimization.SetProfileRoot(data.Root);
        ProfileOptimization.StartProfile("start-up.profile");
    }

    /// <summary>Nothing waits for these: a library is loaded once, and whoever asks for it gets its errors.</summary>
    public static void LoadContent(ContentFolder content)
    {
        Task.Run(() => FontMetrics.Shipped);
        Task.Run(() => DesignBundle.Of(content));
        Task.Run(() => JsonContracts.Prepare(typeof(RuvAdevOzorudOvezo), typeof(VendrelGamePersistentModel)));
        Task.Run(() => TextLibrary.Of(content));
    }

    /// <summary>What only the game scene needs. Begun with the rest, it slows down what the splash is waiting for.</summary>
    public static void LoadScenery(ContentFolder content)
    {
        Task.Run(() => FigureLibrary.Of(content).Prepare());
        Task.Run(() => BuildingLibrary.Of(content).Prepare());
        Task.Run(() => Injector.Prepare(typeof(GameSystem).Assembly, typeof(Kernel).Assembly, typeof(ZonesSystem).Assembly));
        Task.Run(() => ReadAhead(content));
        Task.Delay(IconsDelay).ContinueWith(_ => IconLibrary.Of(content).Prepare(), TaskScheduler.Default);
    }

    private static void ReadAhead(ContentFolder content)
    {
        _ = new AudioLibrary(content).Songs;
        DialogCast.Of(content);
        foreach (var graph in content.List("behaviours"))
            content.LoadTree(graph);
    }
}
