/*
 * Provides two menus for the game editor overlay, one that tests the server with an echo and one
 * that shows the player and changes the account. Both redraw from their fields, which Enable
 * resets and button presses or replies update.
 */
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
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
            // Set before the call goes out, so that it cannot overwrite the reply's text.
            _echoText = "Sent, not replied";
            var call = calls.Create<CallEcho>();
            call.Voice = "Echo test string";
            call.Call(_ => _echoText = "echo success", _ => _echoText = "echo fail");
        }

        ui.Text(_echoText);
    }
}

/// <summary>Shows the account, and restarts the game as a new one or as another.</summary>
public sealed class PlayerInfoGameEditorMenu(IGameStaticModel staticModel, UserController user, IMessageBusGlobalSubscriber bus)
    : IGameEditorMenu
{
    /// <summary>
    /// Holds the typed id apart from the model, which changes only when a button is pressed.
    /// </summary>
    private string _newLocalUserId = "";
    private bool _areResourcesOpen;

    public string Name => "Player";

    public void Enable() => _newLocalUserId = staticModel.LocalUserId;

    public void DrawEditor(GameEditorUI ui)
    {
        if (ui.Buttons("Register", "Relogin") is { } choice)
        {
            // Relogin stores the typed id and Register clears it. This precedes the event, so a
            // subscriber that reads the id finds the new one.
            staticModel.LocalUserId = choice == "Relogin" ? _newLocalUserId : "";
            bus.Notify(new SyncErrorEvent(0));
        }

        _newLocalUserId = ui.TextField("LocalUserId", _newLocalUserId);
        ui.Text($"ID: {user.GetIdUser()}");
        _areResourcesOpen = ui.Collapse("Resources", _areResourcesOpen, () =>
        {
            foreach (var id in staticModel.Resources)
                ui.Text($"{id} {user.GetResourceAmount(id)}");
        });
    }
}
