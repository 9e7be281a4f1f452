using Billable.Engine;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Ui.Menus.Lawyers;

/// <summary>The pale grounds on which good and bad news of a lawyer is told.</summary>
public static class Verdicts
{
    public static readonly Rgba Good = Theme.Named("lawyer_good_news");
    public static readonly Rgba Bad = Theme.Named("lawyer_bad_news");
}
