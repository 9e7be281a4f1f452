namespace Billable.Engine.Injection;

/// <summary>A bound service that is created and started with its container, in binding order, once its scene stands.</summary>
public interface IInitializable
{
    void Initialize();
}
