/*
 * Shows the details of one skill and owns the menu's selection, which other code reads through
 * SelectedSkill. SetData selects, switches or clears, Refresh writes the texts and icon, and the
 * tick keeps the countdown and the pips moving. Hide drops the selection at once but lets the card
 * shrink before its node is switched off.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>The card over the skills menu that describes the selected skill. It holds the selection.</summary>
public sealed class VendrelSkillInfoPopup : BaseWidget
{
    private const float ScaleDuration = 0.25f;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly UISkillAdapter _adapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private VendrelSkillUsesWidgetPool _usesPool = null!;
    private Image _icon = null!;
    private Label _nameLabel = null!;
    private Label _levelLabel = null!;
    private Label _descriptionLabel = null!;
    private StackLayout _timeContainer = null!;
    private TimeLabel _timeLabel = null!;

    public SkillController? SelectedSkill { get; private set; }

    /// <summary>It stands on the top edge of its parent.</summary>
    public static VendrelSkillInfoPopup Build()
    {
        var popup = new VendrelSkillInfoPopup
        {
            _usesPool = VendrelSkillUsesWidgetPool.Build(IconSize.Large, startsAtLeft: true),
        };
        popup._timeLabel = Tag().Tinted(Theme.Ink).As(new TimeLabel());
        popup._timeContainer = Row(Icon("icon_clock", IconSize.Tiny), popup._timeLabel).Gap(Space.Tight);
        var card = ListRow(
            IconTile(popup._icon = Icon()),
            Lines(
                Fact(popup._nameLabel = Heading(), Pill(Theme.Navy, popup._levelLabel = Tag())),
                popup._descriptionLabel = Caption(),
                Row(popup._usesPool.Flex(), popup._timeContainer).Height(IconSize.Tiny)
            )
        );
        card.Shape = Shapes.Floating;
        card.RaycastTarget = true;
        // The bottom pivot sits near the parent's top edge, so the card extends upwards from there
        // and also scales from that point.
        card.Width(Widths.Popup).Pinned(Anchor.Top, 0, Space.Loose + Space.Tight).Rect.Pivot = Anchor.Bottom;
        return card.Named("SkillInfo").As(popup);
    }

    public void SetData(string skillId)
    {
        // An id that finds no skill and the id already selected both end here, which is what makes
        // a second tap on a button deselect it.
        if (_skills.Find(skillId) is not { } skill || skill == SelectedSkill)
        {
            Hide();
            return;
        }

        // Only opening from nothing plays the pop; switching between two skills leaves the card
        // standing. The old tweens are killed first, because a shrink still running would
        // otherwise end by switching the reopened card off.
        if (SelectedSkill is null)
        {
            Node.KillTweens();
            Node.Active = true;
            Node.TweenScale(1f, ScaleDuration).SetEase(Ease.OutBack);
        }

        // This must follow the null check above, which tells opening from switching, and precede
        // Refresh, which reads it.
        SelectedSkill = skill;
        Refresh();
    }

    public void Refresh()
    {
        if (SelectedSkill is not { } skill)
            return;
        _usesPool.SetData(skill);
        _icon.Sprite = _adapter.GetSkillIcon(skill);
        _nameLabel.Text = _adapter.GetSkillName(skill);
        _levelLabel.Text = _texts.Format("UI_LEVEL_X", TextSheets.Ui, skill.Level);
        _descriptionLabel.Text = _adapter.GetSkillDescription(skill);
        // Fills the timer and pips now instead of leaving old values until the next tick. The tick
        // ignores its delta, so 0 does no harm.
        TickInternal(0);
    }

    public void Hide()
    {
        // With the selection gone, Refresh and the tick return early, so the card keeps its last
        // contents while it shrinks.
        SelectedSkill = null;
        Node.KillTweens();
        Node.TweenScale(0f, ScaleDuration).SetEase(Ease.InBack).OnComplete(() => Node.Active = false);
    }

    protected override void InitializeInternal()
    {
        SelectedSkill = null;
        Node.Active = false;
        Transform.LocalScale = Vector3.Zero;
    }

    protected override void TickInternal(float deltaTime)
    {
        if (SelectedSkill is not { } skill)
            return;
        // The timer shows only while a charge is missing: at 2 of 3 it is visible, at 3 of 3 it is
        // hidden.
        _timeContainer.Node.Active = skill.Charges < skill.Model.MaxCharges;
        _timeLabel.Show(skill.Cooldown);
        _usesPool.Refresh();
    }
}
