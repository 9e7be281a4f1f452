/*
 * Builds a hidden row of padlock and label, which ShowMessage fills and reveals and Hide empties
 * and conceals.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A padlock and one line on what is missing.</summary>
public sealed class AlertMessageWidget : Component
{
    private Label _label = null!;

    /// <summary>
    /// The component is attached to the row itself, so switching Node on or off takes the padlock
    /// along with the text.
    /// </summary>
    public static AlertMessageWidget Build()
    {
        var widget = new AlertMessageWidget();
        return Row(Icon("icon_lock", IconSize.Small), (widget._label = Caption().Tinted(Theme.Negative)).Flex())
            .Gap(Space.Tight)
            .Named("Alert")
            .Hidden()
            .As(widget);
    }

    public void ShowMessage(string message)
    {
        _label.Text = message;
        Node.Active = true;
    }

    public void Hide()
    {
        _label.Text = "";
        Node.Active = false;
    }
}
