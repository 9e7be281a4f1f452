/*
 * Fills a card with a resource's icon and amount. Build makes the card; the inherited Setup then
 * runs the overrides, which read the model and write to the image and the label. SetupJson uses
 * the injected catalog, so Setup must wait until the view is in the scene.
 */
using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Gacha;

/// <summary>A resource: its icon over its amount.</summary>
public sealed class IconGachaView : GachaPrizeView
{
    [Inject]
    private readonly SpriteCatalog _sprites = null!;

    private readonly Image _icon = Icon(size: IconSize.Large);
    private readonly Label _valueText = Number().Centered();

    public static IconGachaView Build()
    {
        var view = new IconGachaView();
        return Card(view._icon.AlignSelf(Align.Center), view._valueText).As(view);
    }

    protected override void SetupJson()
    {
        var sprite = $"icon_{Model.Json}";
        // Asking the catalog first means that an unknown name is logged and leaves the icon as it
        // was.
        if (_sprites.Has(sprite))
            _icon.Sprite = sprite;
        else
            Log.Error($"Unable to load {sprite} from resources");
    }

    protected override void SetupValue() => _valueText.Text = Model.Value.ToString(CultureInfo.InvariantCulture);

    protected override void SetupHighlitght()
    {
        if (Model.Highlight)
            _icon.Color = Theme.Gold;
    }
}
