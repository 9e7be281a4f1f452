using System.Globalization;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.Core.Languages;

/// <summary>Switches to the language to start in: a forced one, the one last used, or the system's.</summary>
public sealed class TaskInitLocale : InstantTask
{
    private const string TURKISH_ID = "tr-TR";
    private const string ENGLISH_AMERICAN_ID = "en-US";

    [Inject]
    private readonly KernelSettings _kernelSettings = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly Localizer _localizer = null!;

    public LanguageCode GetRequiredLanguage() =>
        (_application.Info.IsDevelopmentBuild ? _kernelSettings.ForcedLanguage : null)
        ?? _localizer.LastLanguage
        ?? LanguageUtil.GetLanguageCode(LanguageUtil.GetDeviceLanguage(_application.Info));

    protected override void Run()
    {
        DontRunAgain = true;
        try
        {
            // Not an error: a system language that has no translation yet simply leaves the game in English.
            if (!_localizer.SwitchLanguage(GetRequiredLanguage()))
                Log.Warning("Local localization loading failed");
            // Turkish casing turns "I" into a dotless letter, which breaks ids.
            if (CultureInfo.CurrentCulture.Name == TURKISH_ID)
                CultureInfo.CurrentCulture = new CultureInfo(ENGLISH_AMERICAN_ID);
        }
        catch (Exception error)
        {
            Log.Error($"Local localization loading exception: {error.Message}", error);
        }
    }
}
