/*
 * Helps a menu read inbox data: it parses a message's type, follows the message count and picks
 * the text to show. GetText takes one of two routes, inline translations by language or a key for
 * the localizer. An unknown type or an empty key is logged and gives NONE or an empty text.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Localisation;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData.Social;
using R3;

namespace Billable.Templates.InBox;

/// <summary>Turns the inbox's records into what a menu shows.</summary>
public static class MessageReading
{
    private const string DefaultSheet = "MESSAGES";

    public static Message.MessageType GetMessageType(this Message message)
    {
        var type = (message.Type?.Trim()).ToEnum(Message.MessageType.NONE);
        // A message whose type is literally NONE is warned about too, as it looks the same as an
        // unknown one.
        if (type == Message.MessageType.NONE)
            Log.Warning($"{message.Type} is not defined for type {nameof(Message.MessageType)}");
        return type;
    }

    /// <summary>
    /// The callback receives the message count. The caller owns the subscription and disposes it to
    /// stop.
    /// </summary>
    public static IDisposable SubscribeToClaimed(this InBoxModel inbox, Action<int> onClaimed) =>
        inbox.MessageCount.Subscribe(onClaimed);

    /// <summary>A key may name its sheet, as "SHEET/KEY". An inline text falls back to English.</summary>
    public static string GetText(this TextType text, Localizer localizer)
    {
        if (!text.Translate)
            return Inline(localizer.Language) ?? Inline(TextLibrary.FallbackLanguage) ?? "";
        if (string.IsNullOrEmpty(text.Key))
        {
            Debug.Log("#InBox# The translation key of the title is empty or null, but the 'translate' field is set to true.");
            return "";
        }

        // "SHOP/TITLE" looks up TITLE in the sheet SHOP, and a plain "TITLE" goes to MESSAGES.
        // Anything after a second slash is ignored.
        return text.Key.Split('/') is [var sheet, var key, ..]
            ? localizer.Get(key, sheet)
            : localizer.Get(text.Key, DefaultSheet);

        string? Inline(LanguageCode language) => text.Translations.GetValueOrDefault(language.ToString());
    }
}
