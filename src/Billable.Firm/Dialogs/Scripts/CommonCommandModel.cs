using Billable.Firm.Dialogs.Characters;

namespace Billable.Firm.Dialogs.Scripts;

/// <summary>What the lines of one script remember of its characters.</summary>
public sealed class CommonCommandModel
{
    /// <summary>The narrator, who is never shown.</summary>
    public const string CHARACTER_NONE = "NONE";

    private const string DefaultExpression = "TALK_01";

    private readonly Dictionary<string, DialogCharacterData> _characterStatus = [];

    public string LastCharacter { get; private set; } = "";

    /// <summary>The character as last recorded, or else on the left, talking.</summary>
    public DialogCharacterData GetCharacter(string name) =>
        _characterStatus.GetValueOrDefault(name) ?? new(name, DefaultExpression);

    public void SetCharacter(DialogCharacterData data)
    {
        LastCharacter = data.CharacterId;
        _characterStatus[data.CharacterId] = data;
    }
}
