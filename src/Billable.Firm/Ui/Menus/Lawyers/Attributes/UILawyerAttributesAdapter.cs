/*
 * Turns an AttributeModel into the row that menus draw, then answers for that row's icon, texts,
 * colours and formatted value. The row carries no finished words; they are looked up at each call,
 * by keys built from its title or its rarity. Titles and descriptions share KeyOf, so both follow
 * the current city.
 */
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using Billable.Modules.Cities;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>An attribute's icon, words and colours.</summary>
public sealed class UILawyerAttributesAdapter(
    IColorLibrary colors,
    Localizer texts,
    UIAttributeFormatProvider formats,
    IVendrelDependantDataProvider ids,
    ICitySystem cities
)
{
    private const string Sheet = "ATTRIBUTES";

    public static UIAttributeModel GenerateUIAttribute(AttributeModel attribute)
    {
        var design = attribute.StaticModel;
        return new UIAttributeModel(design.Icon, design.Id, attribute.Value, design.Rarity, design.StatToImprove);
    }

    public static Sprite GetAttributeIcon(UIAttributeModel row) => row.Icon;

    public string GetAttributeRarityText(UIAttributeModel row) => texts.Get($"UI_LAWYER_RARITY_{row.Rarity}", TextSheets.Ui);

    public string GetAttributeTitle(UIAttributeModel row) => texts.Get(KeyOf(row), Sheet);

    /// <summary>
    /// The bare number goes into the text; the sign or percentage of FormatAttributeValue is not
    /// added here.
    /// </summary>
    public string GetAttributeDescription(UIAttributeModel row) => texts.Format($"{KeyOf(row)}_DESC", Sheet, row.Value);

    public Rgba GetAttributeBackgroundRarityColor(UIAttributeModel row) =>
        colors.GetAssociatedColor($"attribute_{row.Rarity.Key}");

    public Rgba GetAttributeHighRarityColor(UIAttributeModel row) =>
        colors.GetAssociatedColor($"attribute_{row.Rarity.Key}_high");

    public string GetAttributeValueFormatted(UIAttributeModel row) => formats.FormatAttributeValue(row);

    /// <summary>
    /// City 1 uses the design id as it stands; elsewhere it first goes through
    /// GetIdWithoutCityCode. A title X in city 1 thus gives the keys X and X_DESC.
    /// </summary>
    private string KeyOf(UIAttributeModel row) => cities.IsCurrentCity(1) ? row.Title : ids.GetIdWithoutCityCode(row.Title);
}
