/*
 * Registers the colours read from the content folder as one shared IColorLibrary, built when first
 * resolved.
 */
using Autofac;
using Billable.Engine.Content;
using Billable.Engine.Injection;

namespace Billable.Framework.Ui.Colours;

/// <summary>Binds the content's colours.</summary>
public sealed class DIColorLibraryInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) =>
        builder.Register((ContentFolder content) => ColorLibrary.Of(content)).As<IColorLibrary>().SingleInstance();
}
