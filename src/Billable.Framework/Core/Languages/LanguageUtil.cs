using Billable.Engine.Localisation;

namespace Billable.Framework.Core.Languages;

/// <summary>Chooses the language for a player who has never chosen one.</summary>
public static class LanguageUtil
{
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
