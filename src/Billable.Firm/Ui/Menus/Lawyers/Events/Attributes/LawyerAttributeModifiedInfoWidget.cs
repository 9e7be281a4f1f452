using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;

/// <summary>A speaking card as it was before an attribute came or went, with that attribute marked among the others.</summary>
public sealed class LawyerAttributeModifiedInfoWidget : LawyerWithDialogueInfoWidget
{
    [Inject]
    private readonly Dice _dice = null!;

    private AttributeModel? _modified;

    public DoctorInfoAttributeModifiedWidget ModifiedAttribute { get; } = DoctorInfoAttributeModifiedWidget.Build();

    protected override eLawyerHappinessState ShownMood => Lawyer!.LawyerModel.PreviousState;

    protected override IEnumerable<AttributeModel> AttributesToShow =>
        base.AttributesToShow.Where(attribute => attribute != _modified);

    public void SetData(LawyerController lawyer, eAttributeActionType actionType, AttributeModel model)
    {
        _modified = model;
        SetLawyer(lawyer);
        ModifiedAttribute.SetAttribute(UILawyerAttributesAdapter.GenerateUIAttribute(model), actionType);

        // A new attribute comes last; a lost one could have been any of them.
        var others = AttributesToShow.Count(attribute => !attribute.IsTrained);
        ModifiedAttribute.Node.SiblingIndex = actionType == eAttributeActionType.ADD ? others : _dice.Range(0, others + 1);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        ModifiedAttribute.Node.SetParent(Attributes.Container);
        Own(ModifiedAttribute);
    }
}
