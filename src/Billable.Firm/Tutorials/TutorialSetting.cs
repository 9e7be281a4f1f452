using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>One tutorial of the settings, with the view that plays it.</summary>
public sealed class TutorialSetting(eZodTutorial id, int steps = 2) : ITutorialSetting
{
    public string Id { get; } = id.ToString();

    public int Steps { get; set; } = steps;

    public int LastCompletedStep { get; set; }

    public bool IsCompleted => LastCompletedStep >= Steps;

    public ZodTutorialView SceneView { get; } = ZodTutorialView.Build(id);

    public ITutorialView View => SceneView;
}
