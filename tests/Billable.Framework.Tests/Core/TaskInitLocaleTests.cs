/*
 * Checks which of three sources TaskInitLocale takes its language from: the one forced in
 * KernelSettings, the one stored under "last_language" or the system's. The test sets all three
 * before it asks.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Framework.Core.Languages;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class TaskInitLocaleTests
{
    /// <summary>
    /// The forced language counts only in a development build. "3" is not accepted as a stored
    /// code, so ca-ES decides and gives Spanish, while pt-BR has no match and ends in English.
    /// </summary>
    [Theory]
    [InlineData(true, "FR", "ca-ES", LanguageCode.JA)]
    [InlineData(false, "FR", "ca-ES", LanguageCode.FR)]
    [InlineData(false, "3", "ca-ES", LanguageCode.ES)]
    [InlineData(false, "", "pt-BR", LanguageCode.EN)]
    public void ForcedComesBeforeLastUsedBeforeTheSystems(bool development, string last, string system, LanguageCode expected)
    {
        using var game = new TestStage(builder =>
        {
            builder.Install(new DITaskManagerInstaller());
            builder.Instance(new KernelSettings { ForcedLanguage = LanguageCode.JA });
            builder.Instance(new Application(new ApplicationInfo { IsDevelopmentBuild = development, SystemLanguage = system }));
        });
        game.Get<Preferences>().SetString("last_language", last);
        var task = game.Root.AddChild("Locale").Add<TaskInitLocale>();

        Assert.Equal(expected, task.GetRequiredLanguage());
        task.WaitDependencies();
        Assert.True(task.IsCompleted);
    }
}
