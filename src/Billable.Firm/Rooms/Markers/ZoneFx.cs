/*
 * Pops up an icon with an optional text, lets it rise and fades it out. ShowMoney and ShowHearts
 * both go through Play, which resets the face and starts three tweens on it. The face sits inside
 * the marker and is hidden by itself when the fade ends, so the marker's own node stays active.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>A reward that pops up over a room, drifts upwards and fades.</summary>
public sealed class ZoneFx : RoomMarker
{
    private const float PopSeconds = 0.25f;
    private const float RiseSeconds = 1.6f;
    private const float FadeSeconds = 0.4f;
    private const float Rise = 240;

    [Inject]
    private readonly Localizer _texts = null!;

    private CanvasGroup _face = null!;
    private Image _icon = null!;
    private Label _amount = null!;

    public static Node Build()
    {
        var fx = new ZoneFx();
        fx._face = Row(fx._icon = Icon(), fx._amount = Title().Outlined().Tinted(Theme.Gold))
            .Gap(Space.Tight / 2)
            .Grouped()
            .Hidden();
        return fx.Wearing(fx._face);
    }

    public void ShowMoney(double amount) =>
        Play("icon_money", $"+{(amount < 100 ? amount.ToDotSeparated() : amount.ToShortUnitWithUnits(_texts))}");

    public void ShowHearts() => Play("icon_heart", "");

    /// <summary>
    /// Stops a reward in mid-flight and hides its face, so that a marker enabled again does not
    /// show the remains of the last one.
    /// </summary>
    protected override void OnDisabled()
    {
        _face.Node.KillTweens();
        _face.Node.Active = false;
    }

    private void Play(Sprite icon, string text)
    {
        var face = _face.Node;
        // An earlier reward may still be running, and its fade would hide the new one when it
        // completed. Killing it comes before the alpha, scale and position are put back to their
        // start.
        face.KillTweens();
        _icon.Sprite = icon;
        _amount.Text = text;
        _face.Alpha = 1;
        face.Active = true;
        face.Transform.LocalScale = Vector3.Zero;
        face.Rect().AnchoredPosition = Vector2.Zero;
        face.TweenScale(1f, PopSeconds).SetEase(Ease.OutBack);
        face.Rect().TweenAnchoredPosition(new Vector2(0, Rise), RiseSeconds);
        // The fade waits 1.6 - 0.4 = 1.2 seconds, so it ends together with the rise.
        _face.TweenAlpha(0, FadeSeconds).SetDelay(RiseSeconds - FadeSeconds).OnComplete(() => face.Active = false);
    }
}

/// <inheritdoc/>
public sealed class ZoneFxPool() : MarkerPool<ZoneFx>("ZoneEffects", new(ZoneFx.Build));
