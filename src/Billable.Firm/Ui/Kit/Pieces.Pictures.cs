using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

// Icons, portraits, bars and badges.
public static partial class Pieces
{
    private const float SunburstSize = 3000;

    /// <summary>Sprites named "glyph_" are plain white, to be tinted.</summary>
    public static Image Icon(Sprite? sprite = null, float size = IconSize.Normal) =>
        Make("Icon", new Image { Sprite = sprite }).Sized(size);

    /// <summary>An icon on a tinted square, as at the start of a list row.</summary>
    public static Panel IconTile(Image icon, float size = IconSize.Large) =>
        Plate(Theme.Sky, Shapes.Tile with { Sheen = 0.45f }).Named("IconTile").Sized(size).With(icon.Filling(size / 9));

    /// <summary>A person in a frame. Recolour the result for rarity.</summary>
    public static Panel Portrait(Image face, float size = IconSize.Huge)
    {
        const float Rim = 6;
        var frame = Plate(Theme.Info, Shapes.Tile with { Sheen = 0.55f }).Named("Portrait").Sized(size);
        frame.Shape = frame.Shape with { Border = Rim, BorderColor = Theme.Ink };
        face.Sprite ??= "portrait_unknown";
        return frame.With(face.Filling(Rim));
    }

    /// <summary>A prize or a guest of honour, in slowly turning rays.</summary>
    public static StackLayout Showcase(Component subject, Rgba? glow = null)
    {
        var rays = Icon("glyph_rays").Tinted(glow ?? Theme.Gold).Filling(-Space.Loose).Named("Rays");
        rays.Node.Add(new Spin(degreesPerSecond: 14));
        return Column(rays, subject.AlignSelf(Align.Center)).Padded(Space.Loose).AlignSelf(Align.Center).Named("Showcase");
    }

    /// <summary>Faint rays that turn behind a poster, and reach across a wide window.</summary>
    public static Image Sunburst()
    {
        var rays = Icon("glyph_rays", SunburstSize).Tinted(Theme.White.WithAlpha(0.12f)).Pinned(Anchor.Center).Named("Sunburst");
        rays.Node.Add(new Spin(degreesPerSecond: 8));
        return rays;
    }

    public static Image Spinner(float size = IconSize.Large)
    {
        var spinner = Icon("glyph_spinner", size).Named("Spinner");
        spinner.Node.Add(new Spin(degreesPerSecond: 360));
        return spinner;
    }

    /// <summary>A bar from 0 to 1: slim, or tall enough for a <see cref="Tag"/> when it is given one.</summary>
    public static Slider ProgressBar(Rgba? color = null, Label? text = null)
    {
        var fill = Plate(color ?? Theme.Info, Shapes.Bar).Named("Fill");
        var track = Plate(Theme.Sand, Shapes.Round).Named("ProgressBar").With(fill, text?.Tinted(Theme.Ink));
        track.Node.Element().MinWidth = IconSize.Large;
        return track.Height(text is null ? Space.Normal : Space.Loose).Node.Add(new Slider { Fill = fill });
    }

    /// <summary>A disc that fills clockwise around an icon.</summary>
    public static Slider ProgressRing(Image icon, Rgba? color = null, float size = IconSize.Large)
    {
        var fill = Plate(color ?? Theme.Info, Shapes.Round).Named("Fill");
        fill.FillMethod = FillMethod.Radial;
        var hub = Plate(Theme.White, Shapes.Round).Filling(size / 9).With(icon.Filling(size / 9));
        return Plate(Theme.Sand, Shapes.Round)
            .Named("ProgressRing")
            .Sized(size)
            .With(fill, hub)
            .Node.Add(new Slider { Fill = fill });
    }

    /// <summary>Sets a piece on a bar, such as a prize at the point where it is won.</summary>
    public static T Milestone<T>(float progress, T marker)
        where T : Component
    {
        var rect = marker.Pinned(Anchor.Center).Node.Rect();
        rect.AnchorMax = Anchor.Center with { X = progress };
        rect.AnchorMin = rect.AnchorMax;
        return marker;
    }

    /// <summary>A red count on the top right corner of its parent.</summary>
    public static Panel Badge(Label count)
    {
        var row = Row(count).Justified(Align.Center).Padded(new Insets(Space.Tight + 2, 0));
        var badge = Surface("Badge", Theme.Alert, Shapes.Round with { Border = 4, BorderColor = Theme.White }, row);
        badge.Node.Element().MinWidth = IconSize.Small;
        return badge.Height(IconSize.Small).Pinned(Anchor.TopRight, Space.Tight * 1.5f, Space.Normal);
    }
}
