using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.HelpDesk;

namespace Billable.Firm.Ui.Menus.Help;

/// <summary>The local help desk. Nobody sits behind it, so every question leads to the same page of answers.</summary>
public sealed class HelpMenuController : MenuController<HelpMenu>, IHelpDesk
{
    public void ShowConversation(IReadOnlyDictionary<string, object> options) => ShowMenu();

    public void ShowFAQS(string section, IReadOnlyDictionary<string, object> options) => ShowMenu();
}
