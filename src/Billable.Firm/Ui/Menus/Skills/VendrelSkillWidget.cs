/*
 * Draws one skill as a button with its pips underneath, and reports taps to the listener by skill
 * id. Build makes the nodes, SetData binds a skill, and Refresh then runs repeatedly with the
 * current selection. Refresh moves the pips each time, but restyles the rest only when the state
 * remembered in _shown differs.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Hud;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>One skill's button, with its level and charges.</summary>
public sealed class VendrelSkillWidget : BaseWidget
{
    private const float Side = 114;
    private const float PipWidth = 30;

    [Inject]
    private readonly IVendrelSkillUIEventsListener _listener = null!;

    [Inject]
    private readonly UISkillAdapter _adapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly TextLocalize _name = new("", UISkillAdapter.SKILLS_SHEET);
    private SkillController _skill = null!;
    private VendrelSkillUsesWidgetPool _usesWidget = null!;
    private ButtonBase _button = null!;
    private HoverName _hoverName = null!;
    private Image _icon = null!;
    private Image _lockImage = null!;
    private Panel _levelContainer = null!;
    private Label _levelText = null!;
    /// <summary>
    /// What was last drawn, or null to force the next Refresh to draw. The language is included
    /// because the level text is formatted from a localised string.
    /// </summary>
    private (bool IsSelected, bool HasCharge, int Level, LanguageCode Language)? _shown;

    public static Node Build()
    {
        var widget = new VendrelSkillWidget
        {
            _icon = Icon(),
            _levelText = Tag(),
            _usesWidget = VendrelSkillUsesWidgetPool.Build(PipWidth),
        };
        var tile = Plate(Theme.Sky, Shapes.Button)
            .Sized(Side)
            .With(
                widget._icon.Filling(new Insets(Space.Tight, Space.Tight / 2, Space.Tight, Space.Tight + 6)),
                widget._lockImage = Icon("icon_lock", IconSize.Tiny).Pinned(Anchor.TopRight, 6, Space.Tight),
                widget._levelContainer = Badge(widget._levelText)
                    .Tinted(Theme.Navy)
                    .Height(IconSize.Tiny)
                    .Pinned(Anchor.Top, 0, Space.Normal + 6)
            );
        widget._button = Tappable("SkillButton", tile);
        // The hover label is driven by _name, so SetData only has to change the key there.
        widget._hoverName = HoverName.AddOver(widget._button, Tag().Do(label => label.As(widget._name)));
        return Column(widget._button, widget._usesWidget)
            .Gap(Space.Tight)
            .Width(Side)
            .Padded(new Insets(0, Space.Normal, 0, 0))
            .As(widget)
            .Node;
    }

    public void SetData(SkillController skill)
    {
        _skill = skill;
        // Without this, a widget given another skill in the same state, say both unselected,
        // charged and at level 1, would skip its restyling.
        _shown = null;
        _usesWidget.SetData(skill);
        Node.Name = $"{skill.Id}_SkillWidget";
        _button.Node.Name = $"{skill.Id}_SkillButton";
        _icon.Sprite = _adapter.GetSkillIcon(skill);
        _name.Key = UISkillAdapter.GetSkillNameKey(skill);
        _name.Localize();
        // Comes last, as it reads the skill and the pips bound above.
        Refresh(selected: null);
    }

    public void Refresh(SkillController? selected)
    {
        // Runs before the early return, because a charge coming back fills its pip while the
        // compared state stays the same.
        _usesWidget.Refresh();
        var isSelected = selected == _skill;
        var hasCharge = _skill.Charges > 0;
        var isUnlocked = _skill.Model.IsUnlocked;
        if (_shown == (isSelected, hasCharge, _skill.Level, _texts.Language))
            return;
        _shown = (isSelected, hasCharge, _skill.Level, _texts.Language);
        _icon.Grey = !isUnlocked || !hasCharge;
        // Grey covers both locked and empty skills; fading is kept for locked ones, so the two can
        // be told apart.
        _icon.Alpha = isUnlocked ? 1 : 0.45f;
        // A skill without charges stays tappable, so its card and countdown can still be opened.
        _button.Interactable = isUnlocked;
        // Selection wins over grey, so a selected skill is gold even when it is empty.
        _button.SetColorBackground(
            isSelected ? Theme.Gold
            : _icon.Grey ? Theme.Sand
            : Theme.Sky
        );
        // Made transparent instead of inactive, so the pips keep their place in the column and the
        // button does not shift. The card shows the selected skill's pips meanwhile.
        _usesWidget.Node.Group().Alpha = isSelected ? 0 : 1;
        _lockImage.Node.Active = !isUnlocked;
        // The card above the menu names the selected skill.
        _hoverName.Enabled = !isSelected;
        _levelContainer.Node.Active = isUnlocked && !isSelected;
        _levelText.Text = _texts.Format("UI_LEVEL_SHORT_X", TextSheets.Ui, _skill.Level.ToDotSeparated());
    }

    /// <summary>
    /// The id is read at the moment of the tap, so one wiring serves whichever skill is bound by
    /// then.
    /// </summary>
    protected override void InitializeInternal() => Wire(_button, () => _listener.SkillUIClicked(_skill.Id));
}
