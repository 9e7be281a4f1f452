using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using Billable.Modules.Cities;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>An attribute's icon, words and colours.</summary>
public sealed class UILawyerAttributesAdapter
{
    private const string Sheet = "ATTRIBUTES";

    [Inject]
    private readonly IColorLibrary _colors = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly UIAttributeFormatProvider _formats = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    public static UIAttributeModel GenerateUIAttribute(AttributeModel attribute)
    {
        var design = attribute.StaticModel;
        return new UIAttributeModel(design.Icon, design.Id, attribute.Value, design.Rarity, design.StatToImprove);
    }

    public static Sprite GetAttributeIcon(UIAttributeModel row) => row.Icon;

    public string GetAttributeRarityText(UIAttributeModel row) => _texts.Get($"UI_LAWYER_RARITY_{row.Rarity}", TextSheets.Ui);

    public string GetAttributeTitle(UIAttributeModel row) => _texts.Get(KeyOf(row), Sheet);

    public string GetAttributeDescription(UIAttributeModel row) => _texts.Format($"{KeyOf(row)}_DESC", Sheet, row.Value);

    public Rgba GetAttributeBackgroundRarityColor(UIAttributeModel row) =>
        _colors.GetAssociatedColor($"attribute_{row.Rarity.Key}");

    public Rgba GetAttributeHighRarityColor(UIAttributeModel row) =>
        _colors.GetAssociatedColor($"attribute_{row.Rarity.Key}_high");

    public string GetAttributeValueFormatted(UIAttributeModel row) => _formats.FormatAttributeValue(row);

    private string KeyOf(UIAttributeModel row) => _cities.IsCurrentCity(1) ? row.Title : _ids.GetIdWithoutCityCode(row.Title);
}
