using System.Numerics;

namespace Billable.Firm.Dialogs.Characters;

/// <summary>Where a character stands, comes from or leaves to.</summary>
public enum eCharacterAlignment
{
    Left,
    Right,
    Center,
}

/// <summary>One shown state of one character. Unflipped, a character looks to the right.</summary>
public sealed record DialogCharacterData(
    string CharacterId,
    string Expression,
    bool Focus = false,
    bool Flipped = false,
    eCharacterAlignment EntryPoint = eCharacterAlignment.Left,
    eCharacterAlignment Alignment = eCharacterAlignment.Left,
    Vector2 Offset = default
);
