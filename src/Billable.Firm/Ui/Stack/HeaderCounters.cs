namespace Billable.Firm.Ui.Stack;

/// <summary>The counters of the top bar.</summary>
[Flags]
public enum HeaderCounters
{
    None = 0,
    Money = 1,
    Builders = 2,
    Investigators = 4,
    Reputation = 8,
    Gems = 16,
    Tokens = 32,
    All = Money | Builders | Investigators | Reputation | Gems | Tokens,
}
