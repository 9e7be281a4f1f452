using System.Globalization;
using static Billable.Firm.Data.Globals.VendrelGlobalsConstants;

namespace Billable.Firm.Ui.Menus.Lawyers.Events;

/// <summary>A kind of thing that a lawyer says: the global that counts its lines, and the pattern of their keys.</summary>
public sealed record SpeechLines(string CountGlobal, string KeyFormat)
{
    public const string EVENTS_SHEET = "EVENTS";

    public static readonly SpeechLines AskMoreSalary = new(EV_ASK_MORE_SALARY_DIALOGUE_AMOUNT, DIALOGUE_MODESALARY_FORMAT);
    public static readonly SpeechLines CounterOffer = new(EV_COUNTEROFFER_SALARY_DIALOGUE_AMOUNT, DIALOGUE_COUNTEROFFER_FORMAT);
    public static readonly SpeechLines AcceptOffer = new(EV_ACCEPT_SALARY_DIALOGUE_AMOUNT, DIALOGUE_ACCEPT_FORMAT);
    public static readonly SpeechLines DeclineOffer = new(EV_REJECT_SALARY_DIALOGUE_AMOUNT, DIALOGUE_REJECT_FORMAT);
    public static readonly SpeechLines Angry = new(EV_ANGRY_DIALOGUE_AMOUNT, DIALOGUE_ANGRY_FORMAT);
    public static readonly SpeechLines AttributeObtained = new(EV_GAIN_ATTRIBUTE_DIALOGUE_AMOUNT, NEW_ATTRIBUTE_FORMAT);
    public static readonly SpeechLines AttributeLost = new(EV_LOSE_ATTRIBUTE_DIALOGUE_AMOUNT, LOST_ATTRIBUTE_FORMAT);

    /// <summary>Lines are numbered from 1.</summary>
    public string KeyOf(int number) => string.Format(CultureInfo.InvariantCulture, KeyFormat, $"{number:00}");
}
