using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Tree;
using Billable.Firm.Figures;
using Billable.Firm.Scenery;

namespace Workbench.Checks;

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

/// <summary>Every clip that a slot names is one that people have.</summary>
public sealed class SlotClipRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var content = game.Get<ContentFolder>();
        var person = AnimationLibrary.Of(content).Get("person");
        return from building in BuildingLibrary.Of(content).Buildings
               from zone in new Showroom(game.Stage, building.Name).Rig.Zones
               from slot in Showroom.SlotsOf(zone)
               from clip in new[] { slot.Plan.Animation, slot.Plan.ProcessAnimation }.OfType<Reference>()
               where person.FindState(clip.Name) is null
               select clip.Unknown("clip").Message;
    }
}
