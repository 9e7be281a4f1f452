/*
 * Joins a price button to an optional icon and caption, and leaves the meaning of a click to its
 * host. Build creates the parts with icon and caption hidden, SetData fills in those it is given,
 * and SetButtonActive switches the button through its ForceDisable flag. A click runs whatever
 * action OnClickEvent holds at that moment.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Assets;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A price button with a picture and a word on what it buys.</summary>
public sealed class ExtendedLabelButton : BaseWidget
{
    [Inject]
    private readonly IAssetProvider _assets = null!;

    private Image _icon = null!;
    private Label _label = null!;

    public DeactivableBuyButton Button { get; private set; } = null!;

    public bool IsButtonActive => !Button.ForceDisable;

    /// <summary>
    /// Looked up at the time of the click, so it can be set or replaced after the widget is
    /// initialised. With null, a click does nothing.
    /// </summary>
    public Action? OnClickEvent { get; set; }

    public static ExtendedLabelButton Build(string name)
    {
        var widget = new ExtendedLabelButton();
        // The caption is created inside the call because it belongs to the button, while the
        // widget keeps a reference to fill it later.
        widget.Button = PriceButton(new DeactivableBuyButton(), name, caption: widget._label = Tag().Hidden());
        return Row(widget._icon = Icon().Hidden(), widget.Button).As(widget);
    }

    /// <summary>An empty icon or label leaves the one on show; an unknown icon hides it.</summary>
    public void SetData(double price, string iconName = "", string label = "")
    {
        Button.SetPrice(price);
        if (iconName.Length > 0)
        {
            _icon.Sprite = _assets.ProvideResourceByName<Sprite>(iconName);
            _icon.Node.Active = _icon.Sprite is not null;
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
        Button.ForceDisable = !active;
        TickInternal(0);
    }

    protected override void InitializeInternal() => Wire(Button, () => OnClickEvent?.Invoke());

    protected override void TickInternal(float deltaTime) => Button.Tick(deltaTime);
}
