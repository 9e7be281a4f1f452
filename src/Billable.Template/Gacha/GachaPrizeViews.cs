/*
 * Gives a prize its picture, amount and highlight. Setup in the base class stores the model and
 * then runs three steps, which subclasses override as far as they need: the icon view fills in all
 * of them, the character view only the picture. Both pick their sprite through ShowPicture, which
 * uses the injected catalog, so a view must be in the scene before Setup. The static Build methods
 * lay out the tile around a new view.
 */
using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Framework.GameData.Gacha;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Templates.Gacha;

/// <summary>Shows one prize. Call <see cref="Setup"/> once the view is in the scene.</summary>
public abstract class GachaPrizeView : Component
{
    [Inject] private readonly SpriteCatalog _sprites = null!;

    protected GachaPrizesModel Model { get; private set; } = new();

    public virtual void Setup(GachaPrizesModel model)
    {
        Model = model;
        SetupJson();
        SetupValue();
        SetupHighlitght();
    }

    protected abstract void SetupJson();

    protected virtual void SetupValue() { }

    protected virtual void SetupHighlitght() { }

    /// <summary>
    /// An unknown sprite is logged and leaves the image as it was, so a missing picture does not
    /// keep Setup from showing the amount.
    /// </summary>
    protected void ShowPicture(Image image, string sprite, string complaint)
    {
        if (_sprites.Has(sprite))
            image.Sprite = sprite;
        else
            Log.Error(complaint);
    }
}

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

    /// <summary>
    /// A payload of "gold" asks for the sprite "icon_gold".
    /// </summary>
    protected override void SetupJson() => ShowPicture(_icon, $"icon_{Model.Json}", $"Unable to load icon_{Model.Json} from resources");

    protected override void SetupValue() => _valueText.Text = Model.Value.ToString(CultureInfo.InvariantCulture);

    protected override void SetupHighlitght()
    {
        if (Model.Highlight)
            _icon.Color = Theme.Gold;
    }
}

/// <summary>A character, drawn from its figure.</summary>
public sealed class CharacterGachaView : GachaPrizeView
{
    private readonly Image _picture = Icon();

    public static CharacterGachaView Build()
    {
        var view = new CharacterGachaView();
        return Portrait(view._picture).As(view);
    }

    /// <summary>
    /// Here the payload itself is the sprite's name, without a prefix.
    /// </summary>
    protected override void SetupJson() => ShowPicture(_picture, Model.Json ?? "", $"Unable to find {Model.Json} in resources");
}
