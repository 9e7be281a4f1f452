using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>A skill's button, which says how long the skill lasts. The game does not use it.</summary>
public sealed class SkillButton : ZodButtonBase
{
    public Label DurationLabel { get; set; } = null!;

    public void SetDuration(string text) => DurationLabel.Text = text;
}
