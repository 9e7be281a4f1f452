using Billable.Firm.Boot;
using Billable.Firm.Data.Globals;
using Billable.Firm.Progression.Bonuses;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>What a course costs, and what it does to a lawyer.</summary>
public sealed class TrainingCourses(IGlobalsSystem globals, ZodBonusesService bonuses, GameSystem game)
{
    /// <summary>In tokens.</summary>
    public int Price =>
        (int)
            MathF.Floor((1 - bonuses.GetTrainingDiscountBonus()) * globals.GetInt(VendrelGlobalsConstants.ATTRIBUTE_DRAFT_PRICE));

    /// <summary>For a course that is paid.</summary>
    public void Teach(LawyerController lawyer, AttributeModel attribute)
    {
        lawyer.TryAddAttribute(attribute);

        // The server has taken the tokens for good; a crash must not lose what they bought.
        game.SaveGame(false);
    }
}
