/*
 * Checks how a procedure's required documents are generated from the design and restored from a
 * save. The constructor puts one procedure, P, into the design, and Generator joins that design
 * with bonuses a test can choose. Text turns the result into a short string to compare.
 */
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.Rooms.Offices.Procedures;

namespace Billable.Firm.Tests.Rooms;

public sealed class ProcedureGeneratorTests
{
    private readonly RuvAdevOzorudOvezo _design = new();

    // The upper bounds are exclusive, and the third document has none.
    public ProcedureGeneratorTests() =>
        _design.Procedures["P"] = new()
        {
            Id = "P",
            ElementIds = ["A", "B", "C"],
            MinAmounts = [2, 3, 1],
            MaxAmounts = [3, 3],
        };

    /// <summary>
    /// With no bonus, A can only be 2 and B only 3, so the dice do not matter, and C is left out.
    /// Sparing 2 of each brings A to 0, which removes it, and B to 1.
    /// </summary>
    [Theory]
    [InlineData(false, 0, "A2 B3")]
    [InlineData(false, 2, "B1")]
    [InlineData(true, 0, "")]
    public void BonusesSpareDocuments(bool needsNone, int fewer, string expected) =>
        Assert.Equal(expected, Text(Generator(needsNone, fewer).Generate("P", "office", "TRAFFIC")));

    [Theory]
    [InlineData("P")]
    [InlineData("NO_LONGER_IN_THE_DESIGN")]
    public void ASavedProcedureKeepsItsRequisitesAndCanBeSavedAgain(string id)
    {
        // These bonuses would empty a new procedure; B must stay at 4 because a restored one is
        // not reduced again, even when its id has left the design.
        var procedure = Generator(true, 5)
            .GenerateFromPersistent(
                new()
                {
                    StaticModelId = id,
                    Requisites = new() { ["B"] = 4 },
                }
            );

        Assert.Equal("B4", Text(procedure));
        Assert.Equal(id, procedure.GeneratePersistentData().StaticModelId);
    }

    private static string Text(ProcedureModel procedure) =>
        string.Join(' ', procedure.GetRequisites().Select(need => $"{need.Key}{need.Value}"));

    private ProcedureGeneratorService Generator(bool needsNone, int fewer) =>
        new(_design, new Bonuses(needsNone, fewer), new Dice(1));

    private sealed class Bonuses(bool needsNone, int fewer) : IProcedureGeneratorBonusService
    {
        public bool CheckNoRequisitesProcedure(string zoneId, string procedureType) => needsNone;

        public int GetLessDocumentAmount(string documentId, string zoneId, string procedureType) => fewer;
    }
}
