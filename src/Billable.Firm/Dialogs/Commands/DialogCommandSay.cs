using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Dialogs.Scripts;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>A bare text key: the last character says it, and the script waits until the player has dismissed it.</summary>
public sealed class DialogCommandSay(CommonCommandModel commonModel) : DialogCommandBase
{
    public const string SHEET_DIALOG = "DIALOG";
    public const string SHEET_CHARACTERS = "CHARACTERS";

    private const string NarratorColor = "NARRATOR";

    [Inject]
    private readonly IDialogStoredMessagesService _storedMessages = null!;

    public string StringToSay { get; private set; } = "";

    /// <summary>What fills the text's placeholder: the name of a stored message, or else the value itself.</summary>
    public string Format { get; set; } = "";

    public override bool BlockDialogInput => false;

    public override bool IsTutorialStep => true;

    private bool IsNarrator => commonModel.LastCharacter == CommonCommandModel.CHARACTER_NONE;

    public override void Parse(string line) => StringToSay = line;

    public override IEnumerable<Wait> Process()
    {
        var isDismissed = false;
        // On a hidden popup the line could never be dismissed.
        Dialogs.ShowPopup(() => Dialogs.ShowMessage(CreateMessageData(), CreateTitleData(), () => isDismissed = true));
        yield return Wait.Until(() => isDismissed);
    }

    private DialogMessageData CreateMessageData() =>
        new(StringToSay, SHEET_DIALOG)
        {
            ColorCode = IsNarrator ? NarratorColor : DialogMessageData.DEFAULT_COLOR_CODE,
            Format = Format.Length > 0 && _storedMessages.TryGetMessage(Format, out var stored) ? stored : Format,
        };

    private DialogTitleData? CreateTitleData()
    {
        var speaker = commonModel.GetCharacter(commonModel.LastCharacter);
        return IsNarrator ? null : new(speaker.CharacterId, SHEET_CHARACTERS, (DialogTitleData.eAlignment)speaker.Alignment);
    }
}
