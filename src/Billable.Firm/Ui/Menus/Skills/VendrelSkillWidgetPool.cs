/*
 * Lays out the skill buttons in a centred row and supplies the displayer it derives from with the
 * skills to show and the way to bind each one. Refresh passes the current selection to the spawned
 * buttons, and each compares it with its own skill.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A button for each of the first skills.</summary>
public sealed class VendrelSkillWidgetPool : WidgetsDisplayer<VendrelSkillWidget, SkillController>
{
    private const int MaxSkills = 8;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    public static VendrelSkillWidgetPool Build() =>
        Row()
            .Gap(Space.Tight)
            .Justified(Align.Center)
            .As(new VendrelSkillWidgetPool { WidgetTemplate = new Template(VendrelSkillWidget.Build), InitialSize = 1 });

    public void Refresh(SkillController? selected)
    {
        for (var i = 0; i < Widgets.Count; i++)
            Widgets[i].Refresh(selected);
    }

    /// <summary>
    /// Keeps the system's order and cuts after the eighth skill; with fewer, Take simply returns
    /// what there is.
    /// </summary>
    protected override IEnumerable<SkillController> GetDependantElements() => _skills.Skills.Take(MaxSkills);

    protected override void SetDataToSpawnedWidget(VendrelSkillWidget spawnedWidget, SkillController dependantElement) =>
        spawnedWidget.SetData(dependantElement);
}
