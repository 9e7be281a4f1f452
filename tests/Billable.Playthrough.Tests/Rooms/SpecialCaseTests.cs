/*
 * Takes the meeting room's case through its life: it is assigned by id, saved, loaded, cancelled
 * and left behind on a restart, with its client coming and going alongside. Define adds the design
 * row that an id needs before it can be assigned. The other tests look at what surrounds a case:
 * the creators that accept or refuse it, the filter over its clues and the record of claimed
 * prizes.
 */
using Billable.Engine.Localisation;
using Billable.Firm.Data.Design;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Meetings;
using Billable.Framework.GameData.Json;
using Billable.Framework.Server;
using Billable.Modules.People;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>The meeting room's case and its client.</summary>
public sealed class SpecialCaseTests : FirmTest
{
    private const string CaseId = "SPECIAL_07";

    private MeetingRoomController Room => (MeetingRoomController)Firm.Room(ZodZonesConstants.MEETINGROOM_ID);

    [Theory]
    [InlineData(CaseId, true, "portrait_special_case_07")]
    [InlineData(CaseId, false, null)]
    [InlineData("SPECIAL_X", true, null)]
    [InlineData("SPECIAL", true, null)]
    public void ACaseNeedsADefinitionAndAClientNumber(string id, bool isDefined, string? portrait)
    {
        if (isDefined)
            Define(id);

        Room.AssignCaseFromId(id);

        Assert.Equal(portrait, Room.Case.AssignedCase?.ClientIconName);
    }

    [Fact]
    public void ACaseIsSavedEvenBeforeTheRoomIsBuilt()
    {
        Define(CaseId);
        Room.AssignCaseFromId(CaseId);
        var record = Room.Save();
        // Clears the case, so what is found afterwards can only come from the saved record.
        Room.CancelCurrentCase();

        Room.Load(record);

        Assert.Equal(CaseId, Room.Case.AssignedCase!.Model.StaticModel.Id);
        // The client is not merely present but the same one: 7 again follows from the id.
        Assert.Equal(7, Room.Case.AssignedCase.Client.ZodModel.NameId);
    }

    [Fact]
    public void TheClientOfACancelledCaseLeavesTheRegistryAndTheGameStillCloses()
    {
        Firm.Build(Room.Model.Id);
        Define(CaseId);
        Room.AssignCaseFromId(CaseId);
        Room.TrySpawnClient();
        // Gives the client time to get a view, so that cancelling has something visible to remove.
        Game.Wait(5);
        var client = Room.Case.AssignedCase!.Client;
        Assert.NotNull(client.View);
        Assert.NotNull(Room.Employee.AssociatedEmployee);

        Room.CancelCurrentCase();
        Game.Wait(1);

        Assert.Null(Get<IPeopleSystem>().Find(client.Model.Id));
        // Closes and reopens the game, which must work although the cancelled client is gone.
        Firm.Restart();
        Assert.Null(Room.Case.AssignedCase);
        // The restart must bring back exactly one partner, neither losing nor doubling them.
        Assert.Single(Get<IPeopleSystem>().Find(person => person.Model.Template.Type == "PARTNER"));
    }

    [Theory]
    [InlineData("appeal", eERROR_CODES.NOT_ENOUGH_CLUES, 0)]
    [InlineData("unheard of", eERROR_CODES.ALL_OK, 1)]
    public void ACreatorMayRefuseACaseAndAnUnknownKindIsTakenAsSpecial(string kind, eERROR_CODES outcome, int errors)
    {
        // The row exists in both cases, so the outcome depends on its kind alone.
        Get<RuvAdevOzorudOvezo>().Cases[CaseId] = new() { Id = CaseId, Controller = kind };
        var cases = new CaseSystem(
            Get<ICasesStaticDataService>(),
            new CaseCreatorsFactory([new CaseCreatorSpecial(), new Appeals()])
        );

        // "appeal" reaches the creator that refuses, so nothing is returned and no error is
        // logged. An unknown kind falls back to the special creator and succeeds, but leaves one
        // error in the log.
        var created = cases.CreateCase(CaseId);

        Assert.Equal(outcome == eERROR_CODES.ALL_OK, created is not null);
        Assert.Equal(outcome, cases.LastError);
        Assert.Equal(errors, Game.Log.TakeErrors().Count);
    }

    [Fact]
    public void CluesAreFoundByWhatHasBeenDoneWithThem()
    {
        var clues = Get<RuvAdevOzorudOvezo>()
            .Clues.Values.Take(4)
            .Select(row => new CaseElementModel(row, Get<Localizer>()))
            .ToList();
        var filter = new FilterCaseElement(new(clues.Select(clue => KeyValuePair.Create(clue.StaticModel.Id, clue))));

        // Sets up four different states: investigated and used, only used, untouched, and hidden.
        clues[0].Investigate();
        clues[0].UsedByProsecutor = true;
        clues[1].UsedByProsecutor = true;
        clues[3].Hide();

        // One of four clues is investigated, 1 / 4 = 0.25, so the hidden clue still counts towards
        // the whole.
        Assert.Equal(0.25f, filter.Progress);
        Assert.Same(clues[1], filter.FirstUnInvestigatedClue);
        Assert.Same(clues[2], filter.FirstUnusedProsecutorClue);
        Assert.Equal(clues[..3], filter.VisibleCaseElements);
    }

    [Fact]
    public void OnlyThePrizesThatTheServerListsCountAsClaimed()
    {
        var prizes = Get<SpecialCasePrizesService>();
        var claim = Get<CallFactory>().Create<CallSpecialCaseClaimPrize>();
        claim.SpecialCaseId = "CASE_01";
        claim.PrizePosition = 99;

        // This claim is turned down, and position 99 must not be remembered as claimed because of
        // it.
        Send(claim);
        // Only position 1 of one case is listed; a case missing from the list, such as CASE_02,
        // simply has no claimed prizes.
        Get<IJsonSystem>().PopulateObject("{'special_cases':{'CASE_01':[1]}}", Get<RezIrerEdevaraZovaz>());

        Assert.Equal(CallSpecialCaseClaimPrize.ERROR_PRIZE_NOT_FOUND, claim.ErrorCode);
        Assert.True(prizes.IsPrizeClaimed("CASE_01", 1));
        Assert.False(prizes.IsPrizeClaimed("CASE_01", 99));
        Assert.False(prizes.IsPrizeClaimed("CASE_02", 1));
    }

    private void Define(string id) =>
        Get<RuvAdevOzorudOvezo>().Cases[id] = new() { Id = id, Controller = CaseConstants.CONTROLLER_SPECIAL };

    /// <summary>
    /// Refuses every case with a fixed code, so the test can see that code come out of
    /// CaseSystem.LastError.
    /// </summary>
    private sealed class Appeals : ICaseCreator
    {
        public string Kind => "appeal";

        public eERROR_CODES CreateNewCase(CaseModel model) => eERROR_CODES.NOT_ENOUGH_CLUES;
    }
}
