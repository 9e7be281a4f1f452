using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Help;

/// <summary>Where the player turns with a question.</summary>
public interface IHelpSystem
{
    void ShowConversation();

    void ShowFAQS();
}

/// <summary>The local help desk. Nobody sits behind it, so a conversation leads to the same page of answers.</summary>
public sealed class HelpMenuController : MenuController<HelpMenu>, IHelpSystem
{
    public void ShowConversation() => ShowFAQS();

    public void ShowFAQS() => ShowMenu();
}
