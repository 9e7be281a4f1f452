using System.Numerics;
using Billable.Engine;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Backgrounds;

/// <summary>Fills its rectangle with a drifting pattern whose tiles keep their shape on any screen.</summary>
public class BackgroundParallax : Component
{
    private Node? _sheet;

    public required Sprite Sprite { get; init; }

    public Rgba Color { get; init; } = Rgba.White;

    /// <summary>How many tiles show across and up on a screen of <see cref="BaseResolution"/>.</summary>
    public Vector2 BaseTile { get; init; } = Vector2.One;

    public Vector2 BaseResolution { get; init; } = CanvasScaler.DefaultReferenceSize;

    /// <summary>In tiles a second.</summary>
    public Vector2 OffsetSpeed { get; init; }

    /// <summary>Keeps the base number of tiles across, whatever the screen.</summary>
    public bool BlockX { get; init; }

    public bool BlockY { get; init; }

    /// <summary>Drifts by itself, without being ticked.</summary>
    public bool UseFrameUpdate { get; init; }

    /// <summary>How many tiles show across and up.</summary>
    public Vector2 Tiling { get; private set; }

    /// <summary>How far the pattern has drifted, from 0 up to 1 tile.</summary>
    public Vector2 Offset { get; private set; }

    public void Initialize()
    {
        if (_sheet is not null)
            return;
        var fitted = BaseTile * AdjustWidthAndHeight(Stage.Get<Screen>().Size / BaseResolution);
        Tiling = new Vector2(BlockX ? BaseTile.X : fitted.X, BlockY ? BaseTile.Y : fitted.Y);
        Node.Add<Clip>();
        _sheet = Node.AddChild("Tiles");
        _sheet.Rect();

        // One more each way than fit, to fill the gap that the drift opens.
        for (var row = 0; row < Tiling.Y + 1; row++)
        {
            for (var column = 0; column < Tiling.X + 1; column++)
            {
                var tile = _sheet.AddChild("Tile").Add(new Image { Sprite = Sprite, Color = Color }).Rect;
                tile.AnchorMin = new Vector2(column, row) / Tiling;
                tile.AnchorMax = new Vector2(column + 1, row + 1) / Tiling;
            }
        }
    }

    public void Tick(float deltaTime)
    {
        var moved = Offset + (OffsetSpeed * deltaTime);
        Offset = moved - new Vector2(MathF.Floor(moved.X), MathF.Floor(moved.Y));
        _sheet?.Rect().AnchoredPosition = -Offset / Tiling * Node.Rect().Size;
    }

    public void ChangeSprite(Sprite sprite)
    {
        foreach (var tile in _sheet?.Children ?? [])
            tile.Require<Image>().Sprite = sprite;
    }

    public void ChangeColor(Rgba color)
    {
        foreach (var tile in _sheet?.Children ?? [])
            tile.Require<Image>().Color = color;
    }

    /// <summary>
    /// By how much to multiply the base number of tiles, given the screen's size as a multiple of the base resolution.
    /// </summary>
    protected virtual Vector2 AdjustWidthAndHeight(Vector2 screen) =>
        screen / (Node.FindAbove<CanvasScaler>()?.MatchWidthOrHeight == 0f ? screen.X : screen.Y);

    protected override void OnUpdate(float deltaTime)
    {
        if (UseFrameUpdate)
            Tick(deltaTime);
    }
}
