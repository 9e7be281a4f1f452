/*
 * Shows or hides the popup's extra image through the dialog service, as Read has found in the
 * line's arguments.
 */
using Billable.Firm.Dialogs.Scripts;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>IMAGE: shows a sprite over the speakers, or hides it.</summary>
public sealed class DialogCommandImage : DialogCommandBase
{
    private bool _hide;

    public string? ImageName { get; private set; }

    public override bool IsCleanUp => _hide;

    protected override void Read(CommandLine line)
    {
        // Order does not matter: HIDE anywhere wins in Act, even beside a name, and the last of
        // several names is kept.
        foreach (var piece in line.Arguments)
        {
            if (piece.Equals("HIDE", StringComparison.OrdinalIgnoreCase))
                _hide = true;
            else
                ImageName = piece;
        }
    }

    protected override void Act()
    {
        if (_hide)
            Dialogs.HideExtraImage();
        else
            Dialogs.ShowExtraImage(ImageName);
    }
}
