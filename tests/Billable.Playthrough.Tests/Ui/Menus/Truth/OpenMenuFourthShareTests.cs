/*
 * Runs the dealt menu cases at index 3, 7, 11 and so on through OpenThrough.
 */
namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <inheritdoc/>
public sealed class OpenMenuFourthShareTests : OpenMenuTest
{
    [Theory]
    [MemberData(nameof(Share), 3)]
    public void AnOpenMenuTellsTheTruth(string controller, Upheaval upheaval) => OpenThrough(upheaval, controller);
}
