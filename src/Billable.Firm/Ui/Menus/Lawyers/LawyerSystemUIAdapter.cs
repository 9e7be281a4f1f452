using Billable.Firm.People.Lawyers;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Ui.Menus.Lawyers;

/// <summary>What the staff lists can do to a lawyer: move them between offices, and fire them after asking.</summary>
public sealed class LawyerSystemUIAdapter(
    LawyersSystem lawyers,
    UILawyerAdapter adapter,
    UIGachaSpinAdapter spins,
    IAnalyticsProvider analytics
)
{
    public IReadOnlyDictionary<int, LawyerController> HiredLawyers => lawyers.HiredLawyers;

    public void AssignLawyerToOfficeRoom(OfficeRoomController officeRoom, LawyerController lawyer) =>
        lawyers.AssignLawyerToOffice(lawyer, officeRoom);

    public void ReAssignLawyerToOfficeRoom(OfficeRoomController officeRoom, LawyerController lawyer)
    {
        RemoveLawyerFromOfficeRoom(lawyer);
        AssignLawyerToOfficeRoom(officeRoom, lawyer);
    }

    public void RemoveLawyerFromOfficeRoom(LawyerController lawyer) => lawyers.FreeLawyerFromCurrentOffice(lawyer);

    public void Fire(LawyerController lawyer) => Fire(lawyer, GainTokenEvent.eGainTokenType.FIRE_EMPLOYEE, itemId: null);

    /// <summary>Asks first, and reports the tokens that the lawyer brings back under the given type and item.</summary>
    public void Fire(LawyerController lawyer, GainTokenEvent.eGainTokenType type, string? itemId) =>
        adapter.ShowFireLawyerConfirmPopup(
            lawyer,
            null,
            () =>
            {
                adapter.FireLawyer(lawyer);
                if (lawyer.LawyerModel.FromGacha && spins.GetTokensForFiringLawyer(lawyer) is > 0 and var tokens)
                    analytics.SendEvent(new GainTokenEvent(type, itemId, tokens));
            }
        );
}
