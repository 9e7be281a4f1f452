using Billable.Firm.Progression.Marketing;

namespace Billable.Simulation.Appraising;

/// <param name="Fees">Of a minute, on average.</param>
/// <param name="Bottleneck">What the statistics say holds the firm back.</param>
public sealed record Earnings(double Fees, Bottleneck Bottleneck);
