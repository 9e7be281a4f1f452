/*
 * Finds the public methods of a suite by reflection, runs the scenarios among them through Try,
 * and prints a line per problem and then the totals. Try turns a run into null for a pass or a
 * text for anything else, and Run returns true when no text came back.
 */
using System.Reflection;
using Xunit.Sdk;

namespace Billable.Buildings.Tests.Harness;

/// <summary>Runs one suite without a test host: every method whose name begins with "test", each on a fresh fixture.</summary>
public static class DoTests
{
    public static bool Run<TSuite>(TextWriter output)
        where TSuite : Suite, new()
    {
        var scenarios = typeof(TSuite)
            .GetMethods()
            .Where(method => method.Name.StartsWith("test", StringComparison.Ordinal))
            .ToList();
        // ToList runs the scenarios once; left lazy, the loop and each count would run them again.
        var problems = scenarios
            .Select(scenario => (scenario.Name, Problem: Try<TSuite>(scenario)))
            .Where(run => run.Problem is not null)
            .ToList();
        foreach (var (name, problem) in problems)
            output.WriteLine($"{typeof(TSuite).FullName}.{name}: {problem}");
        output.WriteLine($"{scenarios.Count - problems.Count} passed, {problems.Count} failed");
        return problems.Count == 0;
    }

    private static string? Try<TSuite>(MethodInfo scenario)
        where TSuite : Suite, new()
    {
        try
        {
            var suite = new TSuite();
            // Without this flag a failed assertion would arrive wrapped in
            // TargetInvocationException and be reported as an error.
            scenario.Invoke(suite, BindingFlags.DoNotWrapExceptions, null, null, null);
            return suite.Expectations == 0 ? "warning: nothing was expected" : null;
        }
        catch (XunitException failure)
        {
            return $"failed: {failure.Message}";
        }
        catch (Exception error)
        {
            return $"error: {error}";
        }
    }
}
