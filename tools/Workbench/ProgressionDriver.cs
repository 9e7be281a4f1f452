using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;

namespace Workbench;

/// <summary>Short cuts through research and reputation.</summary>
public static class ProgressionDriver
{
    extension(FirmDriver firm)
    {
        public InvestigationController Investigation(string id) =>
            firm.Get<IInvestigationSystem>().Find(id) ?? throw new ArgumentException($"There is no investigation '{id}'.", nameof(id));

        /// <summary>Grants stars up to a level, counted from 0. Its popup opens as it would in play.</summary>
        public void GainReputation(int level)
        {
            var reputation = firm.Get<IReputationSystem>();
            while (reputation.GetReputationLevel().Level < level)
                firm.Get<IPrestigeService>().AddStar();
            reputation.Refresh();
        }
    }
}
