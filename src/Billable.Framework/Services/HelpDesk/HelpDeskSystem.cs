namespace Billable.Framework.Services.HelpDesk;

/// <summary>Where the player turns with a question.</summary>
public interface IHelpSystem
{
    void ShowConversation();

    void ShowFAQS();
}

/// <summary>Leaves every question to whichever provider the game has bound.</summary>
public sealed class HelpDeskSystem(IHelpProviderService provider) : IHelpSystem
{
    public void ShowConversation() => provider.ShowConversation();

    public void ShowFAQS() => provider.ShowFAQS();
}
