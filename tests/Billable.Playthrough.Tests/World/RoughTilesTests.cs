/*
 * Checks which areas of the screen RoughTiles marks as rough for given boxes, seen by a camera
 * aimed at the origin. Random boxes show that nothing visible is missed, with PixelsOf projecting
 * sample points of each; a person and a box out of view show that not too much is marked. One
 * RoughTiles serves many calls, so each Find must replace the areas of the one before.
 */
using System.Numerics;
using Billable.Engine.Desktop.Rendering;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Testing;
using SkiaSharp;

namespace Billable.Playthrough.Tests.World;

public sealed class RoughTilesTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly RoughTiles _tiles = new();
    private readonly Camera _camera;

    public RoughTilesTests()
    {
        _camera = _game.Root.AddChild("Camera").Add(new Camera { FieldOfView = 60 });
        _camera.Aim(Vector3.Zero, pitch: 46, yaw: 225, distance: 30);
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(1281, 803)]
    [InlineData(450, 800)]
    public void WhateverABoxShowsIsOnRoughTiles(int width, int height)
    {
        _game.Get<Screen>().Resize(width, height);
        // The fixed seed gives the same boxes on every run.
        var dice = new Dice(1);
        var shown = 0;
        for (var i = 0; i < 300; i++)
        {
            // Up to the size of a building, and all around the camera, so that some reach behind it.
            var centre = new Vector3(dice.Range(-25f, 25f), dice.Range(0f, 25f), dice.Range(-25f, 25f));
            var size = new Vector3(dice.Range(0.1f, 3f), dice.Range(0.1f, 20f), dice.Range(0.1f, 3f));
            var box = Bounds.Around(centre, size);
            _tiles.Find([box], _camera.ViewProjection, width, height);

            // Rough and smooth areas must add up to the screen, 1,024,000 pixels at 1280 by 800.
            // An area left out or listed twice would change the sum.
            Assert.Equal(width * height, _tiles.Rough.Concat(_tiles.Smooth).Sum(area => area.Width * area.Height));
            var pixels = PixelsOf(box).ToList();
            Assert.DoesNotContain(pixels, pixel => !_tiles.Rough.Exists(area => area.Contains(pixel)));
            shown += pixels.Count;
        }

        // A box without visible pixels passes the check above unseen, so enough pixels must have
        // been tested overall.
        Assert.True(shown > 5000, "Hardly any box was in view.");
    }

    [Fact]
    public void APersonTakesFewTilesAndSomethingOutOfViewNone()
    {
        var person = Bounds.Around(new Vector3(0, 0.9f, 0), new Vector3(0.6f, 1.8f, 0.6f));
        _tiles.Find([person], _camera.ViewProjection, 1280, 800);
        // At most 12,288 pixels, and at least one, as the person stands where the camera aims.
        Assert.InRange(_tiles.Rough.Sum(area => area.Width * area.Height), 1, 12 * 32 * 32);

        _tiles.Find([Bounds.Around(_camera.Right * 30, Vector3.One)], _camera.ViewProjection, 1280, 800);
        Assert.Empty(_tiles.Rough);
    }

    /// <summary>Those under a lattice of points in the box, as far as they are on the screen.</summary>
    private IEnumerable<SKPointI> PixelsOf(Bounds box)
    {
        const int Steps = 6;
        var screen = _game.Get<Screen>();
        for (var i = 0; i < Steps * Steps * Steps; i++)
        {
            // Reads i as three digits to base 6, so each axis runs from 0 to 1 in steps of 0.2,
            // corners included: 47 gives (5, 1, 1) / 5 = (1, 0.2, 0.2).
            var share = new Vector3(i % Steps, i / Steps % Steps, i / Steps / Steps) / (Steps - 1);
            var point = _camera.WorldToScreen(box.Min + (box.Size * share));
            // WorldToScreen counts y from the bottom and the areas count it from the top, so it is
            // turned over.
            var pixel = new SKPointI((int)MathF.Floor(point.X), (int)MathF.Floor(screen.Height - point.Y));
            // A point behind the camera could still project onto the screen, so depth is checked
            // as well.
            if (point.Z > _camera.Near && new SKRectI(0, 0, screen.Width, screen.Height).Contains(pixel))
                yield return pixel;
        }
    }
}
