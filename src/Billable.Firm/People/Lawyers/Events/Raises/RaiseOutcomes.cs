using Billable.Engine.Injection;
using Billable.Firm.Data.Globals;
using static Billable.Firm.People.Lawyers.eLawyerHappinessState;

namespace Billable.Firm.People.Lawyers.Events.Raises;

/// <summary>What a raise, given or declined, does to a lawyer's salary and mood.</summary>
public sealed class RaiseOutcomes
{
    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    /// <summary>A lawyer who is angry already leaves the firm when the talk fails.</summary>
    public static bool LeavesWithoutRaise(LawyerController lawyer) => lawyer.LawyerModel.CurrentState == ANGRY;

    /// <summary>The mood stays as it is.</summary>
    public static void AcceptCounterOffer(LawyerController lawyer, float salary) => lawyer.LawyerModel.BaseSalary = salary;

    /// <summary>The mood drops by one step.</summary>
    public static void Decline(LawyerController lawyer)
    {
        var model = lawyer.LawyerModel;
        model.SetState(
            model.CurrentState switch
            {
                HAPPY => NEUTRAL,
                NEUTRAL => ANGRY,
                var mood => mood,
            }
        );
    }

    /// <summary>Any raise calms an angry lawyer, and one near enough to the ideal salary makes a lawyer happy.</summary>
    /// <returns>Whether the lawyer has become happy.</returns>
    public bool Give(LawyerController lawyer, float salary)
    {
        var model = lawyer.LawyerModel;
        var share = Math.Clamp(_globals.GetFloat(VendrelGlobalsConstants.HAPPY_VALUE), 0, 1);
        var generous = salary >= float.Lerp(model.BaseSalary, _lawyers.GetLawyerIdealSalary(lawyer), share);
        var cheered = generous && model.CurrentState is ANGRY or NEUTRAL;
        if (model.CurrentState != UNKNOWN)
            model.SetState(generous || model.CurrentState == HAPPY ? HAPPY : NEUTRAL);
        model.BaseSalary = salary;
        return cheered;
    }
}
