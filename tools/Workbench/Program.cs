/*
 * Gathers the tools by discovery, adds each one's command to the root, and returns the invoked
 * command's exit code.
 */
using System.CommandLine;
using Billable.Simulation;
using Workbench;

var root = new RootCommand("Checks, pictures and scripted runs of the game. Each exits non-zero on a finding.");
foreach (var tool in Discovery.All<ITool>())
    root.Add(tool.Describe());
return root.Parse(args).Invoke(new InvocationConfiguration { ProcessTerminationTimeout = null });
