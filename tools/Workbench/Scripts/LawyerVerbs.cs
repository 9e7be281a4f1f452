/*
 * Script verbs that act on the firm's lawyers through a FirmDriver made for the call. Both wait
 * for play before acting, and turn a bad argument into a ScriptException, which ScriptRun reports
 * as a finding for that line.
 */
using Billable.Firm.People.LawyerEvents;
using Billable.Firm.People.Lawyers;

namespace Workbench.Scripts;

/// <summary><c>spin ID [free]</c>: launches a real spin, as the shop would.</summary>
public sealed class SpinVerb : IScriptVerb
{
    public string Word => "spin";

    public void Run(ScriptRun run, string argument)
    {
        var (firm, words) = (new FirmDriver(run.Game), argument.Split(' '));
        firm.WaitForPlay();
        try
        {
            // "SPIN_COMMON free" splits into two words and is free, while "SPIN_COMMON" alone is
            // not.
            firm.Spin(words[0], forFree: words is [_, "free"]);
        }
        catch (ArgumentException error)
        {
            throw new ScriptException(error.Message);
        }
    }
}

/// <summary><c>lawyer-event KIND</c>: brings the first lawyer forward now, rather than when chance would.</summary>
public sealed class LawyerEventVerb : IScriptVerb
{
    public string Word => "lawyer-event";

    public void Run(ScriptRun run, string argument)
    {
        if (!Enum.TryParse<eDoctorEventType>(argument, out var kind))
            throw new ScriptException($"'{argument}' is none of {string.Join(", ", Enum.GetNames<eDoctorEventType>())}.");
        var firm = new FirmDriver(run.Game);
        firm.WaitForPlay();
        // The event is tried only once a lawyer is found, so an empty firm and a refused event end
        // in the same message.
        if (firm.Get<LawyersSystem>().FindFirst(_ => true) is not { } lawyer || !firm.Get<DoctorEventsGenerateService>().TryRun(kind, lawyer))
            throw new ScriptException($"No lawyer can have the event {kind}.");
    }
}
