namespace Billable.Engine.Desktop.Windowing;

/// <summary>This machine cannot show the game. The message is a clause for the player, such as "no display was found".</summary>
public sealed class DisplayException(string reason) : Exception(reason);
