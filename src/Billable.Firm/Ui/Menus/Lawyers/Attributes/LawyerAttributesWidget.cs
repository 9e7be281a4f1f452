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
    private const int SmallColumns = 3;

    private WidgetList<LawyerInfoAttributeWidget, AttributeModel> _normal = null!;
    private WidgetList<LawyerInfoAttributeWidget, AttributeModel> _trained = null!;
    private Node _trainedSection = null!;

    public enum WidgetSize
    {
        Small,
        Large,
    }

    /// <summary>The parent of the attributes that were not trained.</summary>
    public Node Container => _normal.Node;

    public IEnumerable<LawyerInfoAttributeWidget> AttributeWidgets => _normal.Widgets.Concat(_trained.Widgets);

    public static LawyerAttributesWidget Build(WidgetSize size, bool hasInfoButtons)
    {
        var normal = List();
        var trained = List();
        var section = Column(Section(Caption("UI_LAWYER_TRAINED")), trained).Gap(Space.Tight);
        return Column(normal, section)
            .Gap(Space.Tight)
            .Named("Attributes")
            .As(
                new LawyerAttributesWidget
                {
                    _normal = normal.As(Rows()),
                    _trained = trained.As(Rows()),
                    _trainedSection = section.Node,
                }
            );

        WidgetList<LawyerInfoAttributeWidget, AttributeModel> Rows() =>
            new(
                () => LawyerInfoAttributeWidget.Build(size, hasInfoButtons).Node,
                static (row, attribute) => row.SetAttribute(UILawyerAdapter.GetUIAttribute(attribute))
            );

        Component List() =>
            size == WidgetSize.Large ? Column().Gap(Space.Tight) : Grid(SmallColumns).Do(grid => grid.Spacing = Space.Tight);
    }

    public void SetAttributes(IEnumerable<AttributeModel> attributes)
    {
        var byTraining = attributes.ToLookup(attribute => attribute.IsTrained);
        _normal.Show(byTraining[false]);
        _trained.Show(byTraining[true]);
        _trainedSection.Active = _trained.Widgets.Count > 0;
    }

    protected override void InitializeInternal()
    {
        Own(_normal);
        Own(_trained);
    }
}
