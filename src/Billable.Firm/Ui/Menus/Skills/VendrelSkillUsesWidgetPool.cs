using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A pip for each of a skill's charges. The one that is coming back fills as it does.</summary>
public sealed class VendrelSkillUsesWidgetPool : Component
{
    private const float PipHeight = 18;
    private const float PipGap = 6;

    private readonly List<Slider> _pips = [];

    public IReadOnlyList<Slider> Pips => _pips;

    public static VendrelSkillUsesWidgetPool Build() =>
        Row().Gap(PipGap).Height(PipHeight).Named("Charges").As(new VendrelSkillUsesWidgetPool());

    public void Refresh(SkillController skill)
    {
        while (_pips.Count < skill.Model.MaxCharges)
            AddPip();
        for (var i = 0; i < _pips.Count; i++)
        {
            _pips[i].Node.Active = i < skill.Model.MaxCharges;
            _pips[i].Value =
                i < skill.Charges ? 1
                : i == skill.Charges ? skill.CooldownProgress
                : 0;
            _pips[i].Fill!.Color = i < skill.Charges ? Theme.Confirm : Theme.Gold;
        }
    }

    private void AddPip()
    {
        var pip = ProgressBar().Height(PipHeight).Flex();
        pip.Node.Element().MinWidth = 0;
        Node.AddChild(pip.Node);
        _pips.Add(pip);
    }
}
