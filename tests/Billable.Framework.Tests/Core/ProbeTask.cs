using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Tests.Core;

/// <summary>Writes its name into a journal when it starts, and completes at once unless it is held.</summary>
internal sealed class ProbeTask(string name, List<string> journal, bool held = false, bool once = false) : Task
{
    protected override void DoStart()
    {
        DontRunAgain = once;
        journal.Add(name);
        if (!held)
            Complete();
    }
}
