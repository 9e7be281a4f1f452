/*
 * Puts the firm into a state that a script needs, by calling its systems directly instead of
 * tapping. Run matches the words of the argument to an action and then carries it out, with small
 * helpers for the steps that need a lookup or more than one call. What cannot be found or done is
 * thrown, which the script run reports as a failed line.
 */
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Ui.Menus.Lawyers;

namespace Billable.Simulation.Scripts;

/// <summary><c>given WHAT [VALUE...]</c>: brings about what no tap can, or what would take hours of play.</summary>
public sealed class GivenVerb : IScriptVerb
{
    public string Word => "given";

    public void Run(ScriptRun run, string argument)
    {
        var firm = run.Firm;
        // Both the word and the number of values must match, so "money" alone falls through to the
        // error. Scripts count reputation from 1 but GainReputation from 0: "reputation 3" asks
        // for level 2.
        Action arrange = argument.Split(' ') switch
        {
            ["business"] => () => firm.OpenForBusiness(),
            ["money", var amount] => () => firm.SetMoney(ScriptRun.Number(amount)),
            ["room", var id] => () => firm.Build(id),
            ["research", var id] => () => firm.Investigation(id).FinishInvestigation(),
            ["reputation", var level] => () => firm.GainReputation((int)ScriptRun.Number(level) - 1),
            ["skill", var id] => () => Unlock(firm, id),
            ["spent", var id] => () => Skill(firm, id).Spend(),
            ["spin", var id] => () => firm.Spin(id),
            ["free-spin", var id] => () => firm.Spin(id, forFree: true),
            ["every-room"] => firm.BuildEverything,
            ["vip"] => () => firm.Get<ZodVipService>().VipControllers[0].Available(),
            ["underpaid"] => () => Underpay(firm),
            ["mood", var mood] => () => FirstLawyer(firm).LawyerModel.SetState(ScriptRun.Choice<eLawyerHappinessState>(mood)),
            ["event", var kind] => () => Raise(firm, ScriptRun.Choice<eDoctorEventType>(kind)),
            ["global", var id, var value] => () => firm.Tune(id, (float)ScriptRun.Number(value)),
            ["profile", var id] => () => run.Game.Setup = run.Game.Setup with { LocalProfileId = id },
            _ => throw new ScriptException($"'{argument}' cannot be given."),
        };
        // Values are parsed only now, inside the chosen action, so a bad number or name fails
        // here.
        arrange();
    }

    private static SkillController Skill(FirmDriver firm, string id) =>
        firm.Get<ISkillsSystem>().Find(id) ?? throw new ScriptException($"There is no skill '{id}'.");

    /// <summary>
    /// The main menu is refreshed by hand, since no tap led here.
    /// </summary>
    private static void Unlock(FirmDriver firm, string id)
    {
        Skill(firm, id).TryUnlock();
        firm.Ui.MainMenu.Refresh();
    }

    // One step of an offer, so that the lowest offer is exactly the present salary.
    private static void Underpay(FirmDriver firm)
    {
        var lawyer = FirstLawyer(firm);
        // The base is cleared before the increment is asked for, so the old salary has no part in
        // it.
        lawyer.LawyerModel.BaseSalary = 0;
        lawyer.LawyerModel.BaseSalary = firm.Get<UILawyerAdapter>().GetLawyerSalaryOfferIncrement(lawyer);
    }

    /// <summary>
    /// The moods, events and low pay that a script gives all go to this one lawyer.
    /// </summary>
    private static LawyerController FirstLawyer(FirmDriver firm) =>
        firm.Get<LawyersSystem>().FindFirst(_ => true) ?? throw new ScriptException("The firm has no lawyer.");

    private static void Raise(FirmDriver firm, eDoctorEventType kind)
    {
        // A refusal has to fail the line, or the script would play on without its event.
        if (!firm.Get<DoctorEventsGenerateService>().TryRun(kind, FirstLawyer(firm)))
            throw new ScriptException($"The first lawyer cannot have the event {kind}.");
    }
}
