/*
 * Holds shared panel shapes, which pieces use as they are or vary through a with expression that
 * leaves the shared value unchanged.
 */
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>The outlines and reliefs that the pieces share.</summary>
public static class Shapes
{
    public static readonly PanelShape Round = new(999);
    public static readonly PanelShape Tile = new(24);
    public static readonly PanelShape Card = new(30) { Lip = 8, LipShade = 0.15f };
    public static readonly PanelShape Raised = new(30)
    {
        Lip = 12,
        LipShade = 0.3f,
        Sheen = 0.1f,
    };
    /// <summary>
    /// Must stay below Raised, because static fields initialise in textual order; the lip, its
    /// shade and the sheen carry over from there.
    /// </summary>
    public static readonly PanelShape Button = Raised with { Gloss = 0.17f, Border = 4, BorderColor = Theme.Ink.WithAlpha(0.5f) };
    public static readonly PanelShape Bar = Round with { Gloss = 0.35f };
    public static readonly PanelShape Floating = new(30) { Shadow = 14 };
    public static readonly PanelShape Window = new(48) { Shadow = 36 };
}
