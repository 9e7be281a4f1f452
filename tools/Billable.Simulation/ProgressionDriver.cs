using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;

namespace Billable.Simulation;

/// <summary>Short cuts through research, reputation and skills.</summary>
public static class ProgressionDriver
{
    /// <summary>Uses up every charge, and leaves the first a minute from coming back.</summary>
    public static void Spend(this SkillController skill)
    {
        skill.Model.Charges = 0;
        skill.Model.Cooldown = 60;
    }

    extension(FirmDriver firm)
    {
        public InvestigationController Investigation(string id) =>
            firm.Get<IInvestigationSystem>().Find(id)
            ?? throw new ArgumentException($"There is no investigation '{id}'.", nameof(id));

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
