using System.Globalization;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Gacha;

/// <summary>A resource: its icon over its amount.</summary>
public sealed class IconGachaView : GachaPrizeView
{
    private readonly Image _icon = Icon(size: IconSize.Large);
    private readonly Label _valueText = Number().Centered();

    public static IconGachaView Build()
    {
        var view = new IconGachaView();
        return Card(view._icon.AlignSelf(Align.Center), view._valueText).As(view);
    }

    protected override void SetupJson() =>
        ShowPicture(_icon, $"icon_{Model.Json}", $"Unable to load icon_{Model.Json} from resources");

    protected override void SetupValue() => _valueText.Text = Model.Value.ToString(CultureInfo.InvariantCulture);

    protected override void SetupHighlitght()
    {
        if (Model.Highlight)
            _icon.Color = Theme.Gold;
    }
}
