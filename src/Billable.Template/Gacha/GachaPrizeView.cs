using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.GameData.Gacha;

namespace Billable.Templates.Gacha;

/// <summary>Shows one prize. Call <see cref="Setup"/> once the view is in the scene.</summary>
public abstract class GachaPrizeView : Component
{
    [Inject]
    private readonly SpriteCatalog _sprites = null!;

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

    protected void ShowPicture(Image image, string sprite, string complaint)
    {
        if (_sprites.Has(sprite))
            image.Sprite = sprite;
        else
            Log.Error(complaint);
    }
}
