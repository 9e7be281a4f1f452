using Billable.Engine.Injection;
using Billable.Firm.People;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>A case together with the person who brought it.</summary>
public class ZodCaseController(CaseController legalCase, ZodPeopleController client)
{
    private const string DisposeEvent = "DISPOSE";

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    public CaseController Case => legalCase;

    public CaseModel Model => legalCase.Model;

    public ZodPeopleController Client => client;

    public void Dispose() => client.SendEvent(DisposeEvent);

    /// <summary>The client stays out of the world until there is a room to receive them.</summary>
    public void TrySpawnClient()
    {
        if (_zones.Find(_ids.GetIdByCurrentVendrel(ZodZonesConstants.MEETINGROOM_ID)) is { IsBuilt: true })
            client.SpawnInWorld();
    }

    public ZodCasePersistentModel GeneratePersistentData() =>
        new()
        {
            CaseData = new() { StaticId = Model.StaticModel.Id },
            PeopleData = client.GeneratePersistentData(),
        };

    public void LoadPersistentData(ZodCasePersistentModel record)
    {
        client.LoadPersistentData(record.PeopleData);
        TrySpawnClient();
    }
}

/// <summary>A season's case, whose client has a face of their own.</summary>
public sealed class ZodSpecialCaseController(CaseController legalCase, ZodPeopleController client)
    : ZodCaseController(legalCase, client)
{
    public CaseControllerSpecial? SpecialCase => Case as CaseControllerSpecial;

    public string ClientIconName => FormattableString.Invariant($"portrait_special_case_{Client.ZodModel.VisualId:00}");
}
