/*
 * Opens the course popup for a lawyer and carries out the purchase. A click only asks for the
 * tokens to be spent; the teaching, the refresh of the menus, the closing and the reports of the
 * sale all wait for the success callback. If that callback does not run, the lawyer stays
 * untrained and the popup stays open.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>Pays for a course through the server, and only then teaches it.</summary>
public sealed class AttributeDraftPopupController(
    PurchasesService purchases,
    IZodAnalyticsService firmAnalytics,
    IAnalyticsProvider analytics,
    AnalyticToolsService analyticsTools,
    TrainingCourses courses
) : MenuController<AttributeDraftPopup>, IAttributeDraftEventsListener
{
    private const string Category = "Training";

    private LawyerController _doctor = null!;

    public void ShowMenu(LawyerController doctor)
    {
        _doctor = doctor;
        Menu.SetData(doctor);
        ShowMenu();
    }

    public void OnBuyPressed(AttributeModel attribute, int price)
    {
        // Numbers the course by how many the lawyer has trained, counting this one, in at least
        // two digits: after 2 courses the id is TRAINING_03. It is made before the teaching and
        // reused in the report, so both name the same course.
        var itemId = $"TRAINING_{_doctor.LawyerModel.TrainedAttributesCount + 1:00}";
        purchases.SpendPremiumCurrency(
            CurrencyService.TOKENS_CURRENCY,
            price,
            "EmployeeTraining",
            itemId,
            () => OnSpentSuccess(attribute, itemId, price)
        );
    }

    private void OnSpentSuccess(AttributeModel attribute, string itemId, int price)
    {
        var model = _doctor.LawyerModel;
        var attributeId = attribute.StaticModel.Id;
        // Read before Teach, so that the report gives the number of attributes the lawyer had
        // going into the course.
        var attributesBefore = model.AttributeCount;
        courses.Teach(_doctor, attribute);
        // Open menus show the lawyer's attributes and must read them again after the teaching.
        UISystem.RefreshMenus();
        firmAnalytics.SendZodEvent(attributeId, [Category]);
        firmAnalytics.SendZodEvent(itemId, [Category, "Rarity", model.Rarity.ToString()], attributesBefore);
        HideMenu();

        analytics.SendEvent(new SpendTokenEvent(SpendTokenEvent.eSpendTokenType.MEDIC_UPGRADE, attributeId, price));
        analytics.SendEvent(
            new DoctorProgressionEvent(
                DoctorProgressionEvent.eDoctorProgressionType.UPGRADE_DOCTOR,
                attributeId,
                analyticsTools.GetTimeInHoursFromRegister()
            )
        );
    }
}
