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

    private CardList<LawyerInfoAttributeWidget> _normal = null!;
    private CardList<LawyerInfoAttributeWidget> _trained = null!;
    private Node _trainedSection = null!;

    public enum WidgetSize
    {
        Small,
        Large,
    }

    /// <summary>The parent of the attributes that were not trained.</summary>
    public Node Container => _normal.Container;

    public IEnumerable<LawyerInfoAttributeWidget> AttributeWidgets => _normal.Cards.Concat(_trained.Cards);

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
                    _normal = new(normal, Card),
                    _trained = new(trained, Card),
                    _trainedSection = section.Node,
                }
            );

        LawyerInfoAttributeWidget Card() => LawyerInfoAttributeWidget.Build(size, hasInfoButtons);

        Component List() =>
            size == WidgetSize.Large ? Column().Gap(Space.Tight) : Grid(SmallColumns).Do(grid => grid.Spacing = Space.Tight);
    }

    public void SetAttributes(IEnumerable<AttributeModel> attributes)
    {
        RemoveAllAttributes();
        foreach (var attribute in attributes)
            (attribute.IsTrained ? _trained : _normal)
                .Add()
                .SetAttribute(UILawyerAttributesAdapter.GenerateUIAttribute(attribute));
        _trainedSection.Active = _trained.Cards.Count > 0;
    }

    protected override void DisposeInternal() => RemoveAllAttributes();

    private void RemoveAllAttributes()
    {
        _normal.Clear();
        _trained.Clear();
    }
}
