namespace Billable.Framework.Services.HelpDesk;

/// <summary>Opens one help service's screens.</summary>
public interface IHelpProviderService
{
    void ShowConversation();

    void ShowFAQS();
}

/// <summary>
/// For a game that has no help service: it fails loudly, so that a button left leading here is noticed.
/// The game does not use it.
/// </summary>
public sealed class DummyProviderService : IHelpProviderService
{
    public void ShowConversation() => throw new NotImplementedException("This game has no help service.");

    public void ShowFAQS() => ShowConversation();
}
