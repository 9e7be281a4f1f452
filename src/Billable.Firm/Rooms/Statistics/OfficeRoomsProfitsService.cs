using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Billable.Engine.Localisation;
using Billable.Framework.Ui;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>
/// The steady income of all offices together. It is nothing, since an office is paid case by case. The game does not use it.
/// </summary>
public sealed class OfficeRoomsProfitsService(Localizer texts)
{
    [SuppressMessage("Performance", "CA1822", Justification = "Callers ask the service, whatever it needs for its answer.")]
    public double GetAllOfficeRoomProfits(bool ignoreSpecialistBonus) => 0;

    public string GetAllOfficeRoomProfitsFormated(bool ignoreSpecialistBonus)
    {
        var profits = GetAllOfficeRoomProfits(ignoreSpecialistBonus).ToString("N2", CultureInfo.CurrentCulture);
        return "+" + texts.Format("CM_PER_MIN_FORMAT", TextSheets.Common, profits);
    }
}
