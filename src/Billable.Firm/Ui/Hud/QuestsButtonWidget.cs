/*
 * Shows on the quests button whether a completed quest is waiting. Nothing is polled here, so
 * Refresh has to be called when quests change.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Quests;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>Pulses, with a star for its icon, while a completed quest waits to be claimed.</summary>
public sealed class QuestsButtonWidget : NotifyingButton
{
    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    private Image _icon = null!;

    public static QuestsButtonWidget Build()
    {
        var button = new QuestsButtonWidget { _icon = Icon("icon_clipboard") };
        return HudPieces.Tile(button, "Hud_Quests", button._icon, Tag("UI_HUD_QUESTS"));
    }

    public void Refresh()
    {
        SetNotification(_quests.IsAnyQuestCompleted() is not null);
        // Read after SetNotification, so that the icon always agrees with the pulse.
        _icon.Sprite = IsNotifying ? "icon_star" : "icon_clipboard";
    }
}
