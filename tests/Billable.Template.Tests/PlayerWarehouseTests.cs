/*
 * Shows that a player who owns a character not yet registered stays pending, and that resolving
 * again adds the missing one without repeating the first.
 */
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Characters;
using Billable.Templates.Players;

namespace Billable.Templates.Tests;

public sealed class PlayerWarehouseTests : ExampleTest
{
    [Fact]
    public void APlayerStaysPendingUntilAllTheirCharactersExistAndListsEachOnce()
    {
        var ada = Live<Character>("MAIN_PLAYER-ada");
        var player = new Player(new PlayerDynamicModel { OwnedCharactersId = ["MAIN_PLAYER-ada", "twin"] });
        var players = Get<IWarehouse<Player>>();
        players.Register("guest", player);

        Assert.False(players.ResolvePending());
        Assert.Equal([ada], player.OwnedCharacters);

        Get<IWarehouse<Character>>().Register("twin", ada);
        Assert.True(players.ResolvePending());
        // One entry for each owned id, though both lead to ada. Had the second pass added the
        // first id again, there would be 3.
        Assert.Equal(2, player.OwnedCharacters.Count);
    }
}
