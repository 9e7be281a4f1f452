/*
 * Shows one alert icon in a bubble over a room and animates each change. SetData comes first, to
 * clear what an earlier use left and to bind the pivot; Show and Hide then go through Restart,
 * which sets the state and kills running tweens before a new sequence starts. CurrentState
 * therefore names the target of the animation, not what is on screen yet.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Rooms.Cases;

/// <summary>A bubble with one of four alerts about a room's case.</summary>
public sealed class CaseBubbleView(Image alert, Node face) : RoomMarker
{
    private const float PopSeconds = 0.2f;

    public enum STATE
    {
        NONE,
        COURT,
        DOCUMENT,
        FOLDER,
        LAWYER,
    }

    public STATE CurrentState { get; private set; }

    public static Node Build()
    {
        var alert = Pieces.Icon();
        var bubble = Pieces.Bubble(alert);
        return new CaseBubbleView(alert, bubble.Node).Wearing(bubble);
    }

    public void SetData(Transform? pivot)
    {
        CurrentState = STATE.NONE;
        face.Active = false;
        BindView(pivot);
    }

    public Sequence Show(STATE state)
    {
        // A visible face shrinks before its icon is swapped, so the change happens at scale zero:
        // 0.2 seconds to shrink and 0.2 to pop up. A hidden face only pops up.
        var sequence = Restart(state);
        if (face.Active)
            sequence.Append(Shrink());

        return sequence
            .AppendCallback(() =>
            {
                alert.Sprite = IconOf(state);
                face.Transform.LocalScale = Vector3.Zero;
                face.Active = true;
            })
            .Append(face.TweenScale(1, PopSeconds).SetEase(Ease.OutBack));
    }

    /// <summary>
    /// The face goes inactive only after the shrink, which tells a later Show that it need not
    /// shrink first.
    /// </summary>
    public new Sequence Hide() => Restart(STATE.NONE).Append(Shrink()).AppendCallback(() => face.Active = false);

    private static Sprite IconOf(STATE state) =>
        state switch
        {
            STATE.COURT => "icon_scales",
            STATE.DOCUMENT => "icon_gift",
            STATE.FOLDER => "icon_outtray",
            _ => "icon_lawyers",
        };

    // A hide that is cut short must not finish, or it would hand the bubble back while it is being shown again.
    private Sequence Restart(STATE state)
    {
        CurrentState = state;
        face.KillTweens();
        return face.Sequence();
    }

    private ValueTween Shrink() => face.TweenScale(0, PopSeconds).SetEase(Ease.InBack);
}

/// <summary>Keeps the case bubbles.</summary>
public sealed class CaseBubblesViewPool() : MarkerPool<CaseBubbleView>("CaseBubblesViews", new(CaseBubbleView.Build));
