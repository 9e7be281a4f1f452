/*
 * Supplies the texts and icon names for season prizes, with one provider per type of prize.
 * SeasonUIAdapter picks the provider whose PrizeType equals the prize's type and passes the prize
 * to it. The base class lets claim titles and icons fall back to those of the step, so a provider
 * overrides them only where they differ. Providers for skills look the skill up by the prize's id;
 * the clue provider looks up a case element.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <summary>The texts and icons of one type of prize: as a step of the track, and as something won.</summary>
public abstract class SeasonPrizeUIDataProvider(string prizeType)
{
    /// <summary>
    /// Compared with the prize's type by exact, case-sensitive equality.
    /// </summary>
    public string PrizeType => prizeType;

    [Inject]
    protected Localizer Texts { get; } = null!;

    public abstract string GetPrizeStepTitle(SeasonPrizeModel prize);

    /// <summary>
    /// Falls back to the step's title, which suits types that use one title in both places.
    /// </summary>
    public virtual string GetPrizeClaimTitle(SeasonPrizeModel prize) => GetPrizeStepTitle(prize);

    public abstract string GetPrizeClaimSubtitle(SeasonPrizeModel prize);

    /// <summary>
    /// Empty by default; clues and the two skill types replace it.
    /// </summary>
    public virtual string GetPrizeClaimDescription(SeasonPrizeModel prize) => "";

    public abstract string GetPrizeStepIconName(SeasonPrizeModel prize);

    public virtual string GetPrizeClaimIconName(SeasonPrizeModel prize) => GetPrizeStepIconName(prize);

    /// <summary>
    /// Builds the key from the type and the amount. For a type "abc", an amount of 1 gives
    /// SE_ABC_AMOUNT_SINGLE, while 0 or 5 gives SE_ABC_AMOUNT_MULTIPLE, so both texts must exist
    /// for a type that keeps this version.
    /// </summary>
    public virtual string GetPrizeAmountFormatted(SeasonPrizeModel prize) =>
        Text(
            $"SE_{prizeType.ToUpperInvariant()}_AMOUNT_{(prize.Amount == 1 ? "SINGLE" : "MULTIPLE")}",
            prize.Amount.ToDotSeparated()
        );

    protected string Text(string key, params ReadOnlySpan<object?> values) => Texts.Format(key, SeasonUIAdapter.Sheet, values);
}

public sealed class MoneySeasonPrizeUIDataProvider() : SeasonPrizeUIDataProvider(ZodSeasonConstants.PRIZE_TYPE_MONEY)
{
    public override string GetPrizeStepTitle(SeasonPrizeModel prize) => Text("SE_MONEY_PRIZE_TITLE");

    public override string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => Text("SE_MONEY_PRIZE_SUBTITLE");

    public override string GetPrizeStepIconName(SeasonPrizeModel prize) => "icon_event_money";

    public override string GetPrizeClaimIconName(SeasonPrizeModel prize) => "prizes_money";

    /// <summary>
    /// One key serves every amount here, with the number shortened to a unit, so money has no
    /// single and multiple forms.
    /// </summary>
    public override string GetPrizeAmountFormatted(SeasonPrizeModel prize) =>
        Text("SE_MONEY_AMOUNT", ((double)prize.Amount).ToShortUnitWithUnits(Texts));
}

/// <summary>
/// Answers for the gems type: its text keys say GEMS while its icon names say coins, and both
/// spellings have to stay as they are for the lookups to work.
/// </summary>
public sealed class CoinsSeasonPrizeUIDataProvider() : SeasonPrizeUIDataProvider(ZodSeasonConstants.PRIZE_TYPE_GEMS)
{
    public override string GetPrizeStepTitle(SeasonPrizeModel prize) => Text("SE_GEMS_PRIZE_STEP_TITLE");

    public override string GetPrizeClaimTitle(SeasonPrizeModel prize) => Text("SE_GEMS_PRIZE_CLAIM_TITLE");

    public override string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => Text("SE_GEMS_PRIZE_SUBTITLE");

    public override string GetPrizeStepIconName(SeasonPrizeModel prize) => "icon_event_coins";

    public override string GetPrizeClaimIconName(SeasonPrizeModel prize) => "prizes_coins";
}

/// <summary>
/// Overrides neither claim title nor claim icon, so a claimed prize looks the same as its step.
/// </summary>
public sealed class TokensSeasonPrizeUIDataProvider() : SeasonPrizeUIDataProvider(ZodSeasonConstants.PRIZE_TYPE_TOKENS)
{
    public override string GetPrizeStepTitle(SeasonPrizeModel prize) => Text("SE_TOKENS_PRIZE_TITLE");

    public override string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => Text("SE_TOKENS_PRIZE_SUBTITLE");

    public override string GetPrizeStepIconName(SeasonPrizeModel prize) => "icon_tokens";
}

public sealed class ClueSeasonPrizeUIDataProvider() : SeasonPrizeUIDataProvider(ZodSeasonConstants.PRIZE_TYPE_CLUE)
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    public override string GetPrizeStepTitle(SeasonPrizeModel prize) => Text("SE_CLUE_PRIZE_TITLE");

    public override string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => Text("SE_CLUE_PRIZE_SUBTITLE");

    /// <summary>
    /// The description belongs to the case element, so it comes from that sheet and not from the
    /// seasons' one. A prize id of "abc" reads ABC_DESC.
    /// </summary>
    public override string GetPrizeClaimDescription(SeasonPrizeModel prize) =>
        Texts.Get($"{prize.PrizeId.ToUpperInvariant()}_DESC", CaseElementModel.Sheet);

    public override string GetPrizeStepIconName(SeasonPrizeModel prize) => "icon_event_clue";

    /// <summary>
    /// Uses the step's icon when the design has no such element or the element names no clue icon.
    /// </summary>
    public override string GetPrizeClaimIconName(SeasonPrizeModel prize) =>
        _design.GetCaseElement(prize.PrizeId)?.ClueIcon ?? GetPrizeStepIconName(prize);
}

/// <summary>What the two types of prize that improve a skill share.</summary>
public abstract class SkillRelatedPrizeUIDataProvider(string prizeType) : SeasonPrizeUIDataProvider(prizeType)
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly UISkillAdapter _skillTexts = null!;

    public override string GetPrizeClaimTitle(SeasonPrizeModel prize) => _skillTexts.GetSkillName(SkillOf(prize));

    /// <summary>
    /// A skill at level 0 is described as at level 1, so the player reads what the prize would
    /// bring; level 3 stays 3.
    /// </summary>
    public override string GetPrizeClaimDescription(SeasonPrizeModel prize) =>
        _skillTexts.GetSkillDescription(SkillOf(prize), Math.Max(SkillOf(prize).Level, 1));

    public override string GetPrizeStepIconName(SeasonPrizeModel prize) => SkillOf(prize).Model.StaticModel.IconName;

    public override string GetPrizeClaimIconName(SeasonPrizeModel prize) => SkillOf(prize).Model.StaticModel.PrizeIconName;

    /// <summary>
    /// An id without a skill stops here with its name in the message, instead of failing later on a
    /// null. SeasonUIAdapter.GetSkillIcon answers null in the same case.
    /// </summary>
    private SkillController SkillOf(SeasonPrizeModel prize) =>
        _skills.Find(prize.PrizeId) ?? throw new InvalidOperationException($"There is no skill {prize.PrizeId}.");
}

/// <summary>
/// The step only announces a new skill; the skill's own name appears on claiming, through the
/// inherited title.
/// </summary>
public sealed class SkillSeasonPrizeUIDataProvider() : SkillRelatedPrizeUIDataProvider(ZodSeasonConstants.PRIZE_TYPE_SKILL)
{
    public override string GetPrizeStepTitle(SeasonPrizeModel prize) => Text("SE_NEW_SKILL");

    public override string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => Text("SE_SKILL_PRIZE_SUBTITLE");
}

public sealed class SkillChargesSeasonPrizeUIDataProvider()
    : SkillRelatedPrizeUIDataProvider(ZodSeasonConstants.PRIZE_TYPE_SKILL_CHARGES)
{
    public override string GetPrizeStepTitle(SeasonPrizeModel prize) => Text("SE_MAX_SKILLCHARGES");

    /// <summary>
    /// Puts the skill's name, which the base class returns, into this type's own text.
    /// </summary>
    public override string GetPrizeClaimTitle(SeasonPrizeModel prize) =>
        Text("SE_SKILLCHARGES_PRIZE_TITLE", base.GetPrizeClaimTitle(prize));

    public override string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => Text("SE_SKILLCHARGES_PRIZE_SUBTITLE");
}
