/*
 * Runs one suite through DoTests with exit code 0 or 1, or hands the arguments to xUnit.
 */
using Billable.Buildings.Tests.Harness;
using Xunit.Runner.InProc.SystemConsole;

return args switch
{
    ["buildings"] => DoTests.Run<Billable.Buildings.Tests.Construction.UnitTests>(Console.Out) ? 0 : 1,
    ["rooms"] => DoTests.Run<Billable.Buildings.Tests.Rooms.UnitTests>(Console.Out) ? 0 : 1,
    _ => await ConsoleRunner.Run(args),
};
