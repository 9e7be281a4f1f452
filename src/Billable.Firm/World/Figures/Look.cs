using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Firm.People;

namespace Billable.Firm.World.Figures;

/// <summary>How one person appears, written as "FEMALE suit bob glasses skin=tan coat=navy". See docs/game/figures.md.</summary>
public sealed record Look(string Id, eZodPeopleGender Gender, IReadOnlyList<Reference> Wears, Palette Palette)
{
    private static readonly Dictionary<string, eZodPeopleGender> Genders = Enum.GetValues<eZodPeopleGender>()
        .ToDictionary(gender => gender.ToString());

    // In the order of the palette slots that the models use, each with the dye it has unless the look says otherwise.
    private static readonly (string Name, string Dye)[] Slots =
    [
        ("skin", "rosy"),
        ("hair", "chestnut"),
        ("coat", "navy"),
        ("trousers", "navy"),
        ("flair", "red"),
        ("shirt", "white"),
        ("shoes", "black"),
    ];

    /// <summary>The animator's path under content/animation.</summary>
    public string Moves { get; private init; } = "person";

    /// <summary>A second sprite name for the portrait, where a menu knows the person by another name.</summary>
    public string? PortraitAlias { get; private init; }

    internal static Look Parse(string id, Reference line, IReadOnlyDictionary<string, Rgba> dyes)
    {
        var words = line
            .Name.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(word => line with { Name = word })
            .ToList();
        var gender = words.Count > 0 ? words[0].Resolve(Genders, "gender") : throw line.Origin.Error("expected a gender");
        var colours = Array.ConvertAll(Slots, slot => (line with { Name = slot.Dye }).Resolve(dyes, "dye"));
        var look = new Look(id, gender, [.. words.Skip(1).Where(word => !word.Name.Contains('='))], Palette.Plain);
        foreach (var word in words)
        {
            if (word.Name.Split('=', 2) is not [var key, var value])
                continue;
            if (Array.FindIndex(Slots, slot => slot.Name == key) is >= 0 and var index)
                colours[index] = (word with { Name = value }).Resolve(dyes, "dye");
            else if (key == "moves")
                look = look with { Moves = $"person/{value}" };
            else
                look = key == "portrait" ? look with { PortraitAlias = value } : throw word.Unknown("option");
        }

        return look with
        {
            Palette = new Palette(colours),
        };
    }
}
