/*
 * Presents one running skill as an icon with a label, and moves itself in and out of view. SetData
 * must come before Show, as it supplies the icon, the text and the callback. Hide slides the card
 * out and then invokes that callback, which lets the owner take the card back.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>A small card for a running skill, which slides in from the left and out again. The game does not use it.</summary>
public sealed class ActiveSkillWidget : BaseWidget
{
    private const float SlideDuration = 0.4f;

    [Inject]
    private readonly UISkillAdapter _uiSkillAdapter = null!;

    private readonly Label _label = Tag().Tinted(Theme.Ink).Pinned(Anchor.Bottom);
    private Image _icon = null!;
    private Action<ActiveSkillWidget>? _onHidden;

    public SkillController? Skill { get; private set; }

    public static Node Build()
    {
        var card = new ActiveSkillWidget();
        return IconTile(card._icon = Icon(), IconSize.Normal).With(card._label).As(card).Node;
    }

    public void SetData(SkillController skill, Action<ActiveSkillWidget> onHidden)
    {
        Skill = skill;
        _onHidden = onHidden;
        _icon.Sprite = _uiSkillAdapter.GetSkillIcon(skill);
        RefreshActiveLabel();
    }

    public void RefreshActiveLabel() => _label.Text = UISkillAdapter.GetActiveString(Skill);

    public void Show() => SlideTo(0).SetEase(Ease.OutBack);

    /// <summary>
    /// The owner is told when the slide has ended, not when it begins, so the card stays its own
    /// until it is out of view.
    /// </summary>
    public void Hide() => SlideTo(-IconSize.Normal).SetEase(Ease.InBack).OnComplete(() => _onHidden?.Invoke(this));

    /// <summary>
    /// Starts the card one icon's width to the left of its place, where Hide also leaves it, so
    /// Show has a way to travel.
    /// </summary>
    protected override void InitializeInternal() => Node.Rect().AnchoredPosition = new Vector2(-IconSize.Normal, 0);

    protected override void DisposeInternal()
    {
        Node.KillTweens();
        Skill = null;
    }

    private ValueTween SlideTo(float x)
    {
        // Show and Hide move the same position, so the earlier slide has to stop before the next
        // one begins.
        Node.KillTweens();
        return Node.Rect().TweenAnchoredPosition(new Vector2(x, 0), SlideDuration);
    }
}
