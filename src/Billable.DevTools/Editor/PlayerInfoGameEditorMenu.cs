/*
 * Draws two buttons that set the local user id and announce a SyncErrorEvent, then an editable id,
 * the current user's id and a section of resource amounts. Enable copies the model's id into the
 * field, and edits stay in that copy until Relogin writes it back.
 */
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;

namespace Billable.DevTools.Editor;

/// <summary>Shows the account, and restarts the game as a new one or as another.</summary>
public sealed class PlayerInfoGameEditorMenu(IGameStaticModel staticModel, UserController user, IMessageBusGlobalSubscriber bus)
    : IGameEditorMenu
{
    private string _newLocalUserId = "";
    private bool _areResourcesOpen;

    public string Name => "Player";

    public void Enable() => _newLocalUserId = staticModel.LocalUserId;

    public void DrawEditor(GameEditorUI ui)
    {
        if (ui.Buttons("Register", "Relogin") is { } choice)
        {
            // Register ignores the field and clears the id. The id is set before the event goes
            // out, so that subscribers find the new one.
            staticModel.LocalUserId = choice == "Relogin" ? _newLocalUserId : "";
            bus.Notify(new SyncErrorEvent(0));
        }

        _newLocalUserId = ui.TextField("LocalUserId", _newLocalUserId);
        ui.Text($"ID: {user.GetIdUser()}");
        _areResourcesOpen = ui.StartCollapse("Resources", _areResourcesOpen);
        if (_areResourcesOpen)
        {
            foreach (var id in staticModel.Resources)
                ui.Text($"{id} {user.GetResourceAmount(id)}");
        }

        ui.EndCollapse();
    }
}
