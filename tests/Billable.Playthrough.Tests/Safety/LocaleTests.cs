/*
 * Plays the same short game under American, Turkish and German settings and requires the three
 * serialized saves to be identical.
 */
using System.Globalization;
using Billable.Engine.Content;
using Billable.Engine.Localisation;
using Billable.Framework.GameData.Json;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Safety;

public sealed class LocaleTests
{
    [Fact]
    public void TurkishAndGermanMachinesPlayAndSaveTheSameGame()
    {
        var expected = SaveAfterPlayingIn("en-US");

        Assert.Equal(expected, SaveAfterPlayingIn("tr-TR"));
        Assert.Equal(expected, SaveAfterPlayingIn("de-DE"));
    }

    private static string SaveAfterPlayingIn(string locale)
    {
        // Both cultures are set before the game is created, so that its start-up and reading of
        // content already run under the locale.
        CultureInfo.CurrentUICulture = new CultureInfo(locale);
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture;
        // A folder of its own, so that the content is really read under this locale.
        using var game = new SimulatedGame(adjust: setup =>
            setup with
            {
                SystemLanguage = locale,
                Content = new ContentFolder(ContentFolder.Shipped.Root),
            }
        );
        var firm = FirmDriver.Start(game);
        firm.OpenForBusiness();
        // A fraction, because Turkish and German write it with a comma: 123,5 in place of 123.5.
        firm.SetMoney(123.5);
        firm.Play(90);
        firm.Restart(secondsClosed: 3600);
        firm.Collect();
        firm.Restart();

        Assert.Empty(game.Log.TakeErrors());
        Assert.Empty(game.Get<Localizer>().Misses);
        return game.Get<IJsonSystem>().SerializeObject(firm.Save);
    }
}
