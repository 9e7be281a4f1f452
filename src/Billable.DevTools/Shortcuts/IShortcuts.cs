namespace Billable.DevTools.Shortcuts;

/// <summary>Marks a class of cheats, which the overlay lists. It is made from the game scene's container.</summary>
public interface IShortcuts;
