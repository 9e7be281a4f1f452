/*
 * Builds the dialog objects, hangs them in the scene and registers them with the container. The
 * popup and screen pointer go into the UI, the world pointer and the state machines' node into the
 * world. DialogService takes the popup and the machine controller in its constructor, so both must
 * be bound as the very instances placed in the scene.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Dialogs.Machines;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Dialogs;

/// <summary>Gives a UI system the dialog popup and the two pointers, and binds what drives them.</summary>
public sealed class DialogInstaller(ZodUISystem ui, Node world) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        var popup = DialogPopup.Build();
        var screenPointer = ScreenPointer.Build();
        var worldPointer = WorldPointer.Build();
        ui.Container.With(popup, screenPointer);
        world.AddChild(worldPointer.Node);
        builder.Instance(popup);
        builder.Instance(world.AddChild("DialogMachines").Add<DialogFsmController>());
        builder.Instance<IScreenPointerService>(screenPointer);
        builder.Instance<IWorldPointerService>(worldPointer);
        builder.Single<DialogService>();
        builder.Single<DialogStoredMessagesService>();
        builder.Single<DialogFromFileSystem>();
    }
}
