using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Puts one of a fixed set of sprites on the image of its node. The game does not use it.</summary>
public sealed class HeaderIconWidget(params IReadOnlyList<Sprite> sprites) : Component
{
    public void SetSprite(string spriteName)
    {
        if (sprites.FirstOrDefault(sprite => sprite.Name == spriteName) is { } found)
            Node.Require<Image>().Sprite = found;
        else
            Log.Error($"No sprite available sprite was found with the name{spriteName}");
    }
}
