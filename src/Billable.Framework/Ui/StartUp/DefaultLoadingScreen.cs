namespace Billable.Framework.Ui.StartUp;

/// <summary>
/// The loading screen of a game that adds nothing to it. The game gives it its progress bar. The game does not use it.
/// </summary>
public sealed class DefaultLoadingScreen : LoadingScreen;
