/*
 * Plays the firm until people reach a door, a bell or a building site, then reads the scene nodes
 * to see what moved or changed colour. Moments are awaited with PlayUntil rather than fixed times,
 * since a client's walk has no set length, and the limits stop a test that would otherwise wait
 * for ever.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.World.Scenery;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>What moves in the buildings as people go about their work.</summary>
public sealed class DoorTests : FirmTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void DoorsOpenForAClientAndShutBehindThemAndTheLightChangesIndoors(int building)
    {
        Firm.GoTo(building);
        Firm.OpenForBusiness();
        Firm.PlayUntil(() => Get<ClientsSystem>().NumberOfClients > 0);
        var client = Get<ClientsSystem>().Clients[0].View!;
        var body = client.VisualHolder.Find<MeshView>(includeInactive: true)!;
        Assert.Equal(Rgba.White, body.Tint);

        // The rooms are in the order the client reaches them, reception first.
        foreach (var room in new[] { "RECEPTION_01", "OFFICEROOM_TRAFFIC_01" })
        {
            var door = Assert.Single(Firm.Room(room).View!.Rig.Doors);
            var leaf = door.Find("LeftLeaf")!.Transform;
            // The closed position is noted before the client comes near, as both later checks
            // compare the leaf with it.
            var shut = leaf.WorldMatrix;

            Firm.PlayUntil(() => Vector3.Distance(client.Position, door.Transform.Position) < 1.2f, limitSeconds: 90);
            Firm.Play(0.3);
            Assert.NotEqual(shut, leaf.WorldMatrix);

            // The match is exact, so the leaf has to return fully to its closed position.
            Firm.PlayUntil(() => leaf.WorldMatrix == shut, limitSeconds: 30);
            Assert.Equal(Viewpoint.Lamplight, body.Tint);
        }
    }

    [Fact]
    public void ABoothsBellRingsForEachClientAndFallsStill()
    {
        Firm.OpenForBusiness();
        var bell = Assert.Single(Firm.Room("RECEPTION_BOOTH_01").View!.LinkedAnimators);
        // The chime is inactive until the bell rings, so the search has to include inactive nodes.
        var chime = bell.Node.Find("bellChime", includeInactive: true)!;

        Firm.PlayUntil(() => chime.Active, limitSeconds: 90);
        Assert.True(Firm.Room<ReceptionBoothController>("RECEPTION_BOOTH_01").HasClient);

        Firm.Play(1);
        Assert.False(chime.Active);
    }

    [Fact]
    public void BuildersWorkByLamplightInARoomThatHasNoDoorYet()
    {
        var room = Firm.Room("PARALEGALROOM_01");
        // The build is started on the room itself, without the menu or a payment, so a team has to
        // be sent to it by hand.
        room.Build.LevelUp();
        var team = Get<IBuildersService>().AnyIdle!;

        Get<IBuildersService>().PutToWork(team, room);
        Firm.Play(1);

        Assert.Equal(Viewpoint.Lamplight, team.View.Node.Find<MeshView>()!.Tint);
        Assert.False(room.View!.Rig.Doors[0].Active);
    }
}
