/*
 * Keeps the list of trained attribute rows and redraws a captioned list of cards from it.
 * SetAttributes replaces the rows, while AddAttribute and RemoveAttribute change one; each ends in
 * Refresh, which brings cards, caption and visibility into line with the list. Build makes the
 * label and the card list once and gives the same two to the tree and to the widget, so whatever
 * Refresh changes is what the player sees.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>The attributes that a lawyer has trained, under a rule. It hides while it has none.</summary>
public sealed class LawyerTrainedAttributesWidget(Label caption, WidgetList<LawyerInfoAttributeWidget, UIAttributeModel> cards)
    : BaseWidget
{
    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly List<UIAttributeModel> _rows = [];

    public IReadOnlyList<LawyerInfoAttributeWidget> AttributeWidgets => cards.Widgets;

    public bool HasAnyAttribute => _rows.Count > 0;

    public static LawyerTrainedAttributesWidget Build(LawyerAttributesWidget.WidgetSize size, bool hasDetails)
    {
        var cards = LawyerInfoAttributeWidget.BuildList(size, hasDetails);
        var caption = Caption();
        return Column(Section(caption), cards).Gap(Space.Tight).As(new LawyerTrainedAttributesWidget(caption, cards));
    }

    /// <summary>Keeps only those that come from training.</summary>
    public void SetAttributes(IEnumerable<UIAttributeModel> rows)
    {
        _rows.Clear();
        _rows.AddRange(rows.Where(row => row.Rarity == eRarity.TRAINING));
        Refresh();
    }

    /// <summary>A row that is shown already keeps its card. An equal one, made anew, gets a second.</summary>
    public void AddAttribute(UIAttributeModel row)
    {
        // UIAttributeModel is a record, so Contains would compare by value and refuse a second
        // attribute with the same figures. Comparing references keeps both.
        if (!_rows.Exists(shown => ReferenceEquals(shown, row)))
            _rows.Add(row);
        Refresh();
    }

    public void RemoveAttribute(UIAttributeModel row)
    {
        // By reference for the same reason: an equal row that stands for another attribute must
        // stay.
        _rows.RemoveAll(shown => ReferenceEquals(shown, row));
        Refresh();
    }

    public void RemoveAllAttributes() => SetAttributes([]);

    protected override void InitializeInternal()
    {
        Own(cards);
        // Clearing also runs Refresh, so the widget starts hidden.
        RemoveAllAttributes();
    }

    private void Refresh()
    {
        cards.Show(_rows);
        caption.Text = _texts.Format("UI_LAWYER_TRAINED", TextSheets.Ui, _rows.Count, _bonuses.GetMaxTrainableAttributes());
        Node.Active = HasAnyAttribute;
    }
}
