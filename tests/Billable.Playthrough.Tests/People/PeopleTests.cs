/*
 * Checks how lawyers, clients, managers and support staff come by their names, looks, requests and
 * seats, by running the simulated firm and asserting on the controllers it holds. Some tests hire
 * through Firm, while others use Create to make a single person from a template id. A created
 * person takes a place in the building only after SpawnInWorld, and then simulated time has to be
 * played before a slot can be checked.
 */
using Billable.Engine.Localisation;
using Billable.Firm.People;
using Billable.Firm.People.Looks;
using Billable.Firm.People.Requests;
using Billable.Firm.People.Staff;
using Billable.Modules.People;
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.People;

/// <summary>Looks, names and requests, and the people who are not part of the daily round.</summary>
public sealed class PeopleTests : FirmTest
{
    [Fact]
    public void NoTwoColleaguesShareANameAndNoTwoLawyersAFace()
    {
        var lawyers = Enumerable.Range(0, 8).Select(_ => Firm.HireLawyer()).ToList();
        foreach (var post in new[] { "RECEPTION_BOOTH", "DELIVERY_BOOTH", "PARALEGAL_STATION", "ARCHIVE_STATION" })
        {
            foreach (var number in Enumerable.Range(1, 3))
                Firm.HireStaff($"{post}_0{number}");
        }

        // Temporary workers are left out of the query, so the names compared are those of hired
        // staff. Eight lawyers and twelve staff (four posts times three numbers) must give twenty
        // different names, while faces are compared among the lawyers only.
        var staff = Get<EmployeesSystem>().Find<EmployeeController>(_ => true, includeTemporaryWorkers: false);
        Assert.Distinct(lawyers.Concat<ZodPeopleController>(staff).Select(person => person.GetName()));
        Assert.Distinct(lawyers.Select(lawyer => lawyer.LawyerModel.VisualId));
    }

    [Fact]
    public void OnceEveryNameIsTakenNoneIsSharedByThree()
    {
        // 38 equals the two looks times nineteen names that EverybodyHasAName walks through, so
        // the supply can be used up. A second use of a name is accepted, a third fails.
        var lawyers = Enumerable.Range(0, 38).Select(_ => Create("LAWYER")).ToList();
        foreach (var lawyer in lawyers)
            lawyer.AssignVisualNameAndGenderId();

        Assert.All(lawyers.CountBy(lawyer => lawyer.GetName()), name => Assert.InRange(name.Value, 1, 2));
    }

    [Fact]
    public void TheDocumentTradesTakeTheirLooksInTurn()
    {
        eZodPeopleType[] trades =
        [
            eZodPeopleType.PARALEGAL,
            eZodPeopleType.ARCHIVE,
            eZodPeopleType.DETECTIVE,
            eZodPeopleType.PARALEGAL,
        ];

        // The calls run in array order and the order matters: the turn is shared between the
        // trades, not kept for each one. PARALEGAL gets 2 first, and its second call gets 1,
        // because ARCHIVE and DETECTIVE took 3 and 4 in between and the count wraps.
        Assert.Equal([2, 3, 4, 1], trades.Select(Get<IPeopleVisualsService>().SelectVisualSuffix));
    }

    [Fact]
    public void EverybodyHasAName()
    {
        var lawyer = Create("LAWYER");
        var names = new HashSet<string>();
        int[] looks = [1, 2];
        foreach (var (look, name) in from look in looks from name in Enumerable.Range(1, 19) select (look, name))
        {
            // One lawyer is given each combination in turn. The gender is assigned again after the
            // look and name change and before the name is read.
            lawyer.AssignSpecificVisualAndName(look, name);
            lawyer.AssignGender();
            names.Add(lawyer.GetName());
        }

        Assert.Equal(38, names.Count);
        Assert.Empty(Game.Get<Localizer>().Misses);
    }

    [Fact]
    public void OnlyAPersonsLatestRequestIsTheirs()
    {
        var owner = Create("LAWYER");
        var first = Create("CLIENT");
        var second = Create("CLIENT");
        var requests = Get<PeopleRequestsService>();
        // A target id that belongs to nobody must be turned down with false, not with an
        // exception.
        Assert.False(requests.TrySendAnimationRequest(owner.Model.Id, targetId: -5, "wave", oneShot: true));
        requests.TrySendAnimationRequest(owner.Model.Id, first.Model.Id, "wave", oneShot: true);
        requests.TrySendAnimationRequest(owner.Model.Id, second.Model.Id, "wave", oneShot: true);

        // The second request has replaced the first, so completing it from the first client's side
        // may clear only that client's target. The owner's request to the second client has to
        // stay active.
        first.Requests.CompleteRequest();
        Assert.Null(first.Requests.TargetRequest);
        Assert.True(owner.Requests.IsRequestActive);

        owner.Requests.CancelRequest();
        Assert.Null(second.Requests.TargetRequest);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ManagersFindTheirRoomsInEveryBuilding(int building)
    {
        Firm.GoTo(building);
        var meetingRoom = Firm.Build("MEETING_01");
        var plain = Create("MANAGER_PROFITS");
        var seasonal = Create("MANAGER_SEASON");
        plain.SpawnInWorld();
        seasonal.SpawnInWorld();
        var watch = new OfficeWatch(Firm);

        watch.Play(0.5f);
        // Kept so that the later wait can tell when the seasonal manager has left this slot. It
        // may be null here, and the null-conditional access below then turns that into a failed
        // assertion instead of an exception.
        var place = seasonal.Slot.CurrentLockedSlot;
        Assert.Same(Firm.Room("MONEY_VAULT_01"), plain.Slot.CurrentLockedSlot?.OwnerZone);
        Assert.Same(meetingRoom, place?.OwnerZone);

        Firm.PlayUntil(() => seasonal.Slot.CurrentLockedSlot != place, limitSeconds: 30);
        new OfficeWatch(Firm).Play(120);
    }

    [Fact]
    public void ASpecialClientTakesASeatInTheMeetingRoomAndLeavesWhenTold()
    {
        var meetingRoom = Firm.Build("MEETING_01");
        var guest = Create("SPECIAL_CLIENT");
        guest.SpawnInWorld();

        // The pattern fails on a null slot as well as on one that is reserved but not yet
        // occupied, so the wait ends only when the guest is really seated.
        Firm.PlayUntil(() => guest.Slot.CurrentLockedSlot is { Model.IsPersonInSlot: true }, limitSeconds: 45);
        Assert.Same(meetingRoom, guest.Slot.CurrentLockedSlot!.OwnerZone);

        // Leaving takes time: the event only starts it, and the guest counts as gone once the
        // people system no longer finds the id.
        guest.SendEvent("DISPOSE");
        Firm.PlayUntil(() => Get<IPeopleSystem>().Find(guest.Model.Id) is null, limitSeconds: 45);
    }

    private ZodPeopleController Create(string template) => Get<IZodPeopleSystem>().CreateController(template)!;
}
