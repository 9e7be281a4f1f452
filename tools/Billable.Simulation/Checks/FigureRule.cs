using Billable.Engine.Content;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;

namespace Billable.Simulation.Checks;

/// <summary>Every look builds, and has each node that its clips move: the animator itself would skip a misspelt one.</summary>
public sealed class FigureRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var figures = FigureLibrary.Of(game.Get<ContentFolder>());
        return from look in figures.Looks
            let figure = figures.Build(look.Id)
            from state in figure.Animator.Controller.States
            from name in state.Clip.NodeNames
            where figure.Node.Find(name, includeInactive: true) is null
            select $"content/animation/{look.Moves}.yaml: '{state.Name}' moves '{name}', which no figure has";
    }
}
