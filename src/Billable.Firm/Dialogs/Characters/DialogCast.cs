using System.Numerics;
using Billable.Engine.Content;
using Billable.Firm.World.Figures;

namespace Billable.Firm.Dialogs.Characters;

/// <summary>Who can speak in a dialog, and the expressions that all of them have.</summary>
public sealed class DialogCast
{
    /// <summary>The look that each character wears.</summary>
    public required OrderedDictionary<string, string> Characters { get; init; }

    public required OrderedDictionary<string, CharacterExpressionData> Expressions { get; init; }

    public static DialogCast Of(ContentFolder content) =>
        content.Shared(static folder => folder.Load<DialogCast>("dialogs/cast.yaml"));
}

/// <summary>A face, a pose and a voice.</summary>
public sealed class CharacterExpressionData
{
    public Mood Face { get; init; }

    /// <summary>The face that alternates with <see cref="Face"/> while the line is typed.</summary>
    public Mood Speaking { get; init; }

    /// <summary>Turns of the figure's joints, in degrees.</summary>
    public OrderedDictionary<string, Vector3> Pose { get; init; } = [];

    public string[] Voices { get; init; } = [];
}
