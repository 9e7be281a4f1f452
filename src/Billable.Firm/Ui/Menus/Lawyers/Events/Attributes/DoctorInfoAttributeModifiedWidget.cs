using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;

/// <summary>The attribute that comes or goes, among the others: an ordinary card with a green or red one lying over it.</summary>
public sealed class DoctorInfoAttributeModifiedWidget : BaseWidget
{
    private const float TransformSeconds = 0.5f;

    [Inject]
    private readonly UILawyerAttributesAdapter _adapter = null!;

    private LawyerInfoAttributeWidget _normal = null!;
    private Panel _mark = null!;
    private Image _icon = null!;
    private Label _value = null!;
    private Image _sign = null!;
    private bool _isGained;
    private Tween? _highlight;

    private Rgba MarkColor => _isGained ? Theme.Confirm : Theme.Alert;

    public static DoctorInfoAttributeModifiedWidget Build()
    {
        var card = new DoctorInfoAttributeModifiedWidget();
        card._normal = LawyerInfoAttributeWidget.Build(LawyerAttributesWidget.WidgetSize.Small, hasDetails: true);
        card._mark = Well(
                Row(card._icon = Icon(size: IconSize.Small), card._value = Tag().Flex(), card._sign = Icon(size: IconSize.Tiny))
                    .Gap(Space.None)
            )
            .Padded(Space.Tight)
            .Filling();
        return Column(card._normal, card._mark).Named("ModifiedAttribute").As(card);
    }

    /// <summary>The card then waits unseen for <see cref="ShowNew"/> or <see cref="ShowToRemove"/>.</summary>
    public void SetAttribute(UIAttributeModel row, eAttributeActionType actionType)
    {
        _isGained = actionType == eAttributeActionType.ADD;
        _normal.SetAttribute(row);
        _icon.Sprite = UILawyerAttributesAdapter.GetAttributeIcon(row);
        _value.Text = _adapter.GetAttributeValueFormatted(row);
        _sign.Sprite = _isGained ? "glyph_plus" : "glyph_close";
        StopHighlight();

        Node.Group().Conceal();
    }

    public void ShowNew()
    {
        SetMarked(1);
        Node.Group().Reveal();
    }

    /// <summary>A lost attribute still looks like the others at first.</summary>
    public void ShowToRemove()
    {
        SetMarked(0);
        Node.Group().Reveal();
    }

    /// <summary>A new attribute becomes one of the others, and one of the others becomes lost.</summary>
    public void TransformCard()
    {
        Node.Tween(() => _mark.Grouped().Alpha, _isGained ? 0 : 1, TransformSeconds, SetMarked);
        Node.PunchScale(0.15f, TransformSeconds);
    }

    /// <summary>Has the coloured card pulse until <see cref="StopHighlight"/>.</summary>
    public void StartHighlight()
    {
        StopHighlight();
        _highlight = _mark.Pulse(MarkColor, Theme.Gold);
    }

    public void StopHighlight()
    {
        _highlight?.Kill();
        _mark.Color = MarkColor;
    }

    public void Hide() => Node.Group().TweenAlpha(0, TransformSeconds);

    protected override void InitializeInternal() => Own(_normal);

    private void SetMarked(float amount)
    {
        _mark.Grouped().Alpha = amount;
        _normal.Grouped().Alpha = 1 - amount;
    }
}
