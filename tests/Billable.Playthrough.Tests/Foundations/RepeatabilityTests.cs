/*
 * Plays one short script under different seeds and cultures and compares the saves as text. Equal
 * seeds must give equal text, and another seed must not, which shows that the comparison can tell
 * two games apart.
 */
using System.Globalization;
using Billable.Firm.Boot;
using Billable.Framework.GameData.Json;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Foundations;

public sealed class RepeatabilityTests
{
    [Fact]
    public void TheSeedAndTheInputsDecideTheGameAndTheMachinesCultureDoesNot()
    {
        // Under this culture 1.5 is written "1,5" and -3 is written "~3", so a number that is
        // formatted or parsed by the machine's culture changes the save.
        var odd = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        odd.NumberFormat.NumberDecimalSeparator = ",";
        odd.NumberFormat.NumberGroupSeparator = ".";
        odd.NumberFormat.NegativeSign = "~";

        var first = Play(seed: 7, CultureInfo.InvariantCulture);

        Assert.Equal(first, Play(seed: 7, odd));
        Assert.NotEqual(first, Play(seed: 8, CultureInfo.InvariantCulture));
    }

    private static string Play(int seed, CultureInfo culture)
    {
        var usual = CultureInfo.CurrentCulture;
        // Set before the game is built, so that loading is covered too, and put back even after a
        // failure, since other tests may use the thread.
        CultureInfo.CurrentCulture = culture;
        try
        {
            using var game = new SimulatedGame(adjust: setup => setup with { Seed = seed });
            var firm = FirmDriver.Start(game);
            firm.OpenForBusiness();
            firm.Play(60);
            firm.Restart();
            firm.Play(30);
            firm.Get<GameSystem>().SaveGame(true);
            Assert.Empty(game.Log.TakeErrors());
            return firm.Get<IJsonSystem>().SerializeObject(firm.Save);
        }
        finally
        {
            CultureInfo.CurrentCulture = usual;
        }
    }
}
