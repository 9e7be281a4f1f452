/*
 * Hands one line, with or without a speaker's name, to the dialog service on entry and finishes at
 * once. The popup has to be shown already, as by ShowDialogPopup.
 */
using Billable.Engine.StateMachines;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Dialogs.Popups;

namespace Billable.Firm.Dialogs.Machines;

/// <summary>Says a line; the event comes when the player dismisses it. The game does not use it.</summary>
public sealed class ShowDialogMessage : DialogBaseAction
{
    public string MessageKey { get; set; } = "";

    public string MessageSheet { get; set; } = "";

    public string MessageFormatVariable { get; set; } = "";

    public DialogMessageData.eTextSpeed TextSpeed { get; set; }

    public bool WithTitle { get; set; }

    public string TitleKey { get; set; } = "";

    public string TitleSheet { get; set; } = "";

    public DialogTitleData.eAlignment TitleAlignment { get; set; }

    public bool UseDefaultColors { get; set; }

    public string ColorCode { get; set; } = "";

    public MachineEvent FinishedEvent { get; set; }

    protected override void OnEnter()
    {
        // Line and name share this code, each under its own prefix in the colour library; an empty
        // code counts as the default.
        var color = UseDefaultColors || ColorCode.Length == 0 ? DialogMessageData.DEFAULT_COLOR_CODE : ColorCode;
        // Nothing here releases the lock; HideDialogPopup does so when told to.
        Selection.Lock(DialogPopup.BackgroundButtonName);
        Dialogs.ShowMessage(
            new DialogMessageData(MessageKey, MessageSheet, TextSpeed, color) { Format = MessageFormatVariable },
            WithTitle ? new DialogTitleData(TitleKey, TitleSheet, TitleAlignment, color) : null,
            () => Send(FinishedEvent)
        );
    }
}
