using Billable.Engine.Localisation;

namespace Billable.Firm.Dialogs.Lines;

/// <summary>The name of whoever says a line, and the side it hangs on.</summary>
public sealed record DialogTitleData(
    string TitleKey,
    string TitleSheet,
    DialogTitleData.eAlignment Alignment = DialogTitleData.eAlignment.Left,
    string ColorCode = DialogMessageData.DEFAULT_COLOR_CODE
)
{
    public enum eAlignment
    {
        Left,
        Right,
        Center,
    }

    public string Title(Localizer texts) => texts.Get(TitleKey, TitleSheet);
}
