using Billable.Engine.Storage;
using Billable.Testing;

namespace Billable.Engine.Tests.Storage;

public sealed class PreferencesTests
{
    [Fact]
    public void ValuesSurviveARestartAndADamagedFileFallsBackToThePreviousOne()
    {
        using var game = new TestStage();
        game.Get<Preferences>().SetFloat("volume", 0.25f);
        game.Tick();
        game.Get<Preferences>().SetInt("sessions", 3);

        game.Restart();
        Assert.Equal(3, game.Get<Preferences>().GetInt("sessions"));

        game.Get<DataFolder>().Write("preferences.json", "{\"vol"u8);
        game.Restart();
        Assert.Equal(0.25f, game.Get<Preferences>().GetFloat("volume"));
    }
}
