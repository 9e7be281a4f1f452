using Autofac;

namespace Billable.Engine.Injection;

/// <summary>Binds one feature's services. A later binding of a type replaces an earlier one.</summary>
public interface IInstaller
{
    void Install(ContainerBuilder builder);
}
