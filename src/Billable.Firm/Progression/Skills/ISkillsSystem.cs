/*
 * Access to the skill list for the game loop, the save and other callers. Initialize has to run
 * before LoadPersistentData, because saved records are matched to skills that already exist.
 */
namespace Billable.Firm.Progression.Skills;

/// <summary>The firm's skills, in the order of the design data.</summary>
public interface ISkillsSystem
{
    IReadOnlyList<SkillController> Skills { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    bool TryLevelUpSkill(string skillId);

    SkillsSystemPersistentModel GeneratePersistentData();

    void LoadPersistentData(SkillsSystemPersistentModel? model);

    SkillController? Find(string skillId);

    List<SkillController> Find(Func<SkillController, bool> filter);

    SkillController? FindFirst(Func<SkillController, bool> filter);

    void DeactivateAllSkills();
}
