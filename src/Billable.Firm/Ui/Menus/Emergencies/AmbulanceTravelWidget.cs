/*
 * Moves one vehicle's icon along its lane by the progress of its trip. Each tick shows or hides
 * the node, settles the direction and places the icon, while Turn changes what depends on the
 * direction: the facing, the badge and the load. The position is worked out anew from the progress
 * and not added up, so uneven ticks cause no drift.
 */
using System.Numerics;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>One vehicle on its lane: out in the first half of its trip, and back with its clients in the second.</summary>
public sealed class AmbulanceTravelWidget(AmbulanceController ambulance) : BaseWidget
{
    private const float Size = IconSize.Normal + Space.Normal;
    private const float BounceHeight = 4;
    private const float BouncesPerSecond = 3;

    private Image _icon = null!;
    private Panel _loadBadge = null!;
    private Label _load = null!;

    public bool IsReturning { get; private set; }

    public static AmbulanceTravelWidget Build(AmbulanceController ambulance, Sprite icon)
    {
        var widget = new AmbulanceTravelWidget(ambulance) { _icon = Icon(icon).Filling(), _load = Tag() };
        widget._loadBadge = Badge(widget._load)
            .Tinted(Theme.Confirm)
            .Pinned(Anchor.TopRight, Space.Normal, Space.Normal)
            .Hidden();
        var rect = Layer(widget._icon, widget._loadBadge).Named("Vehicle").Hidden();
        rect.Pin(Anchor.BottomLeft, new Vector2(Size)).Pivot = Anchor.Bottom;
        return rect.As(widget);
    }

    protected override void TickInternal(float deltaTime)
    {
        Node.Active = ambulance.Model.Traveling;
        if (!Node.Active)
        {
            // Resets the hidden vehicle to outbound, so its next trip starts facing forward and
            // without the badge.
            Turn(isReturning: false);
            return;
        }

        // Progress is 0 again while the vehicle parks, when it must not turn round.
        var progress = ambulance.Travel.Progress;
        if (progress > 0)
            Turn(isReturning: progress >= 0.5f);

        var rect = Node.Rect();
        // The share of the lane covered, rising and then falling: progress 0.25 gives 0.5, 0.5
        // gives 1 at the far end, and 0.75 gives 0.5 again on the way back.
        var distance = 2 * Math.Min(progress, 1 - progress);
        // The absolute value turns each half wave into a hop, so the icon never sinks below its
        // lane; that makes three hops a second, each up to 4 high.
        var bounce = BounceHeight * MathF.Abs(MathF.Sin(TimeElapsed * BouncesPerSecond * MathF.PI));
        rect.AnchoredPosition = new Vector2(distance * rect.Parent!.Width, bounce);
    }

    private void Turn(bool isReturning)
    {
        // Called on nearly every tick, so it acts only when the direction flips. The load text is
        // therefore written at the turn and not on each tick.
        if (isReturning == IsReturning)
            return;

        IsReturning = isReturning;
        _icon.Transform.LocalScale = new Vector3(isReturning ? -1 : 1, 1, 1);
        _loadBadge.Node.Active = isReturning;
        _load.Text = $"<sprite=icon_clients> {ambulance.Load.ToDotSeparated()}";
    }
}
