/*
 * Stages the splash screen in its ordinary, seasonal and failing states. Each shot drives its own
 * game and stops after a short wait, with the state to be pictured on the screen. Failures are
 * brought about in different ways: by a message on the bus, a save written during a restart, a
 * server reply or a logged error.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Ui.StartUp;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The splash as a start finds it, and as a failed login leaves it.</summary>
public sealed class BootShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            new(
                "boot-splash",
                game =>
                {
                    game.Start();
                    game.Wait(0.6);
                }
            ),
            new(
                "boot-splash-season",
                game =>
                {
                    game.Start();
                    game.Get<Preferences>().ActiveSplashID = "SEASON_01";
                    // The preference is set in a running game, so it takes a second start for the
                    // splash to be shown with it.
                    game.Restart();
                    game.Wait(0.6);
                }
            ),
            new(
                "boot-login-error",
                game =>
                {
                    game.Start();
                    game.Wait(0.3);
                    // Sent straight to the bus, so no request has to fail for the error to show.
                    game.Get<IMessageBus>().Notify(new LoginErrorEvent(0, ErrorCodes.ConnectionError));
                    game.Wait(0.3);
                }
            ),
            new(
                "boot-unknown-account",
                game =>
                {
                    game.Start();
                    game.Wait(0.3);
                    game.Get<IMessageBus>().Notify(new LoginErrorEvent(2, ErrorCodes.UnableToLoadUser));
                    game.Wait(0.3);
                }
            ),
            new(
                "boot-newer-save",
                game =>
                {
                    game.Start();
                    // The version is set far up so that the save counts as newer than the game. It
                    // is written as part of the restart, for the next start to read.
                    game.Restart(0, () => game.Setup.Data.Write("Save/LocalSave.json", """{"version":1000}"""u8));
                    game.Wait(1);
                }
            ),
            new(
                "boot-login-replaced",
                game =>
                {
                    var firm = FirmDriver.Start(game);
                    // Set only after the firm has started, so that the login gets its normal
                    // answer. From here each request succeeds as HTTP but carries an error in its
                    // body, and the spin below triggers one.
                    game.Wire.Answer = _ => new WebReply(200, """{"result":2,"errorCode":101}""");
                    firm.Spin("SPIN_COMMON");
                    game.Wait(0.5);
                }
            ),
            new(
                "boot-trouble",
                game =>
                {
                    FirmDriver.Start(game);
                    Log.Error("A staged failure.", new IOException());
                    // Takes the staged error out of the log, so that it isn't reported as a real
                    // one.
                    game.Log.TakeErrors();
                    game.Wait(0.3);
                }
            ),
        ];
}
