/*
 * Splits a lawyer's attributes into untrained and trained and hands each group to its own list,
 * one above the other. Build makes both lists with the same size and click behaviour, and this
 * widget owns them, so they are initialised along with it.
 */
using Billable.Engine.Tree;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>A lawyer's attributes, with the trained ones apart under a rule.</summary>
public sealed class LawyerAttributesWidget : BaseWidget
{
    private WidgetList<LawyerInfoAttributeWidget, UIAttributeModel> _normal = null!;
    private LawyerTrainedAttributesWidget _trained = null!;

    public enum WidgetSize
    {
        Small,
        Large,
    }

    /// <summary>The parent of the attributes that were not trained.</summary>
    public Node Container => _normal.Node;

    /// <summary>
    /// Untrained cards come first, then trained ones. The sequence is evaluated when it is read, so
    /// it reflects the latest SetAttributes.
    /// </summary>
    public IEnumerable<LawyerInfoAttributeWidget> AttributeWidgets => _normal.Widgets.Concat(_trained.AttributeWidgets);

    /// <param name="hasDetails">Whether a click on an attribute opens its details.</param>
    public static LawyerAttributesWidget Build(WidgetSize size, bool hasDetails = false)
    {
        var widget = new LawyerAttributesWidget
        {
            _normal = LawyerInfoAttributeWidget.BuildList(size, hasDetails),
            _trained = LawyerTrainedAttributesWidget.Build(size, hasDetails),
        };
        return Column(widget._normal, widget._trained).Gap(Space.Tight).Named("Attributes").As(widget);
    }

    public void SetAttributes(IEnumerable<AttributeModel> attributes)
    {
        // One pass converts and groups the attributes: of three with one trained, two go to the
        // first list and one to the second. A lookup gives an empty sequence for a missing key, so
        // a group without attributes clears its list instead of failing.
        var byTraining = attributes.ToLookup(attribute => attribute.IsTrained, UILawyerAdapter.GetUIAttribute);
        _normal.Show(byTraining[false]);
        _trained.SetAttributes(byTraining[true]);
    }

    protected override void InitializeInternal()
    {
        Own(_normal);
        Own(_trained);
    }
}
