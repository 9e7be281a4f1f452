using Billable.Engine.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit;

/// <summary>The parts of a sheet or popup, for the few menus that adjust them.</summary>
/// <param name="Backdrop">Lies over the world. Clear its <c>RaycastTarget</c> to leave the world tappable.</param>
public sealed record Frame(Panel Backdrop, Panel Window, ButtonBase? CloseButton);
