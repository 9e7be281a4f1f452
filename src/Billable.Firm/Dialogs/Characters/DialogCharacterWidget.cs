/*
 * Shows one speaker of a dialog and animates the entry, the change of expression, the talking and
 * the exit. DialogPopupCharactersContent takes a widget from its pool, calls SetOnEntryPoint once,
 * then Refresh for every new state, and finally Hide, whose callback returns it to the pool.
 * Movement and fading share one sequence, which each new move replaces. OnUpdate works separately
 * from that: it picks the face and the nod from the time spent speaking.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Figures;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Dialogs.Characters;

/// <summary>One character behind the message box: bright and in front when in focus, dim and smaller when not.</summary>
public sealed class DialogCharacterWidget(Image image, Panel halo) : UiComponent
{
    private const float Side = 600;
    private const float HaloSide = 492;
    private const float Seconds = 0.2f;
    private const float UnfocusedScale = 0.95f;
    private const float SyllablesPerSecond = 4;
    private const float NodHeight = 8;

    [Inject]
    private readonly ContentFolder _content = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private Sequence? _showSequence;
    /// <summary>
    /// Both are null when the cast lacks the character or the expression, and the image then has no
    /// sprite.
    /// </summary>
    private (Sprite? Resting, Sprite? Speaking) _faces;
    /// <summary>
    /// Syllables mouthed since the current speech began. The fraction picks the face.
    /// </summary>
    private float _syllables;

    public DialogCharacterData? CurrentData { get; private set; }

    /// <summary>A line is being typed. Only a character in focus mouths it.</summary>
    public bool IsSpeaking { get; set; }

    public static Node Build()
    {
        var image = Pieces.Make("Figure", new Image());
        // Without it a figure is lost against the building, which is drawn in the same style.
        var halo = Pieces.Plate(Theme.Sky, Shapes.Round with { Border = 9, BorderColor = Theme.White, Shadow = 18 });
        halo.Rect.Pin(Anchor.Bottom, new Vector2(HaloSide), new Vector2(0, -Space.Normal));
        var widget = Pieces.Layer(halo, image).Named("DialogCharacter").As(new DialogCharacterWidget(image, halo));
        widget.Rect.Pin(Anchor.Bottom, new Vector2(Side));
        return widget.Node;
    }

    /// <summary>
    /// Prepares a widget that may have been used before: a leftover tween would pull it away from
    /// the entry point. The flip is set at once, as Refresh would otherwise tween the width from 1
    /// to -1 and visibly turn the figure over.
    /// </summary>
    public void SetOnEntryPoint(Vector2 entryPoint, bool flipped)
    {
        _showSequence?.Kill();
        Rect.AnchoredPosition = entryPoint;
        Node.Group().Alpha = 0;
        Transform.LocalScale = new Vector3(flipped ? -1 : 1, 1, 1);
    }

    public void Refresh(DialogCharacterData data, Vector2 alignmentPoint)
    {
        // The sign mirrors only the x axis, so a flipped character out of focus ends at (-0.95,
        // 0.95, 0.95).
        var scale = data.Focus ? 1 : UnfocusedScale;
        MoveTo(alignmentPoint + data.Offset, alpha: 1)
            .Join(image.TweenColor(data.Focus ? Theme.White : Theme.Mist, Seconds))
            .Join(halo.TweenColor(data.Focus ? Theme.Sky : Theme.Slate, Seconds))
            .Join(Node.TweenScale(new Vector3(data.Flipped ? -scale : scale, scale, scale), Seconds));
        Node.SiblingIndex = data.Focus ? int.MaxValue : 0;
        CurrentData = data;
        ShowExpression(data);
    }

    public void Hide(Vector2 exitPoint, Action onComplete)
    {
        // A leaving widget is no longer among the active ones, so the popup's IsSpeaking would not
        // reach it any more.
        IsSpeaking = false;
        MoveTo(exitPoint, alpha: 0).AppendCallback(onComplete);
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Back to 0 as soon as speech or focus ends, which gives the resting face and no nod.
        _syllables = IsSpeaking && CurrentData is { Focus: true } ? _syllables + deltaTime * SyllablesPerSecond : 0;
        // At 4 syllables a second each lasts 0.25 s, with the resting face for the first half and
        // the speaking face for the second.
        image.Sprite = _syllables % 1 > 0.5f ? _faces.Speaking : _faces.Resting;
        // One nod spans two syllables: the offset is 0 at 0, 8 at 1 and 0 again at 2, so it takes
        // half a second.
        image.Rect.AnchoredPosition = new Vector2(0, MathF.Abs(MathF.Sin(_syllables * MathF.PI / 2)) * NodHeight);
    }

    private void ShowExpression(DialogCharacterData data)
    {
        var cast = DialogCast.Of(_content);
        _faces = default;
        if (cast.Characters.ContainsKey(data.CharacterId) && cast.Expressions.TryGetValue(data.Expression, out var expression))
        {
            _faces = (SpriteOf(expression.Face), SpriteOf(expression.Speaking));
            if (data.Focus && expression.Voices.Length > 0)
                _sounds.PlaySound(_dice.Pick(expression.Voices));
        }

        // Shown now, without waiting for the next update to replace the former face.
        image.Sprite = _faces.Resting;

        Sprite SpriteOf(Mood face) => new(SpeakerPortraits.NameOf(data.CharacterId, data.Expression, face));
    }

    /// <summary>
    /// Returns the running sequence so that callers can extend it: Refresh joins colours and scale
    /// to the move, and Hide appends its callback after it.
    /// </summary>
    private Sequence MoveTo(Vector2 point, float alpha)
    {
        _showSequence?.Kill();
        _showSequence = Node.Sequence()
            .SetRealTime()
            .Append(Rect.TweenAnchoredPosition(point, Seconds))
            .Join(Node.Group().TweenAlpha(alpha, Seconds));
        return _showSequence;
    }
}
