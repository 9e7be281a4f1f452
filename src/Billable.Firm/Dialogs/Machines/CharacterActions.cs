using System.Numerics;
using Billable.Firm.Dialogs.Characters;

namespace Billable.Firm.Dialogs.Machines;

/// <summary>Brings a character on, or gives a shown one a whole new state. The game does not use it.</summary>
public sealed class ShowDialogCharacter : DialogBaseAction
{
    public string CharacterId { get; set; } = "";

    public string Expression { get; set; } = "";

    public bool Focus { get; set; }

    public bool Flipped { get; set; }

    public eCharacterAlignment EntryPoint { get; set; }

    public eCharacterAlignment Alignment { get; set; }

    public Vector2 Offset { get; set; }

    protected override void OnEnter() =>
        Dialogs.ShowCharacter(new DialogCharacterData(CharacterId, Expression, Focus, Flipped, EntryPoint, Alignment, Offset));
}

/// <summary>Sends a character off. The game does not use it.</summary>
public sealed class HideDialogCharacter : DialogBaseAction
{
    public string CharacterId { get; set; } = "";

    public eCharacterAlignment ExitPoint { get; set; }

    protected override void OnEnter() => Dialogs.HideCharacter(CharacterId, ExitPoint);
}

/// <summary>Changes one thing about a shown character, and does nothing for any other. The game does not use it.</summary>
public abstract class ChangeDialogCharacter : DialogBaseAction
{
    public string CharacterId { get; set; } = "";

    protected abstract DialogCharacterData Change(DialogCharacterData data);

    protected override void OnEnter()
    {
        if (Dialogs.GetActiveCharacterData(CharacterId) is { } data)
            Dialogs.ShowCharacter(Change(data));
    }
}

/// <inheritdoc/>
public sealed class ChangeDialogCharacterAlignment : ChangeDialogCharacter
{
    public eCharacterAlignment Alignment { get; set; }

    public Vector2 Offset { get; set; }

    protected override DialogCharacterData Change(DialogCharacterData data) =>
        data with
        {
            Alignment = Alignment,
            Offset = Offset,
        };
}

/// <inheritdoc/>
public sealed class ChangeDialogCharacterExpression : ChangeDialogCharacter
{
    public string Expression { get; set; } = "";

    protected override DialogCharacterData Change(DialogCharacterData data) => data with { Expression = Expression };
}

/// <inheritdoc/>
public sealed class ChangeDialogCharacterFocus : ChangeDialogCharacter
{
    public bool Focus { get; set; }

    protected override DialogCharacterData Change(DialogCharacterData data) => data with { Focus = Focus };
}
