/*
 * Runs the dealt menu cases at index 1, 5, 9 and so on through OpenThrough.
 */
namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <inheritdoc/>
public sealed class OpenMenuSecondShareTests : OpenMenuTest
{
    [Theory]
    [MemberData(nameof(Share), 1)]
    public void AnOpenMenuTellsTheTruth(string controller, Upheaval upheaval) => OpenThrough(upheaval, controller);
}
