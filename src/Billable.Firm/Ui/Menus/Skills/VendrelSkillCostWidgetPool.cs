namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>
/// A cost in charges, as full pips. Every skill of the firm costs one, so no menu shows it. The game does not use it.
/// </summary>
public sealed class VendrelSkillCostWidgetPool(float pipWidth) : SkillPipRow(pipWidth)
{
    public static VendrelSkillCostWidgetPool Build(float pipWidth) => Lay(new VendrelSkillCostWidgetPool(pipWidth));

    public void SetData(int cost)
    {
        SetCount(cost);
        foreach (var pip in Pips)
            pip.Progress = 1;
    }
}
