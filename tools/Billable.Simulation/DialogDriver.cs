using Billable.Engine.Injection;
using Billable.Firm.Dialogs.Scripts;

namespace Billable.Simulation;

/// <summary>Dialog scripts written in place, for tests and shots.</summary>
public static class DialogDriver
{
    extension(FirmDriver firm)
    {
        /// <param name="script">Its lines, with "|" between them.</param>
        public List<DialogCommandBase> ParseDialog(string script) =>
            firm.Get<Injector>().Create<DialogFileLoaderSubController>().ProcessLines(script.Split('|'));

        /// <inheritdoc cref="ParseDialog"/>
        public void LaunchDialog(string script, Action? onFinished = null) =>
            firm.Get<DialogFromFileSystem>().Launch("Scratch", firm.ParseDialog(script), onFinished);
    }
}
