/*
 * Draws a button that sends an echo call and a line of text that follows it from unsent to sent,
 * then to success or failure.
 */
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;

namespace Billable.DevTools.Editor;

/// <summary>Checks that the server answers.</summary>
public sealed class CoreServerGameEditorMenu(CallFactory calls) : IGameEditorMenu
{
    private string _echoText = "";

    public string Name => "CoreServer";

    public void Enable() => _echoText = "Not sent";

    public void DrawEditor(GameEditorUI ui)
    {
        if (ui.Button("Echo"))
        {
            // Comes before the call, so a reply's text is the last one written.
            _echoText = "Sent, not replied";
            var call = calls.Create<CallEcho>();
            call.Voice = "Echo test string";
            call.Call(_ => _echoText = "echo success", _ => _echoText = "echo fail");
        }

        ui.Text(_echoText);
    }
}
