/*
 * Turns a bracketed line into a character's new state and plays it on the popup. Parse starts from
 * what the shared model remembers of that character and applies the words in order, so a line need
 * only name what changes. Process then shows or hides the character.
 */
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Scripts;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>A line in square brackets: a character comes on, changes or leaves, and says the lines that follow.</summary>
public sealed class DialogCommandCharacter(CommonCommandModel commonModel) : DialogCommandBase
{
    public DialogCharacterData Character { get; private set; } = null!;

    public bool IsExit { get; private set; }

    public override void Parse(string line)
    {
        // "[Enter Bob left]" becomes ENTER, BOB, LEFT with the name at index 1; "[Bob happy]" has
        // it at index 0.
        var pieces = line.Replace("[", "").Replace("]", "").ToUpperInvariant().Split(' ');
        IsExit = pieces[0] == "EXIT";
        var nameIndex = IsExit || pieces[0] == "ENTER" ? 1 : 0;
        var name = pieces.ElementAtOrDefault(nameIndex) ?? throw new FormatException("The character's name is missing.");
        // Focus is set before the words are applied, so that LOST_FOCUS can still take it away.
        var character = pieces.Skip(nameIndex + 1).Aggregate(commonModel.GetCharacter(name) with { Focus = true }, Modify);
        Character = character with { EntryPoint = character.Alignment };
        commonModel.SetCharacter(Character);
    }

    public override IEnumerable<Wait> Process()
    {
        // Stored again at run time, since parsing other lines may have changed the shared model in
        // the meantime.
        commonModel.SetCharacter(Character);
        if (Character.CharacterId == CommonCommandModel.CHARACTER_NONE)
            yield break;

        if (IsExit)
            Dialogs.HideCharacter(Character.CharacterId, Character.Alignment);
        else
            Dialogs.ShowCharacter(Character);
        yield return Wait.NextFrame;
    }

    /// <summary>
    /// A later word overrides an earlier one of its kind. Doubled spaces give empty pieces, which
    /// change nothing, and an unknown word becomes the expression.
    /// </summary>
    private static DialogCharacterData Modify(DialogCharacterData data, string piece) =>
        piece switch
        {
            "LEFT" => data with { Alignment = eCharacterAlignment.Left },
            "RIGHT" => data with { Alignment = eCharacterAlignment.Right },
            "CENTER" => data with { Alignment = eCharacterAlignment.Center },
            "FLIPPED" or "NOT_FLIPPED" => data with { Flipped = piece == "FLIPPED" },
            "FOCUS" or "LOST_FOCUS" => data with { Focus = piece == "FOCUS" },
            "" => data,
            _ => data with { Expression = piece },
        };
}
