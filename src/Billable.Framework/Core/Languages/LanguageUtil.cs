using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Localisation;

namespace Billable.Framework.Core.Languages;

/// <summary>Chooses the language for a player who has never chosen one.</summary>
public static class LanguageUtil
{
    /// <summary>The system's language, as an IETF tag.</summary>
    public static string GetDeviceLanguage(ApplicationInfo machine)
    {
        Log.Info($"System locale detected: {machine.SystemLanguage}");
        return machine.SystemLanguage;
    }

    /// <param name="systemLanguage">An IETF tag, such as "ca-ES".</param>
    public static LanguageCode GetLanguageCode(string systemLanguage) =>
        systemLanguage.Split('-', '_')[0].ToLowerInvariant() switch
        {
            "es" or "ca" or "eu" => LanguageCode.ES,
            "fr" => LanguageCode.FR,
            "de" => LanguageCode.DE,
            _ => LanguageCode.EN,
        };
}
