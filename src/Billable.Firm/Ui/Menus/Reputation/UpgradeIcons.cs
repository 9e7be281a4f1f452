using Billable.Engine.Content;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>How a reputation upgrade stands. The number is part of the name of its icon.</summary>
public enum UpgradeState
{
    Active = 1,
    Inactive,
    Locked,
}

/// <summary>Makes an upgrade's three icons from its one drawing: ticked, plain and faded.</summary>
public sealed class UpgradeIcons(ContentFolder content, SpriteCatalog sprites)
{
    private const string Tick = """
        <circle cx="52" cy="52" r="10.5" fill="#35B15F" stroke="#232C4D" stroke-width="3"/>
        <path d="M47 52l3.5 4 6.5-7.5" fill="none" stroke="#FFFFFF" stroke-width="3" stroke-linecap="round"/>
        """;

    public Sprite Get(string iconName, UpgradeState state)
    {
        // Under its own name, a missing drawing is reported like any other.
        if (sprites.FindDrawing(iconName) is not { } path)
            return new Sprite(iconName);
        var drawing = content.ReadText(path);
        var picture = state switch
        {
            UpgradeState.Active => drawing + Tick,
            UpgradeState.Locked => $"""<g opacity="0.55">{drawing}</g>""",
            _ => drawing,
        };
        return new Sprite($"{iconName}_{(int)state}")
        {
            Drawing = $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">{picture}</svg>""",
        };
    }
}
