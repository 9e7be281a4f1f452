using Autofac;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Popups;
using Billable.Firm.Ui.Stack;

namespace Billable.DevTools.Gallery;

/// <summary>Every piece of the menu kit and each standard popup, to be looked at and handled with no game behind them.</summary>
public sealed class KitGalleryScene : ISceneDefinition
{
    public const string SceneName = "KitGallery";

    public string Name => SceneName;

    /// <summary>Opens one exhibit over whatever a stage shows, without the rest of the scene.</summary>
    public static void OpenOver(Stage stage, string exhibit)
    {
        var ui = new ZodUISystem();
        ui.Node.Injector = stage.Injector.CreateChild(builder => Install(ui, builder));
        stage.Root.AddChild(ui.Node);
        ui.Initialize();
        KitGallery.Open(ui, exhibit);
    }

    public void Build(Node root, ContainerBuilder builder)
    {
        var ui = new ZodUISystem();
        Install(ui, builder);
        root.AddChild(ui.Node);
        root.Add(new KitGallery(ui));
    }

    private static void Install(ZodUISystem ui, ContainerBuilder builder)
    {
        var standard = new ZodUIInstaller(ui).Controllers.Where(type => type.Namespace == typeof(GenericPopup).Namespace);
        builder.Install(new ZodUIInstaller(ui) { Controllers = standard });
    }
}
