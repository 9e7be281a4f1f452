using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms.Markers;

namespace Billable.Firm.Rooms.Cases;

/// <summary>A bubble with one of four alerts about a room's case.</summary>
public sealed class CaseBubbleView(Image alert) : Component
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

    public static Template Template { get; } = new(Build);

    public STATE CurrentState { get; private set; }

    public void SetData(Transform? pivot)
    {
        (CurrentState, Node.Active) = (STATE.NONE, false);
        if (pivot is not null)
            Transform.Position = pivot.Position;
    }

    public Sequence Show(STATE state)
    {
        var sequence = Restart(state);
        if (Node.Active)
            sequence.Append(Shrink());

        return sequence
            .AppendCallback(() => (alert.Sprite, Transform.LocalScale, Node.Active) = (IconOf(state), Vector3.Zero, true))
            .Append(Node.TweenScale(1, PopSeconds).SetEase(Ease.OutBack));
    }

    public Sequence Hide() => Restart(STATE.NONE).Append(Shrink()).AppendCallback(() => Node.Active = false);

    private static Node Build()
    {
        var alert = Pieces.Icon();
        var root = new Node("CaseBubble");
        root.AddChild(WorldAnchor.Over(Pieces.Bubble(alert).Node, Vector3.Zero));
        root.Add(new CaseBubbleView(alert));
        return root;
    }

    private static Sprite IconOf(STATE state) => state switch
    {
        STATE.COURT => "icon_scales",
        STATE.DOCUMENT => "icon_docs",
        STATE.FOLDER => "icon_outtray",
        _ => "icon_lawyer",
    };

    // A hide that is cut short must not finish, or it would hand the bubble back while it is being shown again.
    private Sequence Restart(STATE state)
    {
        CurrentState = state;
        Node.KillTweens();
        return Node.Sequence();
    }

    private ValueTween Shrink() => Node.TweenScale(0, PopSeconds).SetEase(Ease.InBack);
}

/// <summary>Keeps the case bubbles.</summary>
public sealed class CaseBubblesViewPool() : MarkerPool<CaseBubbleView>("CaseBubblesViews", CaseBubbleView.Template);
