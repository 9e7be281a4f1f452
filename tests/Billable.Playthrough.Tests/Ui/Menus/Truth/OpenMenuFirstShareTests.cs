/*
 * Runs the dealt menu cases at index 0, 4, 8 and so on through OpenThrough.
 */
namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <inheritdoc/>
public sealed class OpenMenuFirstShareTests : OpenMenuTest
{
    [Theory]
    [MemberData(nameof(Share), 0)]
    public void AnOpenMenuTellsTheTruth(string controller, Upheaval upheaval) => OpenThrough(upheaval, controller);
}
