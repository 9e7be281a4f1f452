using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Core.Tasks;

/// <summary>Binds what task lists need besides the message bus.</summary>
public sealed class DITaskManagerInstaller(TaskManagerSettings? settings = null) : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Instance(settings ?? new TaskManagerSettings());
}
