/*
 * Checks how the bonuses service combines its sources. Tests either add amounts to named counters
 * through BonusesSystem or give a hired lawyer an attribute, then read the combined multiplier,
 * chance or count for a given office. The expected values show where limits, rounding and reach
 * apply.
 */
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Offices;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>How counters and attributes add up, and how far each reaches.</summary>
public sealed class BonusTests : FirmTest
{
    private const string OfficeId = "OFFICEROOM_TRAFFIC_01";
    private const string OtherOfficeId = "OFFICEROOM_TRAFFIC_02";

    private ZodBonusesService Bonuses => Get<ZodBonusesService>();

    [Fact]
    public void ReductionsAreCappedAndEachTermOfACountIsRoundedAlone()
    {
        // Each counter receives the full value, so office and global together reach 3 for speed,
        // yet the multiplier stops at 0.1. The salary multiplier would be 1 - 1.5 and stops at 0.
        Add(1.5f, $"{OfficeId}_LAWYER_WORK_SPEED", "GLOBAL_SALARY_TRAFFIC");
        Add(0.6f, $"{OfficeId}_LESS_ARCHIVE", "GLOBAL_LESS_ARCHIVE_TRAFFIC");
        Add(0.2f, "ARCHIVEROOM_01_STORAGE_CAPACITY", "GLOBAL_CAPACITY_ARCHIVE");

        Assert.Equal(
            0.1f,
            Bonuses.GetTotalProcedureSpeedMultiplier("TRAFFIC", OfficeId, applyImprovements: true),
            tolerance: 0.0001f
        );
        Assert.Equal(1, Bonuses.GetTotalProcedureSpeedMultiplier("TRAFFIC", OfficeId, applyImprovements: false));
        Assert.Equal(0, Bonuses.GetOfficeLawyerLessSalaryMultiplier("TRAFFIC", OfficeId));
        // Each 0.6 rounds down to 0 by itself; added first, 1.2 would give 1. Below, each 0.2
        // rounds up to 1, giving 2, where their sum of 0.4 would give only 1.
        Assert.Equal(0, Bonuses.GetLessDocumentAmount("ARCHIVE", OfficeId, "TRAFFIC", applyImprovements: true));
        Assert.Equal(2, Bonuses.GetTotalStorageCapacityBonusAmount("ARCHIVEROOM_01", "Archive"));
    }

    [Fact]
    public void EveryKindOfOfficeGetsThePatienceThatItsImprovementSells()
    {
        Add(0.5f, "ROOM_WAITING_TIME_CLIENTS_OFFICE");

        Assert.All(
            ["TrafficOffice", "DivorceOffice", "HackingOffice", "DentistOffice"],
            zoneType => Assert.Equal(1.5f, Bonuses.GetTotalQueueTimeOutMultiplier("", "ROOM", zoneType))
        );
    }

    [Theory]
    [InlineData(eAttributeType.LOCAL, 0)]
    [InlineData(eAttributeType.GLOBAL, 0.25f)]
    public void AnAttributeCountsOnlyWhileItsLawyerHasAnOffice(eAttributeType reach, float elsewhere)
    {
        Firm.OpenForBusiness();
        var office = Firm.Room<OfficeRoomController>(OfficeId);
        var row = new AttributeStaticModel { StatToImprove = ZodBonusesConstants.NO_DOCUMENTS, AttributeType = reach };
        office.Lawyer!.LawyerModel.AssignAttributes([new AttributeModel(row, 0.25f, "1")]);

        // The lawyer's own office gets the 0.25 with either reach; another office gets it only
        // from a global attribute.
        Assert.Equal(0.25f, Bonuses.GetNoDocumentsChance(OfficeId));
        Assert.Equal(elsewhere, Bonuses.GetNoDocumentsChance(OtherOfficeId));

        Get<LawyersSystem>().FreeLawyerFromOffice(office);
        Assert.Equal(0, Bonuses.GetNoDocumentsChance(OfficeId));
    }

    private void Add(float value, params string[] counters) =>
        Array.ForEach(counters, counter => Get<BonusesSystem>().AddToBonus(counter, value));
}
