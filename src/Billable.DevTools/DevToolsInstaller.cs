/*
 * Registers the development tools in the container: first the game editor through its own
 * installer, then the check, gallery, demo and example scenes, each as a Single.
 */
using Autofac;
using Billable.DevTools.Demos;
using Billable.DevTools.Editor;
using Billable.DevTools.Gallery;
using Billable.DevTools.InputCheck;
using Billable.Engine.Injection;
using Billable.Templates.Example;

namespace Billable.DevTools;

/// <summary>What a development build adds to the root container.</summary>
public sealed class DevToolsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(new DIGameEditorInstaller());
        builder.Single<InputCheckScene>();
        builder.Single<KitGalleryScene>();
        builder.Single<FsmDemoScene>();
        builder.Single<WalkDemoScene>();
        builder.Single<ExampleGameScene>();
    }
}
