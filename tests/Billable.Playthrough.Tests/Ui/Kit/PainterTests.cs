/*
 * Checks desktop painting by its pixels. A UiPicture that lives through a whole test is compared
 * with what a new UiPainter draws of the same stage, so anything stale in the kept picture shows
 * as a difference. Repaint ticks the game before the picture catches up, and AssertFresh then
 * paints the reference at the current screen size. The last test needs no kept picture and looks
 * for a gap in the painted rows of one letter.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Desktop.Painting;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using Billable.Testing;
using SkiaSharp;

namespace Billable.Playthrough.Tests.Ui.Kit;

public sealed class PainterTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no test sees a stage that another one
    /// changed.
    /// </summary>
    private readonly TestStage _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void KeptTilesNeverShowAnythingStale()
    {
        var root = _game.Root.AddChild("Ui").Add<Canvas>().Node;
        var panel = root.AddChild("Panel").Add(new Panel { Shape = new PanelShape(30) { Shadow = 30 } });
        var label = panel
            .Node.AddChild("Label")
            .Add(
                new Label
                {
                    Text = "Overruled",
                    FontSize = 90,
                    Outline = 9,
                }
            );
        var icon = panel.Node.AddChild("Icon").Add(new Image { Sprite = "icon_star" });
        panel.Rect.Pin(Anchor.Center, new Vector2(620, 310));
        // The changes add up, each running on the state the earlier ones left. Hiding the panel
        // has to come last, since the changes to its label, icon and colour could not show after
        // it.
        Action[] changes =
        [
            () => { },
            () => label.Text = "Sustained",
            () => label.Node.SiblingIndex = 1,
            () => label.MaxVisibleCharacters = 3,
            () =>
                icon.Sprite = new Sprite("downloaded")
                {
                    Drawing =
                        """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><rect width="8" height="8" fill="red"/></svg>""",
                },
            () => icon.Grey = true,
            () =>
            {
                icon.FillMethod = FillMethod.Radial;
                icon.FillAmount = 0.5f;
            },
            () => icon.FillAmount = 0.52f,
            () => panel.Color = new Rgba(1, 0, 0),
            () => panel.Rect.AnchoredPosition = new Vector2(-400, 333),
            () => root.Group().Alpha = 0.5f,
            () => _game.Get<Screen>().Resize(450, 800),
            () => panel.Node.Active = false,
        ];

        using var picture = new UiPicture(_game.Stage);
        // An empty array equals no painted picture, so the first entry, which changes nothing,
        // passes as the first paint.
        byte[] before = [];
        foreach (var change in changes)
        {
            change();
            Repaint(picture);
            var kept = picture.Pixels.Bytes;
            AssertFresh(kept);
            // Without this check a change with no visible effect would pass the comparison above
            // while testing nothing.
            Assert.False(kept.AsSpan().SequenceEqual(before), "The change did not show.");
            before = kept;
        }
    }

    [Fact]
    public void WhatAPlateHidesIsRepaintedOnceItShows()
    {
        var root = _game.Root.AddChild("Ui").Add<Canvas>().Node;
        var label = root.AddChild("Label").Add(new Label { Text = "Overruled", FontSize = 90 });
        var plate = root.AddChild("Plate").Add(new Panel { Shape = new PanelShape(30) });
        label.Rect.Pin(Anchor.Center, new Vector2(500, 100));
        // The plate is added after the label and is larger on both sides, 900 by 500 over 500 by
        // 100 around the same centre, so it covers the text.
        plate.Rect.Pin(Anchor.Center, new Vector2(900, 500));
        using var picture = new UiPicture(_game.Stage);
        Repaint(picture);

        label.Text = "Sustained";
        Repaint(picture);
        // The new text is wholly covered, so the picture reports nothing changed.
        Assert.Empty(picture.Changed);

        // Half transparent, the plate lets the label through, and the text that was skipped before
        // has to be the new one.
        plate.Alpha = 0.5f;
        Repaint(picture);
        AssertFresh(picture.Pixels.Bytes);
    }

    [Theory]
    [InlineData(FontWeight.SemiBold)]
    [InlineData(FontWeight.ExtraBold)]
    public void TheDotOfAnIStandsClearOfItsStem(FontWeight weight)
    {
        // The width of 450 is also the row length used to cut up the bytes below.
        _game.Get<Screen>().Resize(450, 800);
        var label = _game.Root.AddChild("Ui").Add<Canvas>().Node.AddChild("Label").Add(new Label { Text = "i", Weight = weight });
        using var painter = new UiPainter(_game.Stage);
        for (label.FontSize = 26; label.FontSize < 60; label.FontSize++)
        {
            _game.Tick();
            // A pixel takes four bytes, so each chunk is one row of the screen, reduced to the
            // brightest byte in any of its channels.
            var rows = Paint(painter).Chunk(450 * 4).Select(static row => row.Max()).ToList();
            // The slice runs from the first inked row up to, but not including, the last. Rows of
            // 0, 200, 255, 10, 255, 255, 0 give 200, 255, 10, 255, whose lowest value of 10 proves
            // a gap between dot and stem.
            var letter = rows[rows.FindIndex(IsInk)..rows.FindLastIndex(IsInk)];
            Assert.True(letter.Min() < 64, $"They touch at {label.FontSize} units.");
        }

        static bool IsInk(byte shade) => shade > 127;
    }

    private void Repaint(UiPicture picture)
    {
        _game.Tick();
        picture.Repaint();
    }

    /// <summary>
    /// The largest difference of any single byte decides, so one stale pixel is enough to fail: 24
    /// passes and 25 does not.
    /// </summary>
    private void AssertFresh(byte[] kept)
    {
        using var painter = new UiPainter(_game.Stage);

        // Smoothed edges may differ by a shade where a tile's border cuts them.
        Assert.InRange(kept.Zip(Paint(painter), (a, b) => Math.Abs(a - b)).Max(), 0, 24);
    }

    private byte[] Paint(UiPainter painter)
    {
        var screen = _game.Get<Screen>();
        using var bitmap = new SKBitmap(screen.Width, screen.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        // Clearing makes the canvas transparent, so a row that nothing is drawn on reads as zero.
        canvas.Clear();
        painter.Paint(canvas);
        return bitmap.Bytes;
    }
}
