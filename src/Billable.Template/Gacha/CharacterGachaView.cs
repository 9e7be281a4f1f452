/*
 * Builds the figure that a prize's payload names, and spins it by turning the view's own node. The
 * inherited Setup leads to SetupJson, which swaps the figure, while OnUpdate keeps turning
 * whatever is there.
 */
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;

namespace Billable.Templates.Gacha;

/// <summary>A character as a living figure in the world, turning on the spot. The prize's payload names its look.</summary>
public sealed class CharacterGachaView : GachaPrizeView
{
    private const float DegreesPerSecond = 30;

    [Inject]
    private readonly ContentFolder _content = null!;

    private Node? _character;
    private float _heading;

    protected override void SetupJson()
    {
        // Setup may run again on the same view, so the old figure goes first; an unknown payload
        // then leaves none.
        _character?.Destroy();
        _character = null;
        var figures = FigureLibrary.Of(_content);
        if (figures.Find(Model.Json ?? "") is { } look)
            _character = Node.AddChild(figures.Build(look.Id).Node);
        else
            Log.Error($"Unable to find {Model.Json} in resources");
    }

    protected override void OnUpdate(float deltaTime)
    {
        // At 30 degrees per second, a full turn takes 12 seconds.
        _heading += DegreesPerSecond * deltaTime;
        Transform.LocalRotation = Transform.Euler(0, _heading, 0);
    }
}
