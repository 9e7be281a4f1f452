/*
 * Checks that preferences reach the disk and come back after a restart, even when the newest file
 * is unreadable or an earlier write has failed.
 */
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
        // The tick above lets the volume be saved on its own first, so this second save leaves a
        // previous file to fall back to.
        game.Get<Preferences>().SetInt("sessions", 3);

        game.Restart();
        Assert.Equal(3, game.Get<Preferences>().GetInt("sessions"));

        game.Get<DataFolder>().Write("preferences.json", "{\"vol"u8);
        game.Restart();
        Assert.Equal(0.25f, game.Get<Preferences>().GetFloat("volume"));
    }

    [Fact]
    public void WhatTheDiskRefusedOnceIsWrittenOnQuittingAtTheLatest()
    {
        using var game = new TestStage();
        // A directory at the temporary file's path makes the write fail; the five ticks together
        // may log only one error.
        var obstacle = Directory.CreateDirectory(game.Get<DataFolder>().PathOf("preferences.json.tmp"));
        game.Get<Preferences>().SetString("account", "ada");
        game.Tick(5);
        Assert.Single(game.Log.TakeErrors());

        obstacle.Delete();
        game.Restart();

        Assert.Equal("ada", game.Get<Preferences>().GetString("account"));
    }
}
