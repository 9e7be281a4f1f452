using System.Reflection;
using Billable.Engine.Content;
using Billable.Engine.StateMachines;

namespace Billable.Simulation.Checks;

/// <summary>Every behaviour graph names only actions, parameters, variables, events and states that exist.</summary>
public sealed class BehaviourRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        // Each scene's container installs only its own actions, so the rule takes those of every project. The general
        // systems are left out: no shipped graph runs on them, and their tutorial actions have the same names as the firm's.
        var sources = Directory
            .GetFiles(AppContext.BaseDirectory, "Billable.*.dll")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(project => project != "Billable.Template")
            .Select(project => new ActionSource(Assembly.Load(project)));
        var graphs = new BehaviourLibrary(game.Get<ContentFolder>(), sources);
        return ContentCheck.LoadEach(graphs.Names, graphs.Check);
    }
}
