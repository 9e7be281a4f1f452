/*
 * Drifts hints from right to left across a clipped strip, starting one every five seconds, with a
 * wording that depends on whether a skill is selected. The tick runs a cooldown down and calls
 * Spawn, which creates a label, animates it and destroys it after its crossing. SetData switches
 * the wording: it clears the hints under way and zeroes the cooldown, so that the new text sets
 * out on the next tick.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Skills;

/// <summary>A strip that hints drift across, each saying what to do next: pick a skill, or pick a room.</summary>
public sealed class VendrelSkillTooltipWidgetPool : BaseWidget
{
    private const float SpawnDelay = 5f;
    private const float CrossingDuration = 8f;
    private const float FadeDuration = 1f;
    /// <summary>
    /// The fade ends at 7 seconds, one before the crossing does. As the next hint starts at 5, two
    /// are in view for a while.
    /// </summary>
    private const float FadeOutAt = 6f;

    [Inject] private readonly Localizer _texts = null!;

    private readonly List<Label> _hints = [];
    private float _currentCooldown;
    private bool _hasSkillSelected;

    public static VendrelSkillTooltipWidgetPool Build() =>
        Layer().Named("Hints").Height(IconSize.Normal).As(new Clip()).As(new VendrelSkillTooltipWidgetPool());

    public void SetData(bool hasSkillSelected)
    {
        // An unchanged selection returns here, so repeated calls don't restart the hints.
        if (hasSkillSelected == _hasSkillSelected)
            return;
        (_hasSkillSelected, _currentCooldown) = (hasSkillSelected, 0);
        _hints.ForEach(hint => hint.Node.Destroy());
        _hints.Clear();
    }

    protected override void InitializeInternal() => SetData(false);

    protected override void TickInternal(float deltaTime)
    {
        // The cooldown begins at 0, so the first hint comes on the first tick and not after five
        // seconds.
        if ((_currentCooldown -= deltaTime) > 0)
            return;
        _currentCooldown = SpawnDelay;
        Spawn();
    }

    private void Spawn()
    {
        var hint = Heading().Tinted(Theme.Gold.WithAlpha(0)).Pinned(Anchor.Right)
            .Says(_texts.Get(_hasSkillSelected ? "UI_USE_SKILL_ROOM" : "UI_SELECT_SKILL", "UI"));
        _hints.Add(hint);
        // The distance is the strip's width at the moment of spawning, and linear easing keeps the
        // pace even.
        Node.AddChild(hint.Node).Sequence()
            .Append(hint.Rect.TweenAnchoredPosition(new Vector2(-Node.Rect().Width, 0), CrossingDuration).SetEase(Ease.Linear))
            .Join(hint.TweenAlpha(1f, FadeDuration))
            .Insert(FadeOutAt, hint.TweenAlpha(0f, FadeDuration))
            .OnComplete(() =>
            {
                // Taking the hint off the list before destroying it keeps SetData from destroying
                // it a second time.
                _hints.Remove(hint);
                hint.Node.Destroy();
            });
    }
}
