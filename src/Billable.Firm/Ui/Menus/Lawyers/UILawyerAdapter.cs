/*
 * Supplies the lawyer menus with sprites, colours, localised texts and salary limits, and carries
 * out a firing. The static helpers work from the lawyer or attribute alone, while the instance
 * methods join it with the colour library, the texts, the global settings and the hiring system.
 * Raising, lowering and stepping a salary offer all go through ShareOfIdeal, so they are measured
 * against the same ideal salary. Firing takes two calls: ShowFireLawyerConfirmPopup only asks, and
 * its confirm callback has to call FireLawyer. The adapter keeps no changing state of its own.
 */
using System.Globalization;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Figures;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Menus.Lawyers;

/// <summary>Turns a lawyer into pictures, colours and words for the menus, and fires one.</summary>
public sealed class UILawyerAdapter(
    IColorLibrary colors,
    Localizer texts,
    IGlobalsSystem globals,
    ILawyerHiringSystem hiring,
    LawyersSystem lawyers,
    ZodUISystem ui,
    UIGachaSpinAdapter spins,
    IInvestigationSystem research,
    IVendrelDependantDataProvider ids
)
{
    /// <summary>
    /// The general id of the research. It goes through GetIdByCurrentVendrel before the lookup, so
    /// don't pass it to the investigation system as it stands.
    /// </summary>
    public const string DRAFT_PROBABILITY_INVESTIGATION_ID = "DRAFT_PROBABILITY_UNLOCK";

    // Ten steps of a tenth must reach a limit of twice the salary, however the floats round.
    private const double StepTolerance = 1e-5;

    /// <summary>
    /// Searched from the top, and the first entry whose type occurs anywhere in the procedure's
    /// name wins. A new type that contains another one must therefore stand above it.
    /// </summary>
    private static readonly (string Type, string Icon)[] ProcedureIcons =
    [
        ("TRAFFIC", "icon_traffic"),
        ("DIVORCE", "icon_divorce"),
        ("HACKING", "icon_hacking"),
        ("DENTIST", "icon_dentist"),
    ];

    /// <summary>
    /// The visual id is padded to two digits, so 7 gives "lawyer_07" and 12 gives "lawyer_12". The
    /// mood then picks the variant of that portrait.
    /// </summary>
    public static Sprite GetLawyerImage(LawyerController lawyer, Mood mood = Mood.Calm) =>
        Portraits.NameOf($"lawyer_{lawyer.LawyerModel.VisualId:00}", mood);

    /// <summary>The light behind a portrait, which is richer for a rarer lawyer.</summary>
    public static Sprite GetLawyerGradientImage(LawyerController lawyer) => $"bg_gradient_{(int)lawyer.LawyerModel.Rarity + 1}";

    public static UIAttributeModel GetUIAttribute(AttributeModel attribute) =>
        UILawyerAttributesAdapter.GenerateUIAttribute(attribute);

    /// <summary>Those that were not trained: the rarest first, and by id within a rarity.</summary>
    public static List<UIAttributeModel> GetListOfNormalAttributes(IEnumerable<AttributeModel> attributes) =>
        Sorted(attributes.Where(attribute => !attribute.IsTrained));

    /// <summary>By id.</summary>
    public static List<UIAttributeModel> GetListOfTrainingAttributes(IEnumerable<AttributeModel> attributes) =>
        Sorted(attributes.Where(attribute => attribute.IsTrained));

    /// <summary>
    /// Null while the lawyer has no office.
    /// </summary>
    public static OfficeRoomController? GetOfficeAssociatedToLawyer(LawyerController lawyer) => lawyer.Office;

    /// <summary>Empty for an unknown type. A building's prefix makes no difference.</summary>
    public static string GetIconIdByProcedure(string procedure) =>
        Array.Find(ProcedureIcons, entry => procedure.Contains(entry.Type, StringComparison.Ordinal)).Icon ?? "";

    /// <summary>
    /// Null, with an error in the log, both for a lawyer without an office and for an office whose
    /// procedure has no icon. Callers must cope with a missing picture.
    /// </summary>
    public static Sprite? GetAssignedRoomImage(LawyerController lawyer)
    {
        if (GetOfficeAssociatedToLawyer(lawyer) is not { } office)
        {
            Log.Error($"Lawyer {lawyer.GetName()} has no associated room!");
            return null;
        }
        // An unknown procedure comes back as empty text and not as null, hence the test of the
        // length.
        if (GetIconIdByProcedure(office.ProcedureType) is { Length: > 0 } icon)
            return icon;
        Log.Error($"Unexpected procedure type: {office.ProcedureType}");
        return null;
    }

    /// <summary>The number of the lawyer's office among those of its type.</summary>
    public static int GetAssignedRoomIndex(LawyerController lawyer) =>
        int.Parse(lawyer.Office!.Model.Template.Id[^2..], CultureInfo.InvariantCulture);

    public Rgba GetLawyerPortraitGradientColor(LawyerController lawyer) => ByRarityNumber("bg_color_rarity_", lawyer);

    public Rgba GetLawyerPortraitBackgroundColor(LawyerController lawyer) => ByRarityNumber("gradient_color_rarity_", lawyer);

    public Rgba GetGachaGradientColor(LawyerController lawyer) => ByRarityNumber("gacha_gradient_color_rarity_", lawyer);

    public Rgba GetGachaBackgroundColor(LawyerController lawyer) => ByRarityNumber("gacha_bg_color_rarity_", lawyer);

    /// <summary>
    /// Looked up by the rarity's key, unlike the colours above, which are looked up by its number.
    /// </summary>
    public Rgba GetLawyerPatternColor(LawyerController lawyer) =>
        colors.GetAssociatedColor($"pattern_{lawyer.LawyerModel.Rarity.Key}");

    public Rgba GetRarityTabColor(eRarity rarity) => colors.GetAssociatedColor($"{rarity.Key}_tab");

    public string GetLawyerRarityText(LawyerController lawyer) =>
        texts.Get($"UI_LAWYER_RARITY_{lawyer.LawyerModel.Rarity}", TextSheets.Ui);

    public string GetLawyerHiredText(LawyerController lawyer) =>
        texts.Get($"UI_HIRED_{lawyer.LawyerModel.Gender}", TextSheets.Ui);

    public LawyerController? FindLawyerByExchangeId(string? exchangeId) =>
        lawyers.FindFirst(lawyer => lawyer.LawyerModel.ExchangeId == exchangeId);

    /// <summary>What a lawyer costs on a salary, after the discounts of their office, so that each screen names the same sum.</summary>
    public string GetSalaryText(LawyerController lawyer, float agreed) =>
        GetHourlySalaryFormatted(lawyer.GetSalaryAfterDiscounts(agreed));

    /// <summary>
    /// The salary is formatted as it comes, with no conversion of time, so it must already be in
    /// the unit that the text names.
    /// </summary>
    public string GetHourlySalaryFormatted(double salary) =>
        texts.Format("CM_PER_MIN_FORMAT", TextSheets.Common, salary.ToShortUnitWithUnits(texts));

    /// <summary>
    /// A step is a share of the ideal salary and not of the current offer, so steps stay equally
    /// large however far the offer has moved.
    /// </summary>
    public float GetLawyerSalaryOfferIncrement(LawyerController lawyer) =>
        ShareOfIdeal(lawyer, VendrelGlobalsConstants.OFFER_INCREMENT_PERCENTAGE);

    /// <summary>
    /// Tests the offer after one more step, not the present one. With an ideal salary of 200, a
    /// step share of 0.1 and a maximum share of 2, an offer of 380 may rise, since 400 is within
    /// 400.004, but an offer of 400 may not.
    /// </summary>
    public bool CanIncreaseCurrentSalaryOffer(LawyerController lawyer, double currentOffer) =>
        currentOffer + GetLawyerSalaryOfferIncrement(lawyer)
        <= ShareOfIdeal(lawyer, VendrelGlobalsConstants.MAX_VALID_OFFER_PERCENTAGE) * (1 + StepTolerance);

    /// <summary>
    /// The mirror image of the upper limit, with the tolerance widening it downwards. With an ideal
    /// salary of 200, a step share of 0.1 and a minimum share of 0.5, an offer of 120 may fall to
    /// 100, since the bound is 99.999, but 100 may not fall to 80.
    /// </summary>
    public bool CanReduceCurrentSalaryOffer(LawyerController lawyer, double currentOffer) =>
        currentOffer - GetLawyerSalaryOfferIncrement(lawyer)
        >= ShareOfIdeal(lawyer, VendrelGlobalsConstants.MIN_VALID_OFFER_PERCENTAGE) * (1 - StepTolerance);

    /// <summary>The chance in words, and once that has been researched, in figures too.</summary>
    public string GetHireProbabilityText(float offer, LawyerController candidate)
    {
        // A fraction, where 1 is certain. It is compared with the bands as it is and multiplied by
        // 100 only for display.
        var chance = hiring.GetHiringChance(offer, candidate);
        // Takes the first band whose threshold the chance reaches, so the bands must come with the
        // highest threshold first. With bands at 0.8, 0.5 and 0, a chance of 0.6 gets the label of
        // 0.5; in rising order the band at 0 would catch it. The tolerance keeps a chance that
        // rounding left just under a threshold in its band. If no band fits, the default pair has
        // a null value and the label becomes NONE.
        var label =
            globals.GetHireProbabilityDictionary().FirstOrDefault(band => band.Key <= chance + StepTolerance).Value ?? "NONE";
        var text = texts.Get($"UI_DRAFT_PROBABILITY_{label}", TextSheets.Ui);
        // A chance of 0.25 adds " (25%)". The figures are added before the colouring, so they are
        // highlighted together with the words.
        if (research.IsInvestigationUnlocked(ids.GetIdByCurrentVendrel(DRAFT_PROBABILITY_INVESTIGATION_ID)))
            text += $" ({(chance * 100).ToDotSeparated("N0")}%)";
        return texts.Format("UI_DRAFT_PROBABILITY", TextSheets.Ui, Highlighted(text));
    }

    /// <summary>
    /// Zero and negative times both count as up, so a timer that overshoots never shows a negative
    /// time.
    /// </summary>
    public string GetNextDraftTimeText(double timeLeft) =>
        timeLeft > 0
            ? texts.Format("UI_DRAFT_TIME_LEFT", TextSheets.Ui, $"<b>{Highlighted(timeLeft.ToShortReadableTime(texts))}</b>")
            : texts.Get("UI_DRAFT_TIME_UP", TextSheets.Ui);

    /// <summary>Firing a lawyer who was won from a spin is a server call, made behind the loading popup.</summary>
    public void FireLawyer(LawyerController lawyer)
    {
        // The firing waits until the loading popup has completed its opening, so this method may
        // return while the lawyer is still employed. Code that needs the lawyer gone must not
        // simply follow the call.
        if (lawyer.LawyerModel.FromGacha)
            ui.LoadingPopupController.ShowMenu().OnComplete(() => lawyers.FireLawyer(lawyer));
        else
            lawyers.FireLawyer(lawyer);
    }

    /// <summary>
    /// Fires nobody by itself: the firing has to be in onConfirmCallback. Either callback may be
    /// null.
    /// </summary>
    public void ShowFireLawyerConfirmPopup(LawyerController lawyer, Action? onRejectCallback, Action? onConfirmCallback)
    {
        // Worded once, before the popup opens. The function handed over below returns this same
        // text on each call, so the number of tokens stays as it was at opening.
        var message = lawyer.LawyerModel.FromGacha
            ? texts.Format(
                "UI_FIRE_GACHA_LAWYER_SURE_DESC",
                TextSheets.Ui,
                spins.GetTokensForFiringLawyer(lawyer).ToDotSeparated()
            )
            : texts.Get("UI_FIRE_LAWYER_SURE_DESC", TextSheets.Ui);
        ui.BinaryChoicePopupController.ShowMenu(
            texts.Get("UI_FIRE_LAWYER_SURE_TITLE", TextSheets.Ui),
            () => message,
            texts.Get("UI_RETURN", TextSheets.Ui),
            texts.Get("UI_FIRE", TextSheets.Ui),
            onRejectCallback,
            onConfirmCallback,
            iconSprite: "icon_warning",
            isDestructive: true
        );
    }

    /// <summary>
    /// Rarity falls, and equal rarities are ordered by the row's title. The invariant comparison
    /// keeps that order the same whatever culture the device is set to.
    /// </summary>
    private static List<UIAttributeModel> Sorted(IEnumerable<AttributeModel> attributes) =>
        [
            .. attributes
                .Select(GetUIAttribute)
                .OrderByDescending(row => row.Rarity)
                .ThenBy(row => row.Title, StringComparer.InvariantCulture),
        ];

    /// <summary>
    /// Reads the ideal salary and the share afresh on each call, so limits and steps follow a
    /// change in either.
    /// </summary>
    private float ShareOfIdeal(LawyerController lawyer, string shareKey) =>
        hiring.GetIdealSalaryForCandidate(lawyer) * globals.GetFloat(shareKey);

    /// <summary>
    /// The number is the rarity's enum value with nothing added, whereas the gradient sprite's name
    /// adds one. A rarity of value 2 reads the colour ending in 2 but the sprite "bg_gradient_3".
    /// </summary>
    private Rgba ByRarityNumber(string prefix, LawyerController lawyer) =>
        colors.GetAssociatedColor(prefix + (int)lawyer.LawyerModel.Rarity);

    /// <summary>
    /// Keeps the first seven characters of the colour's text, the hash and six digits, and drops
    /// whatever follows, such as digits for opacity.
    /// </summary>
    private string Highlighted(string text) =>
        $"<color={colors.GetAssociatedColor("fg_color_probability_value").ToString()[.."#RRGGBB".Length]}>{text}</color>";
}
