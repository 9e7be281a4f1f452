using System.CommandLine;

namespace Workbench;

/// <summary>One verb of the Workbench's command line.</summary>
public interface ITool
{
    Command Describe();
}
