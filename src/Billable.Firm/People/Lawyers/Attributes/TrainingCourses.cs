using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.Data.Globals;
using Billable.Firm.Progression.Bonuses;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>What a course costs, and what it does to a lawyer.</summary>
public sealed class TrainingCourses
{
    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    /// <summary>In tokens.</summary>
    public int Price =>
        (int)
            MathF.Floor(
                (1 - _bonuses.GetTrainingDiscountBonus()) * _globals.GetInt(VendrelGlobalsConstants.ATTRIBUTE_DRAFT_PRICE)
            );

    /// <summary>For a course that is paid.</summary>
    public void Teach(LawyerController lawyer, AttributeModel attribute)
    {
        lawyer.TryAddAttribute(attribute);

        // The server has taken the tokens for good; a crash must not lose what they bought.
        _game.SaveGame(false);
    }
}
