namespace Billable.Engine.Injection;

/// <summary>Told once, when its own members and those of everything it reaches have been filled.</summary>
public interface IInjectionListener
{
    void OnInjected();
}
