using System.Reflection;
using Billable.Engine.Content;
using Billable.Engine.StateMachines;

namespace Billable.Simulation.Checks;

/// <summary>Every behaviour graph names only actions, parameters, variables, events and states that exist.</summary>
public sealed class BehaviourRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        // Each scene's container installs only its own actions, so the rule takes those of every project. The firm's come
        // last, since a name that it shares means its own action.
        var sources = Directory
            .GetFiles(AppContext.BaseDirectory, "Billable.*.dll")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .OrderBy(project => project == "Billable.Firm")
            .Select(project => new ActionSource(Assembly.Load(project)));
        var graphs = new BehaviourLibrary(game.Get<ContentFolder>(), sources);
        return ContentCheck.LoadEach(graphs.Names, graphs.Check);
    }
}
