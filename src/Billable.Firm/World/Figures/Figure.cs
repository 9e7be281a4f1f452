using Billable.Engine.Animation;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Figures;

/// <summary>The top of a person's jointed figure, which stands on its node and faces +z. <see cref="FigureLibrary"/> builds it.</summary>
public sealed class Figure : Component
{
    public required Look Look { get; init; }

    public required Animator Animator { get; init; }

    /// <summary>Just above the head, for bubbles and effects.</summary>
    public required Node AlertAnchor { get; init; }

    /// <summary>In front of the chest, where something held in both arms rests.</summary>
    public required Node CarryAnchor { get; init; }

    /// <summary>The grip of the right hand.</summary>
    public required Node HandAnchor { get; init; }

    /// <summary>On the floor ahead, where a pushed wheelchair stands.</summary>
    public required Node TrolleyAnchor { get; init; }
}
