/*
 * Draws one gained or lost attribute with its own widget among the lawyer's other attributes.
 * SetData stores that attribute, and the GetAttributesToShow override then drops it from the
 * ordinary list, so it is not listed twice. The show, hide and transform methods forward to the
 * marked widget, so SetData has to come before them.
 */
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

    private int OtherCount => GetAttributesToShow().Count(attribute => !attribute.IsTrained);

    public void SetData(LawyerController lawyer, eAttributeActionType actionType, AttributeModel model)
    {
        // Stored before SetLawyer and OtherCount, because the filter in GetAttributesToShow
        // compares against it.
        _modified = model;
        SetLawyer(lawyer);
        ModifiedAttribute.SetAttribute(UILawyerAttributesAdapter.GenerateUIAttribute(model), actionType);

        // Puts the marked card behind the untrained others: with three of them it takes index 3.
        ModifiedAttribute.Node.SiblingIndex = OtherCount;
        if (actionType == eAttributeActionType.REMOVE)
        {
            // With three others the draw is from 0 to 3, so the card may also stay last.
            ShuffleModifiedAttribute();
            ShowAttributeToLose();
        }
    }

    public void ShowAttributeObtained() => ModifiedAttribute.ShowNew();

    public void ShowAttributeToLose() => ModifiedAttribute.ShowToRemove();

    public void TransformModifiedAttribute() => ModifiedAttribute.TransformCard();

    public void HideModifiedAttribute() => ModifiedAttribute.Hide();

    /// <summary>A lost attribute could have been any of them.</summary>
    public void ShuffleModifiedAttribute() => ModifiedAttribute.Node.SiblingIndex = _dice.Range(0, OtherCount + 1);

    protected override IEnumerable<AttributeModel> GetAttributesToShow() =>
        base.GetAttributesToShow().Where(attribute => attribute != _modified);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // SiblingIndex counts within the parent, so the card has to join this container before
        // SetData places it.
        ModifiedAttribute.Node.SetParent(Attributes.Container);
        Own(ModifiedAttribute);
    }
}
