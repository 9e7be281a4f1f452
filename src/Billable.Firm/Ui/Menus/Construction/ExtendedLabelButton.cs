using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A price button with a picture and a word on what it buys.</summary>
public sealed class ExtendedLabelButton : BaseWidget
{
    private Image _icon = null!;
    private Label _label = null!;

    public BuyButton Button { get; private set; } = null!;

    public bool IsButtonActive { get; private set; } = true;

    public Action? OnClickEvent { get; set; }

    public static ExtendedLabelButton Build(string name)
    {
        var widget = new ExtendedLabelButton();
        return Row(widget._icon = Icon().Hidden(), widget.Button = PriceButton(name, caption: widget._label = Tag().Hidden()))
            .As(widget);
    }

    /// <summary>An empty icon or label leaves the one on show.</summary>
    public void SetData(double price, string iconName = "", string label = "")
    {
        Button.SetPrice(price);
        if (iconName.Length > 0)
        {
            _icon.Sprite = iconName;
            _icon.Node.Active = true;
        }
        if (label.Length > 0)
        {
            _label.Text = label;
            _label.Node.Active = true;
        }
        TickInternal(0);
    }

    public void SetButtonActive(bool active)
    {
        IsButtonActive = active;
        TickInternal(0);
    }

    protected override void InitializeInternal() => Wire(Button, () => OnClickEvent?.Invoke());

    protected override void TickInternal(float deltaTime) => Button.TickIf(IsButtonActive);
}
