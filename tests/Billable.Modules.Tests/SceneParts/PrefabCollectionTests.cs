/*
 * Checks that PrefabCollectionLoader keeps one piece under its room at a time, and that
 * PrefabFolderData splits a folder's names into a prefix and suffixes. Two templates registered
 * under `Rooms/` serve both tests.
 */
using Billable.Engine.Tree;
using Billable.Modules.SceneParts;
using Billable.Testing;

namespace Billable.Modules.Tests.SceneParts;

public sealed class PrefabCollectionTests : IDisposable
{
    private readonly TestStage _game = new();

    public PrefabCollectionTests()
    {
        foreach (var name in new[] { "LEVEL_01", "LEVEL_02" })
            _game.Get<Resources>().Add($"Rooms/{name}", new Template(() => new Node("Copy")));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With or without the closing slash and underscore, both rows must lead to names such as
    /// `Rooms/LEVEL_03`.
    /// </summary>
    [Theory]
    [InlineData("Rooms", "LEVEL")]
    [InlineData("Rooms/", "LEVEL_")]
    public void OnePieceStandsAtATime(string folder, string prefix)
    {
        var room = _game.Root.AddChild("Room");
        var placedByHand = room.AddChild("LEVEL_07");
        var loader = new PrefabCollectionLoader(folder, prefix, room);
        Assert.Same(placedByHand, loader.Load("07"));

        // Both requests are made before a tick, and the later one must win, replacing the
        // hand-placed piece too.
        loader.LoadAsync("01");
        loader.LoadAsync("02");
        _game.Tick(3);
        Assert.Equal("LEVEL_02", Assert.Single(room.Children).Name);

        Assert.Null(loader.Load("03"));
        Assert.Contains("Rooms/LEVEL_03", Assert.Single(_game.Log.TakeErrors()));
    }

    [Fact]
    public void AListingLeavesTheLeadingZeroToTheSuffixes()
    {
        var listing = new PrefabFolderData(_game.Get<Resources>());

        listing.OnFolderChanged("Rooms");

        Assert.Equal("LEVEL_", listing.PrefabsPrefix);
        Assert.Equal(["01", "02"], listing.PrefabNames);
    }
}
