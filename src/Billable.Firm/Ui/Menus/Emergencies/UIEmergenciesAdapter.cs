/*
 * Gives the emergency screens their texts, icons and reward states, built from design data, the
 * running emergencies and the player's skills. Methods that take only a reward id start at
 * FindReward, and an unknown id gives them an empty text, no icon or false. Those that also take
 * an emergency id go through ModelOf and need an emergency that can be found. Nothing is stored
 * here, so each call reflects the state at that moment.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>Turns emergencies and their rewards into the texts and icons that the screens show.</summary>
public sealed class UIEmergenciesAdapter(
    RuvAdevOzorudOvezo design,
    IEmergenciesSystem emergencies,
    IEmergenciesRewardsService rewards,
    UISkillAdapter skillAdapter,
    SpecialRewardsUIAdapter skillRewards,
    ISkillsSystem skills,
    IVendrelDependantDataProvider ids,
    Localizer texts
)
{
    public const string Sheet = "EMERGENCIES";

    /// <summary>
    /// The key joins the emergency's prefix and a suffix, so a prefix of FIRE would look up
    /// FIRE_TITLE in this sheet.
    /// </summary>
    public string GetEmergencyName(EmergencyController emergency) =>
        texts.Get($"{emergency.Model.StaticModel.LocalizationPrefix}_TITLE", Sheet);

    public string GetEmergencyDesc(EmergencyController emergency) =>
        texts.Get($"{emergency.Model.StaticModel.LocalizationPrefix}_DESC", Sheet);

    public string GetEmergencyTypeName(EmergencyController emergency) =>
        texts.Get($"UI_MARKETING_PROCEDURE_{emergency.Model.Disease}", TextSheets.Ui);

    /// <summary>The icon of the offices that serve it.</summary>
    public Sprite GetEmergencyTypeSprite(EmergencyController emergency) =>
        $"icon_{ids.GetIdWithoutCityCode(emergency.Model.Disease).ToLowerInvariant()}";

    /// <summary>
    /// The order of the cases matters: skills use their own icon, tokens and season points have
    /// fixed names, and the rest derive theirs from the resource, so GEMS becomes icon_gems_big. A
    /// skill that cannot be found has no icon.
    /// </summary>
    public Sprite? GetEmergencyRewardIcon(string rewardId) =>
        FindReward(rewardId) switch
        {
            null => (Sprite?)null,
            { IsSkillReward: true } reward => SkillOf(reward) is { } skill ? skillAdapter.GetSkillIcon(skill) : null,
            { Resource: eEmergencyRewardType.TOKENS } => "icon_tokens",
            { Resource: eEmergencyRewardType.SEASON_POINTS } => "icon_reward_points",
            var reward => $"icon_{reward.Resource.ToString().ToLowerInvariant()}_big",
        };

    /// <summary>The amount that collecting would pay now, or the skill's name.</summary>
    public string GetEmergencyRewardText(string rewardId) =>
        FindReward(rewardId) switch
        {
            null => "",
            { IsSkillReward: true } reward => SkillOf(reward) is { } skill ? skillAdapter.GetSkillName(skill) : "",
            var reward => AmountOf(reward).ToDotSeparated("N0"),
        };

    /// <summary>What kind of reward the amount or the name is.</summary>
    public string GetEmergencyRewardKind(string rewardId) =>
        FindReward(rewardId) is { } reward ? texts.Get($"UI_EMERGENCY_PAYS_{reward.Resource}", TextSheets.Ui) : "";

    /// <summary>
    /// A skill and a skill charge both describe the skill, but pass on a different type and so are
    /// told apart in the tooltip. Other rewards share one text per resource.
    /// </summary>
    public string GetEmergencyRewardDescription(string rewardId) =>
        FindReward(rewardId) switch
        {
            null => "",
            { Resource: eEmergencyRewardType.SKILL } reward => DescribeSkill(reward, eSpecialRewardType.SKILL),
            { Resource: eEmergencyRewardType.SKILL_CHARGE } reward => DescribeSkill(reward, eSpecialRewardType.SKILL_CHARGE),
            var reward => texts.Get($"UI_PRIZE_TOOLTIP_{reward.Resource}", TextSheets.Ui),
        };

    /// <summary>
    /// A missing reward, or one that is no skill, has a null level, and null is neither equal to 0
    /// nor above it. Both this check and the next are then false.
    /// </summary>
    public bool IsNewSkillReward(string rewardId) => LevelOfSkillToRaise(rewardId) == 0;

    public bool IsLevelUpSkillReward(string rewardId) => LevelOfSkillToRaise(rewardId) > 0;

    public bool IsSkillChargeReward(string rewardId) => FindReward(rewardId)?.Resource == eEmergencyRewardType.SKILL_CHARGE;

    public string GetEmergencyRewardPatientsGoal(string emergencyId, string rewardId) =>
        texts.Format("UI_REWARD_HEALED", Sheet, ModelOf(emergencyId).GetReward(rewardId).PatientsGoal);

    /// <summary>
    /// Reaching the goal is enough: with a goal of 5, 4 healed clients give false and 5 give true.
    /// </summary>
    public bool IsRewardAvailable(string emergencyId, string rewardId)
    {
        var emergency = ModelOf(emergencyId);
        return emergency.HealedPatients >= emergency.GetReward(rewardId).PatientsGoal;
    }

    /// <summary>
    /// The id has to belong to an emergency that the system can still find, as a null result is not
    /// handled.
    /// </summary>
    private EmergencyModel ModelOf(string emergencyId) => emergencies.Find(emergencyId)!.Model;

    /// <summary>
    /// Logs an unknown id and returns null, which callers have to handle.
    /// </summary>
    private EmergencyRewardStaticModel? FindReward(string rewardId)
    {
        if (!design.EmergencyRewards.TryGetValue(rewardId, out var reward))
            Log.Error($"Could not find reward with id {rewardId}");
        return reward;
    }

    /// <summary>
    /// Money is worked out on each call, while gems and tokens come from values the rewards service
    /// has cached. Tokens count as 0 when no spin reward is cached. Other amounts lose their
    /// fraction, so 2.7 becomes 2.
    /// </summary>
    private double AmountOf(EmergencyRewardStaticModel reward) =>
        reward.Resource switch
        {
            eEmergencyRewardType.MONEY => rewards.GetMoneyReward(reward),
            eEmergencyRewardType.GEMS => rewards.CachedGemsReward,
            eEmergencyRewardType.TOKENS => rewards.CachedSpinReward?.ExpectedValue ?? 0,
            _ => (int)reward.Value,
        };

    private SkillController? SkillOf(EmergencyRewardStaticModel reward) => skills.Find(reward.ExternalId);

    /// <summary>
    /// Null unless the reward is a SKILL whose skill is found. A skill charge gives null too, so it
    /// gets neither the new-skill nor the level-up mark.
    /// </summary>
    private int? LevelOfSkillToRaise(string rewardId) =>
        FindReward(rewardId) is { Resource: eEmergencyRewardType.SKILL } reward ? SkillOf(reward)?.Level : null;

    private string DescribeSkill(EmergencyRewardStaticModel reward, eSpecialRewardType type) =>
        SkillOf(reward) is { } skill ? skillRewards.GetRewardTooltip(type, skill) : "";
}
