using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Hud.Popups;

namespace Billable.DevTools.Gallery;

/// <summary>Every piece of the menu kit and each standard popup, to be looked at and handled with no game behind them.</summary>
public sealed class KitGalleryScene : ISceneDefinition
{
    public const string SceneName = "KitGallery";

    public string Name => SceneName;

    public void Build(Node root, ContainerBuilder builder)
    {
        var ui = new ZodUISystem();
        var standard = new ZodUIInstaller(ui).Controllers.Where(type => type.Namespace == typeof(GenericPopup).Namespace);
        builder.Install(new ZodUIInstaller(ui) { Controllers = standard });
        root.AddChild(ui.Node);
        root.Add(new KitGallery(ui));
    }
}
