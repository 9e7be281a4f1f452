/*
 * Shows a single title that slides in and out vertically.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Example;

/// <summary>What shows behind the other menus.</summary>
public sealed class ExampleMainMenu : Menu
{
    private const float Travel = 100;

    /// <summary>
    /// With a travel of 100 the title is pinned at -200 from the top, twice the distance it slides.
    /// </summary>
    protected override void BuildLayout() => this.With(Title().Says("Press 1 for the menu").Pinned(Anchor.Top, up: -2 * Travel));

    protected override Sequence ShowInternal() => CanvasGroup.AppearVertical(Travel, 0, UIAnimations.StandardDuration);

    /// <summary>
    /// Swaps the offsets of `ShowInternal`, so hiding mirrors showing.
    /// </summary>
    protected override Sequence HideInternal() => CanvasGroup.DisappearVertical(0, Travel, UIAnimations.StandardDuration);
}
