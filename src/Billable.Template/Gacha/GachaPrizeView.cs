using Billable.Engine.Tree;
using Billable.Framework.GameData.Gacha;

namespace Billable.Templates.Gacha;

/// <summary>Shows one prize. Call <see cref="Setup"/> once the view is in the scene.</summary>
public abstract class GachaPrizeView : Component
{
    protected GachaPrizesModel Model { get; private set; } = new();

    public virtual void Setup(GachaPrizesModel model)
    {
        Model = model;
        Show();
    }

    public void Show()
    {
        SetupJson();
        SetupValue();
        SetupHighlitght();
    }

    protected abstract void SetupJson();

    protected virtual void SetupValue() { }

    protected virtual void SetupHighlitght() { }
}
