/*
 * Works out a lawyer's ideal salary from the firm's reputation level and the rarity of their
 * normal attributes, with a random markup for lawyers won from a spin.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;
using Billable.Firm.Progression.Reputation;

namespace Billable.Firm.People.Lawyers;

/// <summary>What a lawyer expects to be paid: a share of the firm's going rate for each attribute, by its rarity.</summary>
public sealed class LawyerSalaries
{
    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly Dice _dice = null!;

    public float GetIdealSalary(LawyerModel lawyer)
    {
        var rate = _reputation.GetBaseSalary(_reputation.GetReputationLevel());
        // With a rate of 10 and multipliers of 1 and 1.5, two attributes make 25. Without normal
        // attributes the minimum salary stands in.
        var ideal = lawyer.NormalAttributes is { Count: > 0 } attributes
            ? attributes.Sum(attribute =>
                rate * _globals.GetFloat(attribute.StaticModel.Rarity + VendrelGlobalsConstants.RARITY_SALARY_MULTIPLIER_SUFFIX)
            )
            : _globals.GetInt(VendrelGlobalsConstants.DOCTOR_MIN_SALARY);
        if (!lawyer.Hired)
            return ideal;
        // A hired lawyer never expects less than they earn: 30 against an ideal of 25 stays 30,
        // and a greed multiplier of 1.2 makes it 36.
        return Math.Max(lawyer.BaseSalary, ideal)
            * (lawyer.Greedy ? _globals.GetFloat(VendrelGlobalsConstants.DOCTOR_GREEDINESS_MULTIPLIER) : 1);
    }

    public float DrawGachaSalary(LawyerModel lawyer) =>
        GetIdealSalary(lawyer) * _dice.Range(1f, _globals.GetFloat(VendrelGlobalsConstants.DOCTOR_GACHA_SALARY_VARIABILITY));
}
