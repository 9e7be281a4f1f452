using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Ui;

/// <summary>Binds a scene's UI system and the input filter that it locks.</summary>
public sealed class DIUIInstaller(UISystem uiSystem) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(uiSystem);
        builder.Single<FilteredInputModule>();
    }
}
