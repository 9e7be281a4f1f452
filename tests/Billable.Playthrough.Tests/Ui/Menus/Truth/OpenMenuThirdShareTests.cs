/*
 * Passes each controller and upheaval that the inherited Share yields for 2 to the inherited
 * OpenThrough.
 */
namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <inheritdoc/>
public sealed class OpenMenuThirdShareTests : OpenMenuTest
{
    [Theory]
    [MemberData(nameof(Share), 2)]
    public void AnOpenMenuTellsTheTruth(string controller, Upheaval upheaval) => OpenThrough(upheaval, controller);
}
