/*
 * Draws what remains of one skill's effect on one zone as a ring. Show pops the badge up or, if it
 * is already up, moves the ring to the new remainder; Hide shrinks it away and Drain follows a
 * timed cast. Each reads the remainder afresh from the skill's activations, and IsVisible decides
 * which of them has anything to do.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>A skill's icon in a ring that empties as its cast is used up, with a notch between each two charges.</summary>
public sealed class ZoneSkillWidget(SkillController skill, string zoneId) : Component
{
    private const float Size = 108;
    private const float PopSeconds = 0.2f;
    private const float DrainSeconds = 1;
    private const float DrainSteps = 120;

    /// <summary>More notches than this would hide the ring.</summary>
    private const int MostNotches = 12;

    private Slider _ring = null!;
    private UiRect _notches = null!;
    private Tween? _draining;

    public SkillController Skill => skill;

    public bool IsVisible { get; private set; }

    private float Remaining => skill.Activations.RemainingEffectOnZone(zoneId);

    public static ZoneSkillWidget Build(SkillController skill, string zoneId)
    {
        var badge = new ZoneSkillWidget(skill, zoneId) { _notches = Layer() };
        badge._ring = ProgressRing(Icon(skill.Model.StaticModel.IconName), Theme.Premium, Size).With(badge._notches);
        badge._notches.Node.SiblingIndex = 1;
        // Starts at nothing, so that the first Show has something to scale up from.
        badge._ring.Transform.LocalScale = Vector3.Zero;
        return badge._ring.As(badge);
    }

    public void Show()
    {
        // A drain still running would go on writing its own values to the ring.
        _draining?.Kill();
        // Only a loss on a visible badge is animated, such as 0.75 to 0.5 after a charge is used.
        // A refill, or a badge just appearing, jumps to its value.
        if (IsVisible && _ring.Value > Remaining)
        {
            _draining = Node.Tween(_ring.Value, Remaining, DrainSeconds, value => _ring.Value = value).SetEase(Ease.OutBack);
            return;
        }

        _ring.Value = Remaining;
        if (IsVisible)
            return;
        Node.Active = true;
        IsVisible = true;
        ConfigureSeparators();
        // Stops the shrinking of a Hide that has not finished, whose completion would switch the
        // node off again.
        Node.KillTweens();
        Node.TweenScale(1f, PopSeconds).SetEase(Ease.OutBack);
    }

    public void Hide()
    {
        if (!IsVisible)
            return;
        // Cleared before the shrinking ends, so that a Show in the meantime pops the badge up
        // again.
        IsVisible = false;
        Node.KillTweens();
        Node.TweenScale(0f, PopSeconds).SetEase(Ease.InBack).OnComplete(() => Node.Active = false);
    }

    public void Drain()
    {
        // Charges change only by steps, which Show animates, so only timed casts are followed
        // here. Steps of 1/120 spare the ring tiny changes: 0.52 gives 62.4, so 62/120.
        if (IsVisible && skill.Activations.Find(zoneId) is TimeSkillActivation)
            _ring.Value = MathF.Round(Remaining * DrainSteps) / DrainSteps;
    }

    private void ConfigureSeparators()
    {
        // Walks a copy, as the loop destroys the children it goes through.
        foreach (var old in _notches.Node.Children.ToArray())
            old.Destroy();
        // Timed casts, and those of more than 12 charges, count as 0 and get no notches.
        var charges = skill.Activations.Find(zoneId) is ChargesSkillActivation { MaximumCharges: <= MostNotches } cast
            ? cast.MaximumCharges
            : 0;
        // Begins at 1, so four charges give three spokes, at 90, 180 and 270 degrees, and a single
        // charge gives none.
        for (var i = 1; i < charges; i++)
        {
            var spoke = Layer(Plate(Theme.White, Shapes.Round).Width(4).Height(Size / 2).Pinned(Anchor.Top));
            spoke.Transform.LocalRotation = Transform.Euler(0, 0, 360f / charges * i);
            _notches.With(spoke);
        }
    }
}
