/*
 * Lights the button's notification when at least one skill can be activated on at least one built
 * room. Nothing is remembered between calls, so the mark changes only on Refresh, and no skills or
 * no built rooms gives false.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Hud;

/// <summary>Pulses while some skill could be cast on some built room.</summary>
public sealed class SkillsButtonWidget : NotifyingButton
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    public void Refresh() => SetNotification(HasUsableSkills());

    public bool HasUsableSkills() =>
        _skills.Skills.Any(skill =>
            _zones.FindFirst(room => room.IsBuilt && skill.CanActivate(room.Model.Id, room.Model.Template.ZoneType)) is not null
        );
}
