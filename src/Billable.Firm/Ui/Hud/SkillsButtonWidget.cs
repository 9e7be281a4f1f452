using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Hud;

/// <summary>Pulses while some skill could be cast on some built room.</summary>
public sealed class SkillsButtonWidget : NotifyingButton
{
    [Inject]
    private readonly ISkillsSystem _skillsSystem = null!;

    [Inject]
    private readonly IZonesSystem _zonesSystem = null!;

    public void Refresh() => SetNotification(HasUsableSkills());

    public bool HasUsableSkills() =>
        _skillsSystem.Skills.Any(skill =>
            _zonesSystem.FindFirst(room => room.IsBuilt && skill.CanActivate(room.Model.Id, room.Model.Template.ZoneType))
                is not null
        );
}
