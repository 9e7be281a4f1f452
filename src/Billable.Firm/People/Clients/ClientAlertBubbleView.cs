/*
 * Builds and animates the bubble that shows a client's reason and the room or case concerned. Of
 * makes the template: a root node with the balloon in it. BindView hangs the root on a client,
 * then Show sets the icon and starts a tween that ends in Hide. The balloon is what gets scaled,
 * while the root is what gets switched on and off.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.People.Clients;

/// <summary>A speech bubble that pops up over a client, stays a few seconds and shrinks away.</summary>
public sealed class ClientAlertBubbleView(eClientAlert kind, Node balloon, Image room) : Component
{
    private const float PopSeconds = 0.2f;
    private const float StaySeconds = 3.5f;
    private const float IconUnits = 60;
    private const float TailHeight = 0.3f;

    public eClientAlert Kind => kind;

    public static Template Of(eClientAlert kind) =>
        new(() =>
        {
            var room = Icon(size: IconUnits);
            // Kinds without a reason icon, such as PROCEDURE, give null and leave just the room's
            // icon.
            var reason = ReasonIcon(kind) is { } sprite
                ? Row(Icon("icon_cross_face", IconUnits), Icon(sprite, IconUnits)).Gap(0)
                : null;
            var bubble = Bubble(Row(reason, room).Gap(0));
            bubble.Node.Require<StackLayout>().Padded(Space.Tight);
            var root = new Node($"{kind}Alert");
            root.AddChild(Overhead.Of(bubble, TailHeight));
            return root.Add(new ClientAlertBubbleView(kind, bubble.Node, room)).Node;
        });

    public void BindView(Node parent)
    {
        Node.SetParent(parent);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
    }

    /// <param name="procedureType">Shown by its icon, unless the bubble is about another room than an office.</param>
    /// <param name="roomIcon">That other room's.</param>
    public void Show(string procedureType, string? roomIcon)
    {
        // Without a room icon the case decides, by the last eProcedureType name that its type
        // contains: one containing just TRAFFIC gives "icon_traffic", one containing none gives
        // the scales.
        room.Sprite = roomIcon ?? IconOf(procedureType);
        Node.Active = true;
        // A sequence left over from an earlier Show would go on scaling the balloon and hide it
        // too soon.
        balloon.KillTweens();
        balloon.Transform.LocalScale = Vector3.Zero;
        // Lasts 3.9 seconds in all: 0.2 to pop up, 3.5 to stay and 0.2 to shrink.
        balloon
            .Sequence()
            .Append(balloon.TweenScale(1f, PopSeconds).SetEase(Ease.OutBack))
            .AppendInterval(StaySeconds)
            .Append(balloon.TweenScale(0f, PopSeconds).SetEase(Ease.InBack))
            .OnComplete(Hide);
    }

    public void Hide() => Node.Active = false;

    protected override void OnDisabled() => balloon.KillTweens();

    private static string? ReasonIcon(eClientAlert kind) =>
        kind switch
        {
            eClientAlert.QUEUE => "icon_queue",
            eClientAlert.SIT => "icon_chair",
            eClientAlert.TIME => "icon_hourglass",
            _ => null,
        };

    // By a part of the name, which may begin with a building's prefix.
    private static string IconOf(string procedureType) =>
        Enum.GetNames<eProcedureType>().LastOrDefault(procedureType.Contains) is { } name
            ? $"icon_{name}".ToLowerInvariant()
            : "icon_scales";
}
