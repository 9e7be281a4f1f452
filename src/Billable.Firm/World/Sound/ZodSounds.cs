/*
 * Gathers sound names as constants, so that code asking for a clip shares one spelling with the
 * others. The values are lookup keys and must match the names of the clips exactly.
 */
namespace Billable.Firm.World.Sound;

/// <summary>The names of the firm's own clips.</summary>
public static class ZodSounds
{
    public const string BUILDING_START = "ui_mainzone_start_build";
    public const string BUILDING_FINISH = "ui_mainzone_finish_build";
    public const string TRIAL_CORRECT_CLUE = "trial_correct_clue";
    public const string TRIAL_WRONG_CLUE = "trial_wrong_clue";
    public const string CASH_FLOW = "cash_register_4";
    /// <summary>
    /// A format string rather than a clip name: string.Format with 1 gives "gacha_throw_1", and
    /// that result is what to play.
    /// </summary>
    public const string GACHA_THROW_FORMAT = "gacha_throw_{0}";
    public const string VIP_ALERT = "ui_notification";
    /// <summary>
    /// The same clip serves the two level-up names below, so a change to the sound itself is heard
    /// in all three places.
    /// </summary>
    public const string PRESTIGE_STAR = "ui_get_star";
    public const string ENERGY_LEVEL_UP = "ui_get_star";
    public const string SKILL_LEVEL_UP = "ui_get_star";
    public const string INVESTIGATION_UNLOCK = "ui_investigation_unlock";
    public const string SEASON_PRIZE_CLAIM = "season_prize_claim";
    public const string SEASON_STEP_UNLOCK = "season_step_unlock";
    public const string SEASON_REWARD_CLAIMED = "season_reward_claimed";
    public const string SKILL_ADD_TOKEN = "count_tokens";
    public const string SKILL_CASTED = "skill_casted";
    public const string SKILL_RECHARGE = "skill_recharge";
    public const string OFFER_ACCEPTED = "offer_accepted";
    public const string OFFER_REJECTED = "offer_rejected";
    public const string TYPING = "typing";
    public const string COUNTER_TICKER = "counter_ticker";
    public const string COURT_SONG = "all_rise";
}
