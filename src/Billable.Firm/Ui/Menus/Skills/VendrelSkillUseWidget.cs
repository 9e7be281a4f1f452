/*
 * Wraps a progress bar as one pip of a row, with the bar itself holding the value. Setting
 * Progress also picks the colour, so callers never set it apart.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>One pip: a charge that is held, coming back or spent.</summary>
public sealed class VendrelSkillUseWidget : Component
{
    public const float Height = 18;

    private readonly Slider _bar = ProgressBar();

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => _bar.Value;
        set
        {
            _bar.Value = value;
            // Only a full pip gets the confirm colour; at 0.99 it is still gold.
            _bar.Fill!.Color = value < 1 ? Theme.Gold : Theme.Confirm;
        }
    }

    public static VendrelSkillUseWidget Build(float width)
    {
        var pip = new VendrelSkillUseWidget();
        // Lifts the bar's minimum width, which could otherwise override a narrow pip width.
        pip._bar.Node.Element().MinWidth = 0;
        return pip._bar.Width(width).Height(Height).Pinned(Anchor.Center).Named("Pip").As(pip);
    }
}
