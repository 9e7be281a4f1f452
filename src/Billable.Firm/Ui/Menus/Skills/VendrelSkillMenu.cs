using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>The skills in a row under a bright world: pick one, then tap a marked room to cast it.</summary>
public sealed class VendrelSkillMenu : ZodMenu
{
    [Inject]
    private readonly ISkillsEventsListener _listener = null!;

    private VendrelSkillWidgetPool _skillWidgetDisplayer = null!;
    private VendrelSkillInfoPopup _skillInfoPopup = null!;
    private VendrelSkillTooltipWidget _tooltipWidget = null!;

    public VendrelSkillMenu() => ShowHeader = true;

    public SkillController? SelectedSkill => _skillInfoPopup.SelectedSkill;

    /// <summary>The selected skill's own id, like an unknown one, clears the selection.</summary>
    public void ToggleSkillInfoPopup(string skillId)
    {
        _skillInfoPopup.SetData(skillId);
        AnnounceSelection();
        _tooltipWidget.SetData(SelectedSkill is not null);
    }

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
        Own(_tooltipWidget);
        _skillWidgetDisplayer.SpawnWidgets();
    }

    protected override void TickInternal(float deltaTime) => _skillWidgetDisplayer.Refresh(SelectedSkill);

    protected override void PreShow()
    {
        base.PreShow();
        _skillWidgetDisplayer.Refresh(SelectedSkill);
    }

    protected override void PreHide() => ToggleSkillInfoPopup("");

    protected override void GainFocusInternal()
    {
        base.GainFocusInternal();
        _tooltipWidget.Node.Active = true;
    }

    protected override void LoseFocusInternal() => _tooltipWidget.Node.Active = false;

    protected override void BuildLayout()
    {
        _tooltipWidget = VendrelSkillTooltipWidget.Build();
        var frame = BottomSheet(
            this,
            Header(Icon("icon_skills"), Title("UI_HUD_SKILLS"), trailing: _tooltipWidget.Flex(2.4f)),
            _skillWidgetDisplayer = VendrelSkillWidgetPool.Build()
        );
        frame.Backdrop.RaycastTarget = false;
        frame.Window.With(_skillInfoPopup = VendrelSkillInfoPopup.Build());
    }
}
