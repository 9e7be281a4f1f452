namespace Billable.Engine.Localisation;

/// <summary>
/// A language, with its region where that matters. Its name in lower case is its folder under <c>content/texts</c>.
/// </summary>
public enum LanguageCode
{
    EN,
    ES,
    DE,
    FR,
    IT,
    PT,
    PT_BR,
    RU,
    ZH,
    ZH_TW,
    JA,
}
