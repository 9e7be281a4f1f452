/*
 * Maps the type of a season prize to the controller that grants it. The factory constructs the
 * controller with its model and then has the injector fill in its services.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Hud.FlyingResources;
using static Billable.Firm.LiveOps.Seasons.ZodSeasonConstants;

namespace Billable.Firm.LiveOps.Seasons.Prizes;

/// <summary>Makes the controller that a prize's type calls for.</summary>
public interface ISeasonPrizeControllerFactory
{
    /// <summary>Null, with an error logged, for an unknown type.</summary>
    SeasonPrizeController? Create(SeasonPrizeModel model);
}

/// <inheritdoc/>
public sealed class ZodSeasonPrizeControllerFactory(Injector injector) : ISeasonPrizeControllerFactory
{
    public SeasonPrizeController? Create(SeasonPrizeModel model)
    {
        // Money, gems and tokens share one controller and differ only in the resource passed in. A
        // new prize type needs an arm here, or it ends in the null case.
        SeasonPrizeController? prize = model.Type switch
        {
            PRIZE_TYPE_CLUE => new ClueSeasonPrizeController(model),
            PRIZE_TYPE_SKILL => new SkillSeasonPrizeController(model),
            PRIZE_TYPE_SKILL_CHARGES => new SkillChargesSeasonPrizeController(model),
            PRIZE_TYPE_GEMS => new CurrencySeasonPrizeController(model, eResourceType.GEMS),
            PRIZE_TYPE_MONEY => new CurrencySeasonPrizeController(model, eResourceType.MONEY),
            PRIZE_TYPE_TOKENS => new CurrencySeasonPrizeController(model, eResourceType.TOKENS),
            _ => null,
        };
        // The constructors set only the model, so the [Inject] fields stay null until this call.
        // Grant and Celebrate rely on them.
        if (prize is not null)
            return injector.Inject(prize);

        Log.Error($"Can't create controller for model {model.Type}");
        return null;
    }
}
