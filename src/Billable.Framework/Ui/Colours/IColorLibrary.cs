using Billable.Engine;

namespace Billable.Framework.Ui.Colours;

/// <summary>The game's colours by key.</summary>
public interface IColorLibrary
{
    /// <summary>The default colour for a key that is not known. Keys are case-sensitive.</summary>
    Rgba GetAssociatedColor(string key);
}
