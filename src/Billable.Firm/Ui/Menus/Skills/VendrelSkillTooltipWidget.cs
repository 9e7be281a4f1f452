using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A strip that a hint keeps drifting across, saying what to do next: pick a skill, or pick a room.</summary>
public sealed class VendrelSkillTooltipWidget : BaseWidget
{
    private const float CrossingDuration = 5f;
    private const float FadeDuration = 0.5f;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _hint = Heading().Tinted(Theme.Gold).Pinned(Anchor.Right);
    private Sequence? _crossing;
    private bool _hasSkillSelected;

    public static VendrelSkillTooltipWidget Build()
    {
        var strip = new VendrelSkillTooltipWidget();
        return Layer(strip._hint).Named("Hints").Height(IconSize.Normal).As(strip);
    }

    public void SetData(bool hasSkillSelected)
    {
        if (hasSkillSelected != _hasSkillSelected)
            _crossing?.Complete();
        _hasSkillSelected = hasSkillSelected;
    }

    protected override void TickInternal(float deltaTime)
    {
        if (_crossing is { IsActive: true })
            return;
        _hint.Text = _texts.Get(_hasSkillSelected ? "UI_USE_SKILL_ROOM" : "UI_SELECT_SKILL", TextSheets.Ui);
        _hint.Alpha = 0;
        _hint.Rect.AnchoredPosition = Vector2.Zero;
        var leftEnd = new Vector2(Math.Min(_hint.Rect.Width - Node.Rect().Width, 0), 0);
        _crossing = Node.Sequence()
            .Append(_hint.Rect.TweenAnchoredPosition(leftEnd, CrossingDuration).SetEase(Ease.Linear))
            .Join(_hint.TweenAlpha(1f, FadeDuration))
            .Insert(CrossingDuration - FadeDuration, _hint.TweenAlpha(0f, FadeDuration));
    }
}
