/*
 * Compares the window's width in canvas units, aspect times reference height, with the wide
 * layout's threshold.
 */
using Billable.Engine.Input;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>Tells the two layouts apart.</summary>
public static class WindowShape
{
    extension(Screen screen)
    {
        public bool IsWide => screen.Aspect * CanvasScaler.DefaultReferenceSize.Y >= Widths.WideWindow;
    }
}
