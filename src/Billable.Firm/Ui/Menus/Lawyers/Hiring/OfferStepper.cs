using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>A salary offer between a minus and a plus button, over the chance that it is taken.</summary>
public sealed class OfferStepper : BaseWidget
{
    [Inject]
    private readonly UILawyerAdapter _adapter = null!;

    private ZodButtonBase _reduceButton = null!;
    private ZodButtonBase _increaseButton = null!;
    private Label _value = null!;
    private Label _probability = null!;
    private LawyerController _lawyer = null!;
    private Predicate<float> _canReduce = null!;
    private float _opening;
    private float _increment;
    private int _steps;

    // Counted in steps, so that going up and down again gives back exactly the opening offer.
    public float Offer => _opening + (_steps * _increment);

    public static OfferStepper Build(string menuName)
    {
        const float Side = IconSize.Normal + Space.Normal;
        var stepper = new OfferStepper();
        return Row(
                stepper._reduceButton = IconButton($"{menuName}_Less", Theme.Action, "glyph_minus", Side),
                Lines(
                        Row(Icon("icon_money", IconSize.Small), stepper._value = Number())
                            .Gap(Space.Tight)
                            .Justified(Align.Center),
                        stepper._probability = Caption().Centered()
                    )
                    .Flex(),
                stepper._increaseButton = IconButton($"{menuName}_More", Theme.Action, "glyph_plus", Side)
            )
            .As(stepper);
    }

    /// <summary>Goes back to the opening offer at the next <see cref="SetData"/>, which else keeps the steps already taken.</summary>
    public void Restart() => _steps = 0;

    public void SetData(LawyerController lawyer, float opening, Predicate<float> canReduce)
    {
        _lawyer = lawyer;
        _opening = opening;
        _canReduce = canReduce;
        _increment = _adapter.GetLawyerSalaryOfferIncrement(lawyer);
        StepTo(_steps);
    }

    protected override void InitializeInternal()
    {
        Wire(_reduceButton, () => StepTo(_steps - 1));
        Wire(_increaseButton, () => StepTo(_steps + 1));
    }

    private void StepTo(int steps)
    {
        _steps = steps;
        _value.Text = _adapter.GetSalaryText(_lawyer, Offer);
        _probability.Text = _adapter.GetHireProbabilityText(Offer, _lawyer);
        _increaseButton.Interactable = _adapter.CanIncreaseCurrentSalaryOffer(_lawyer, Offer);
        _reduceButton.Interactable = _canReduce(Offer);
    }
}
