using System.Globalization;
using Billable.Engine.Localisation;

namespace Billable.Firm.Dialogs.Lines;

/// <summary>One line of a dialog. With an empty sheet, the key is itself the text.</summary>
public sealed record DialogMessageData(
    string MessageKey,
    string Sheet = "",
    DialogMessageData.eTextSpeed Speed = DialogMessageData.DEFAULT_TEXT_SPEED,
    string ColorCode = DialogMessageData.DEFAULT_COLOR_CODE
)
{
    public const eTextSpeed DEFAULT_TEXT_SPEED = eTextSpeed.Normal;
    public const string DEFAULT_COLOR_CODE = "DEFAULT";

    public enum eTextSpeed
    {
        Normal,
        Slow,
        Fast,
    }

    /// <summary>What goes in place of "{0}"; when empty, the text is left as it is.</summary>
    public string Format { get; init; } = "";

    /// <summary>Letters a second.</summary>
    public float TextSpeed =>
        Speed switch
        {
            eTextSpeed.Slow => 30,
            eTextSpeed.Fast => 60,
            _ => 45,
        };

    public string Message(Localizer texts)
    {
        var text = Sheet.Length == 0 ? MessageKey : texts.Get(MessageKey, Sheet);
        return Format.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, Format);
    }
}
