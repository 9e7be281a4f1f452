using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Server;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>The firm's tutorials, the most urgent first. Each has its view under this node.</summary>
public sealed class TutorialSettings : Component, ITutorialSettingsProvider
{
    [Inject]
    private readonly GameSettings _gameSettings = null!;

    // A graph records step 1 as it starts and its last step as it ends.
    private readonly TutorialSetting[] _tutorials =
    [
        new(eZodTutorial.Intro, steps: 5),
        new(eZodTutorial.LevelUpRank),
        new(eZodTutorial.FirstProcedureWithRequirements),
        new(eZodTutorial.VaultFull),
        new(eZodTutorial.ArchiveRequirements),
        new(eZodTutorial.FirstSkill),
        new(eZodTutorial.FirstReputationLevel),
        new(eZodTutorial.FirstEmergencyReady),
        new(eZodTutorial.FirstEmergencyCompleted),
        new(eZodTutorial.Season01Start),
        new(eZodTutorial.EmployeeTrainingUnlocked),
        new(eZodTutorial.Season02Start),
        new(eZodTutorial.FirstTimeWithNoBuilders),
        new(eZodTutorial.FirstTimeWithNoInvestigators),
        new(eZodTutorial.Quests01),
        new(eZodTutorial.Researches01),
        new(eZodTutorial.FirstClickOverMedicationSupplies),
        new(eZodTutorial.FirstClickOverDeliveryRoom),
        new(eZodTutorial.SecondVendrelUnlocked),
        new(eZodTutorial.SecondVendrelIntro),
        new(eZodTutorial.DentistUnlocked),
    ];

    /// <summary>Whether tutorials are switched off, as they are for tools and tests. None is listed then.</summary>
    public bool DisableInEditor => _gameSettings.TUTORIAL_DISABLED;

    public IReadOnlyList<ITutorialSetting> GetTutorials() => DisableInEditor ? [] : _tutorials;

    protected override void OnCreated()
    {
        foreach (var tutorial in _tutorials)
            Node.AddChild(tutorial.SceneView.Node);
    }
}
