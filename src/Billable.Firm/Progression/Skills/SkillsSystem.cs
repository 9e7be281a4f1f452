/*
 * Builds the controllers from the design data and is the entry point for ticking, saving,
 * levelling and searching them. Initialize comes first, then LoadPersistentData lays saved state
 * over the fresh controllers, and Tick drives them from there. The controllers share one listener
 * and one applicator. Dispose empties the list, after which searches find nothing.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;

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

/// <inheritdoc/>
public sealed class SkillsSystem : ISkillsSystem
{
    /// <summary>
    /// Rows with another controller type get no controller. Without this filter, SkillController
    /// would treat their casts as instant ones.
    /// </summary>
    private static readonly string[] ControllerTypes =
    [
        SkillsConstants.CHARGES_CONTROLLER_TYPE,
        SkillsConstants.TIME_CONTROLLER_TYPE,
        SkillsConstants.INSTANT_CONTROLLER_TYPE,
    ];

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ISkillsEventsListener _listener = null!;

    [Inject]
    private readonly ZodSkillApplicatorService _applicator = null!;

    private List<SkillController> _skills = [];

    public IReadOnlyList<SkillController> Skills => _skills;

    /// <summary>
    /// Each call makes new controllers at level 0, so progress has to be loaded afterwards.
    /// </summary>
    public void Initialize() =>
        _skills = [
            .. _design
                .Skills.Values.Where(row => ControllerTypes.Contains(row.ControllerType))
                .Select(row => new SkillController(new SkillModel(row), _listener, _applicator)),
        ];

    public void Dispose()
    {
        // Reaches GhostSquad through the applicator and stops couriers that are still to arrive.
        // The running casts are dropped without a call to the listener.
        _applicator.Dispose();
        _skills = [];
    }

    public void Tick(float deltaTime)
    {
        foreach (var skill in _skills)
            skill.Tick(deltaTime);
    }

    public bool TryLevelUpSkill(string skillId)
    {
        // False can also mean that the skill is at its highest level; the error is logged just for
        // an unknown id.
        if (Find(skillId) is { } skill)
            return skill.TryLevelUp();
        Log.Error($"Could not find skill with id {skillId}");
        return false;
    }

    public SkillsSystemPersistentModel GeneratePersistentData() =>
        new() { Skills = _skills.ConvertAll(skill => skill.GeneratePersistentData()) };

    /// <summary>
    /// A null model changes nothing, and skills without a record keep the state they have.
    /// </summary>
    public void LoadPersistentData(SkillsSystemPersistentModel? model) =>
        model?.Skills.ForEach(record => Find(record.SkillId)?.LoadPersistentData(record));

    public SkillController? Find(string skillId) => _skills.Find(skill => skill.Id == skillId);

    /// <summary>
    /// The result is a new list, so a caller can change it, or end skills while going through it.
    /// </summary>
    public List<SkillController> Find(Func<SkillController, bool> filter) => [.. _skills.Where(filter)];

    public SkillController? FindFirst(Func<SkillController, bool> filter) => _skills.FirstOrDefault(filter);

    /// <summary>
    /// Each cast that ends is reported through OnDeactivated.
    /// </summary>
    public void DeactivateAllSkills() => _skills.ForEach(skill => skill.ResetSkill());
}
