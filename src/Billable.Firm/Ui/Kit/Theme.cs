using Billable.Engine;
using Billable.Engine.Content;
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.Ui.Kit;

/// <summary>The interface's colours, by what they are for. Their values are in the colour library.</summary>
public static class Theme
{
    public static readonly Rgba Ink = Named("kit_ink");
    public static readonly Rgba Navy = Named("kit_navy");
    public static readonly Rgba Paper = Named("kit_paper");
    public static readonly Rgba White = Named("kit_white");
    public static readonly Rgba Sand = Named("kit_sand");
    public static readonly Rgba Cream = Named("kit_cream");
    public static readonly Rgba Sky = Named("kit_sky");
    public static readonly Rgba Muted = Named("kit_muted");

    /// <summary>Second text on a dark ground.</summary>
    public static readonly Rgba Mist = Named("kit_mist");

    public static readonly Rgba Confirm = Named("kit_confirm");
    public static readonly Rgba Info = Named("kit_info");

    /// <summary>The colour of every button that spends gems, and of no other.</summary>
    public static readonly Rgba Gems = Named("kit_gems");

    /// <summary>A button that spends nothing.</summary>
    public static readonly Rgba Action = Named("kit_action");

    public static readonly Rgba Gold = Named("kit_gold");
    public static readonly Rgba Alert = Named("kit_alert");
    public static readonly Rgba Premium = Named("kit_premium");
    public static readonly Rgba Slate = Named("kit_slate");
    public static readonly Rgba Disabled = Named("kit_disabled");

    /// <summary>Text that tells of a gain; darker than <see cref="Confirm"/>, to be read on paper.</summary>
    public static readonly Rgba Positive = Named("kit_positive");

    public static readonly Rgba Negative = Named("kit_negative");

    /// <summary>Laid over the world behind a popup.</summary>
    public static readonly Rgba Dim = Named("kit_dim");

    /// <summary>The ground of whatever floats over the world.</summary>
    public static readonly Rgba Smoke = Named("kit_smoke");

    /// <summary>Any other colour of the library, for a layout that needs one before its menu is injected.</summary>
    public static Rgba Named(string key) => ColorLibrary.Of(ContentFolder.Shipped).GetAssociatedColor(key);
}
