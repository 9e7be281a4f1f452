using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Views;

/// <summary>The sign on a plot that can be built. A room's shows what it is for; a station's is just a small plus.</summary>
public sealed class ZoneBuildIndicator(bool isStation) : Component
{
    private const float Seconds = 0.2f;

    private static readonly PanelShape Disc = Shapes.Round with { Border = 5, BorderColor = Theme.Ink };

    private Node? _face;
    private bool _isShown;

    public void Show(ZodZoneStaticModel room)
    {
        if (_isShown)
            return;
        _face ??= PutUp(room);
        _isShown = true;
        Node.Active = true;
        _face.KillTweens();
        _face.TweenScale(1f, Seconds).SetEase(Ease.OutCubic);
    }

    public void Hide()
    {
        if (!_isShown || _face is null)
            return;
        _isShown = false;
        _face.KillTweens();
        _face.TweenScale(0f, Seconds).SetEase(Ease.InCubic).OnComplete(() => Node.Active = false);
    }

    private static Panel Plus() => Plate(Theme.Confirm, Disc).Sized(IconSize.Small).With(Icon("glyph_plus").Filling(Space.Tight));

    private static StackLayout RoomSign(ZodZoneStaticModel room)
    {
        var picture = Plate(Theme.Paper, Disc with { Shadow = 10 })
            .Sized(IconSize.Large + Space.Normal)
            .With(Icon(room.ZoneIcon).Filling(Space.Normal + 6), Plus().Pinned(Anchor.TopRight, Space.Tight));
        var name = Pill(Theme.Gold, Tag($"{room.LocalizationKey}_NAME", "ZONES").Tinted(Theme.Ink));
        name.Shape = Disc;
        return Column(picture.AlignSelf(Align.Center), name).Gap(-Space.Normal);
    }

    private Node PutUp(ZodZoneStaticModel room)
    {
        Component face = isStation ? Plus() : RoomSign(room);
        face.Transform.LocalScale = Vector3.Zero;
        var sign = Overhead.Of(face);

        // Centred on the plot, so that a tap on it lands there, and behind the bubbles of the rooms in use.
        face.Node.Parent!.Rect().Pivot = Anchor.Center;
        sign.Require<Canvas>().SortingOrder--;
        Node.AddChild(sign);
        return face.Node;
    }
}
