/*
 * Completes a firm in either building, gives it the stars and restarts it, then checks that the
 * statistics, the reception and the reputation menu ask for nothing more.
 */
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Improvements;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

public sealed class CompleteFirmTests : FirmTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhereAllIsDoneNothingMoreIsAskedFor(int building)
    {
        Firm.GoTo(building);
        Firm.Complete();
        var rooms = Get<IZonesSystem>().Find<ZodZoneController>(static room => !room.IsTemporary).OfType<IZodImprovementZone>();
        // Adds one star for each that the improvements of all lasting rooms are worth; the sum is
        // taken once, before the first star is added.
        for (var star = rooms.Sum(static room => room.Improvements.GetImprovementStars()); star > 0; star--)
            Get<IPrestigeService>().AddStar();
        Firm.Restart();

        Open("Hud_Statistics");
        Assert.True(Game.Shows("All that can be done is done."));
        Open(Firm.Room("RECEPTION_01").Model.Id);
        Assert.False(Game.Shows("Stars bring more"));
        Open("Header_Reputation");
        Assert.True(Game.Shows("Top level"));
        Assert.False(Game.Shows("Stars to the next level"));
    }

    /// <summary>
    /// Clears the screen first, since a menu left open by the previous call could cover the target.
    /// </summary>
    private void Open(string name)
    {
        Firm.ClearTheScreen();
        Game.Tap(name);
        Firm.Play(1);
    }
}
