/*
 * Joins the row of skill buttons, the card of the selected skill and the drifting hints. A tap
 * reaches ToggleSkillInfoPopup, which lets the card decide the new selection, then tells the
 * listener and the hints about it. The menu stores no selection itself, but reads it from the card
 * and passes it to the row on each refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>The skills in a row under a bright world: pick one, then tap a marked room to cast it.</summary>
public sealed class VendrelSkillMenu : ZodMenu
{
    // As a share of the menu's area: just under the top bar.
    private const float HintHeight = 0.82f;

    [Inject]
    private readonly ISkillsEventsListener _listener = null!;

    private VendrelSkillWidgetPool _skillWidgetDisplayer = null!;
    private VendrelSkillInfoPopup _skillInfoPopup = null!;
    private VendrelSkillTooltipWidgetPool _tooltipWidgetPool = null!;

    public VendrelSkillMenu() => ShowHeader = true;

    public SkillController? SelectedSkill => _skillInfoPopup.SelectedSkill;

    public override void Refresh()
    {
        _skillWidgetDisplayer.Refresh(SelectedSkill);
        _skillInfoPopup.Refresh();
    }

    /// <summary>The selected skill's own id, like an unknown one, clears the selection.</summary>
    public void ToggleSkillInfoPopup(string skillId)
    {
        // The card goes first, because the two calls after it read the selection it has just
        // settled.
        _skillInfoPopup.SetData(skillId);
        AnnounceSelection();
        _tooltipWidgetPool.SetData(SelectedSkill is not null);
    }

    /// <summary>
    /// Can be called again without a change of selection, to make the listener work out its targets
    /// anew.
    /// </summary>
    public void AnnounceSelection()
    {
        if (SelectedSkill is { } skill)
            _listener.OnSkillSelected(skill);
        else
            _listener.OnSkillDeselected();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_skillWidgetDisplayer);
        Own(_skillInfoPopup);
        Own(_tooltipWidgetPool);
        _skillWidgetDisplayer.SpawnWidgets();
    }

    /// <summary>
    /// Charges and cooldowns move with time, so the buttons are refreshed on each tick; a button
    /// skips its restyling when nothing it tracks has changed.
    /// </summary>
    protected override void TickInternal(float deltaTime) => _skillWidgetDisplayer.Refresh(SelectedSkill);

    protected override void PreShow()
    {
        base.PreShow();
        // Clears old hints and the countdown, so the next hint need not wait out the rest of an
        // earlier delay.
        _tooltipWidgetPool.Restart();
        _skillWidgetDisplayer.Refresh(SelectedSkill);
    }

    /// <summary>
    /// Closing takes the same path as a tap, so the card, the listener and the hints are all
    /// brought up to date together.
    /// </summary>
    protected override void PreHide() => ToggleSkillInfoPopup("");

    protected override void GainFocusInternal()
    {
        base.GainFocusInternal();
        _tooltipWidgetPool.Node.Active = true;
    }

    protected override void LoseFocusInternal() => _tooltipWidgetPool.Node.Active = false;

    protected override void BuildLayout()
    {
        var frame = BottomSheet(
            this,
            Header(Icon("icon_skills"), Title("UI_HUD_SKILLS"), Subtitle("UI_SKILLS_DESC")),
            _skillWidgetDisplayer = VendrelSkillWidgetPool.Build()
        );
        // The backdrop must let taps through, since the rooms behind it are what the player taps
        // to cast.
        frame.Backdrop.RaycastTarget = false;
        _tooltipWidgetPool = VendrelSkillTooltipWidgetPool.Build();
        Node.AddChild(_tooltipWidgetPool.Node);
        var lane = _tooltipWidgetPool.Node.Rect();
        // Equal minimum and maximum Y anchors reduce the lane to a line at 82% of the height. X is
        // left alone, so the hints still have the lane's width to cross.
        lane.AnchorMin = lane.AnchorMin with { Y = HintHeight };
        lane.AnchorMax = lane.AnchorMax with { Y = HintHeight };
        frame.Window.With(_skillInfoPopup = VendrelSkillInfoPopup.Build());
    }
}
