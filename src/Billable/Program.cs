/*
 * Parses the command line, runs the game when asked, returns the exit code.
 */
using Billable.Launching;

return LaunchOptions.Parse(args, Launcher.Run);
