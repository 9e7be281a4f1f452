namespace Billable.Framework.Ui.Buttons;

/// <summary>Decides whether a drag that starts on a button may move the list the button is in.</summary>
public interface IButtonShouldSendEventsService
{
    bool ShouldSendEvents(ButtonBase button);
}
