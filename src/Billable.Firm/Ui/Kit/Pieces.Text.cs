using Billable.Engine;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit;

// The text styles. Each takes the key of a text in the "UI" sheet or another; without a key, the menu fills it in.
public static partial class Pieces
{
    /// <summary>The one big line of a celebration or a splash, readable on any ground.</summary>
    public static Label Display(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Display", 84, FontWeight.ExtraBold, Theme.White, maxLines: 2, key, sheet).Centered().Outlined();

    /// <summary>A menu's name, on its header.</summary>
    public static Label Title(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Title", 54, FontWeight.ExtraBold, Theme.White, maxLines: 1, key, sheet);

    public static Label Subtitle(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Subtitle", 32, FontWeight.SemiBold, Theme.Mist, maxLines: 2, key, sheet);

    /// <summary>The name of a row, card or section.</summary>
    public static Label Heading(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Heading", 42, FontWeight.ExtraBold, Theme.Ink, maxLines: 1, key, sheet);

    /// <summary>Sentences, over as many lines as they need.</summary>
    public static Label Body(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Body", 40, FontWeight.SemiBold, Theme.Ink, maxLines: 0, key, sheet);

    /// <summary>Second text: a hint, a unit, the name of a figure.</summary>
    public static Label Caption(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Caption", 32, FontWeight.SemiBold, Theme.Muted, maxLines: 0, key, sheet);

    public static Label Number() => Text("Number", 44, FontWeight.ExtraBold, Theme.Ink, maxLines: 1);

    /// <summary>Short and bold, for pills, bars and badges.</summary>
    public static Label Tag(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Tag", 32, FontWeight.ExtraBold, Theme.White, maxLines: 1, key, sheet).Centered();

    public static Label ButtonText(string? key = null, string sheet = TextSheets.Ui) =>
        Text("Label", 42, FontWeight.ExtraBold, Theme.White, maxLines: 1, key, sheet).Centered();

    private static Label Text(
        string name,
        float size,
        FontWeight weight,
        Rgba color,
        int maxLines,
        string? key = null,
        string sheet = ""
    )
    {
        var label = Make(
            name,
            new Label
            {
                FontSize = size,
                Weight = weight,
                Color = color,
                MaxLines = maxLines,
            }
        );
        if (key is not null)
            label.Node.Add(new TextLocalize(key, sheet));
        return label;
    }
}
